namespace Lumipa.Dinosaur;

/// <summary>Nuva and Diro, always together: each feels the same in a way of his own, and both look at what happens.</summary>
public sealed class Crew(string skin, float height)
{
    const float Face = 0.7f;
    Vector2? watched;
    bool hasEyes;

    public Puppet Nuva { get; } = new("nuva") { Skin = skin, Height = height };
    public Puppet Diro { get; } = new("diro") { Skin = skin, Height = height };

    /// <summary>What they do while nothing happens.</summary>
    public string Pastime
    {
        get;
        set
        {
            if (field == value) return;
            (string before, field) = (field, value);
            foreach (var friend in (Puppet[])[Nuva, Diro]) if (friend.Clip == before || friend.Clip == "") friend.Play(value, loop: true);
        }
    } = "";

    /// <summary>Each does something once, then they go on with their pastime. Over when both have done it.</summary>
    public async Flow Feel(string nuva, string diro) => await All(Feel(Nuva, nuva), Feel(Diro, diro));

    async Flow Feel(Puppet friend, string clip)
    {
        await friend.Play(clip);
        friend.Play(Pastime, loop: true);
    }

    /// <summary>Both look that way; at nothing in particular they look about.</summary>
    public void LookAt(Vector2? place)
    {
        if (!hasEyes) foreach (var friend in (Puppet[])[Nuva, Diro]) friend.Node.Add(new Node("eyes", 0, Face * height) { new Gaze(friend) { At = () => watched } });
        (watched, hasEyes) = (place, true);
    }
}
