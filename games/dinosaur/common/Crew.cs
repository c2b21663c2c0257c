namespace Lumipa.Dinosaur;

/// <summary>Nuva and Diro, always together: each feels the same in a way of his own, and both look at what happens.</summary>
public sealed class Crew
{
    readonly Companion nuva, diro;
    Vector2? watched;

    public Crew(string skin, float height)
    {
        Companion Friend(string name) => new(new(name) { Skin = skin, Height = height }) { FollowsFinger = false, LooksAt = () => watched };
        (nuva, diro) = (Friend("nuva"), Friend("diro"));
    }

    public Puppet Nuva => nuva.Body;
    public Puppet Diro => diro.Body;

    /// <summary>What they do while nothing happens.</summary>
    public string Pastime { get => nuva.Pastime; set => nuva.Pastime = diro.Pastime = value; }

    /// <summary>Each does something once, then they go on with their pastime. Over when both have done it.</summary>
    public async Flow Feel(string nuva, string diro) => await All(this.nuva.Do(nuva), this.diro.Do(diro));

    /// <summary>Both look that way; at nothing in particular they look about.</summary>
    public void LookAt(Vector2? place)
    {
        watched = place;
        foreach (var friend in (Companion[])[nuva, diro]) if (!friend.HasNode) friend.Body.Node.Add(friend);
    }
}
