namespace Shell;

/// <summary>A game's cover: its place, and alive in it whoever is at home there.</summary>
public sealed class GameCover(GamePack game) : Component
{
    protected override void OnCreate()
    {
        Node.Add(new Backdrop(game.Cover));
        foreach (var friend in game.Friends) Node.Add(Make(friend));
    }

    static Node Make(CoverFriend friend)
    {
        string[] names = friend.Puppet.Split(':');
        var puppet = new Puppet(names[0]) { Height = friend.Height };
        if (names.Length > 1) puppet.Skin = names[1];
        puppet.Play(friend.Clip, loop: true);
        return new(friend.Name, friend.X, friend.Y) { puppet };
    }
}
