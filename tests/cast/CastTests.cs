using Toybox;
namespace Cast.Tests;

public class CastTests
{
    public static TheoryData<string> Everybody => [.. Gallery.All];

    static readonly string[] numbers = ["01", "02"], illnesses = ["skin", "eye", "teeth", "cold", "ear", "hot", "fur", "birth", "bone", "stomach"];

    [Theory, MemberData(nameof(Everybody))]
    public void Everybody_plays_every_name_in_every_dress(string who)
    {
        var puppet = new Puppet(who) { Height = 3 };
        using var play = Play.With(new Node(who) { puppet });
        foreach (string skin in puppet.Skins)
        {
            puppet.Skin = skin;
            play.Wait(0.02f);
        }
        foreach (string name in puppet.Library.Clips.Select(c => c.Name).Concat(puppet.Library.Names.SelectMany(Spell)))
        {
            puppet.Play(name);
            play.Wait(0.02f);
            Assert.True(puppet.Has(name), name);
        }
    }

    /// <summary>Games put names together at run time: a number or an illness stands for the star.</summary>
    static IEnumerable<string> Spell(string name) => name.Contains('*') ? (name.Contains("contents_select") ? numbers : illnesses).Select(i => name.Replace("*", i)) : [name];

    [Theory, InlineData("nuva"), InlineData("persian"), InlineData("cow"), InlineData("tyranno"), InlineData("brachio"), InlineData("ptera")]
    public void What_is_repeated_ends_where_it_began(string who)
    {
        string[] watched = ["head", "hand_l", "hand_r", "leg_fr", "foot_l", "tail2"];
        var puppet = new Puppet(who) { Height = 1 };
        using var play = Play.With(new Node(who) { puppet });
        play.AllowsMissing = true;
        var nodes = watched.Select(puppet.Bone).ToList();
        foreach (var clip in puppet.Library.Clips.Where(c => c.Loops))
        {
            var start = Places(clip, 0);
            foreach (var (bone, from, to) in watched.Zip(start, Places(clip, clip.Length - 0.001f)))
                Assert.True(Vector2.Distance(from, to) < 0.02f, $"{clip.Name} jumps at its end: {bone} from {from} to {to}");
        }

        List<Vector2> Places(Clip clip, float time)
        {
            puppet.Pose(clip.Name, time);
            play.Wait(0.6f);
            return nodes.ConvertAll(n => n.Position);
        }
    }

    /// <summary>A baby is a skin that moves and sizes the bones of the grown one.</summary>
    [Theory, InlineData("tyranno"), InlineData("brachio")]
    public void A_picture_that_never_moves_stands_as_the_puppet_does(string who)
    {
        var puppet = new Puppet($"cast/dinosaurs/{who}") { Skin = "default" };
        using var play = Play.With(new Node(who) { puppet });
        puppet.Pose("idle", 0);
        play.Wait(1);
        Vector2 face = puppet.Bone("face").Position, head = new Picture($"cast/dinosaurs/{who}#face:default").Trimmed().Area.Center;
        Assert.True(Vector2.Distance(face, head) < 0.6f, $"the face is at {face}, in the picture at {head}");
    }

    [Fact]
    public void A_tail_comes_later_than_the_friend_who_is_carried_and_then_comes_to_rest()
    {
        var puppet = new Puppet("nuva") { Height = 3 };
        var friend = new Node("nuva") { puppet };
        using var play = Play.With(friend);
        var tip = puppet.Bone("tail4");
        puppet.Pose("idle", 0);
        play.Wait(2);
        var rest = tip.Position;

        for (int i = 0; i < 6; i++)
        {
            friend.Position.X += 0.08f;
            play.Wait(0);
        }
        Assert.True(tip.Position.X < rest.X - 0.05f, $"{tip.Position} does not lag behind {rest}");

        play.Wait(2);
        Assert.Equal(rest.X, tip.Position.X, 0.002f);

        friend.Position.X -= 9;                  // put somewhere else, as a scene does that sets itself up
        play.Wait(0);
        Assert.Equal(rest.X, tip.Position.X, 0.002f);
    }

    [Fact]
    public void A_sheet_is_left_in_a_file_and_names_what_cannot_be_drawn()
    {
        string file = Path.Combine(Path.GetTempPath(), $"{Guid.NewGuid()}.png");
        using var game = new Game();
        FamilySheet.Leave(file, ["nuva:doctor"], ["wave"], []);
        Assert.True(new FileInfo(file).Length > 10_000);
        File.Delete(file);
        Assert.Contains("no skin", Assert.Throws<FileNotFoundException>(() => FamilySheet.Leave(file, ["nuva:docter"], [], [])).Message);
    }
}
