namespace PlayKit;

/// <summary>The face of a thing: it blinks, looks where something happens and shows what it feels.</summary>
public sealed class ThingFace(Picture face) : Component
{
    const float Blink = 0.14f, Soft = 0.16f, Far = 4;
    readonly Node look = new("look");
    readonly Sprite sprite = new(face);
    (string Eyes, string Mouth) shown, mood = ("open", "smile"), lasting = ("open", "smile");
    float until, blinkAt;

    /// <summary>How far the face slides to the side it looks to, in units.</summary>
    public float Reach { get; init; } = 0.07f;

    /// <summary>Where it looks; at nothing in particular it looks at the child.</summary>
    public Func<Vector2?>? Watches { get; set; }

    protected override void OnCreate()
    {
        look.Add(sprite);
        Node.Add(look);
        blinkAt = Dice.Between(1f, 4);
    }

    /// <summary>Feels so for a while, or from now on.</summary>
    public void Feel(string eyes, string mouth, float seconds = float.PositiveInfinity)
    {
        mood = (eyes, mouth);
        until = Clock.Time + seconds;
        if (float.IsInfinity(seconds)) lasting = mood;
    }

    protected override void OnUpdate()
    {
        if (Clock.Time > until) mood = lasting;
        if (Clock.Time > blinkAt + Blink) blinkAt = Clock.Time + Dice.Between(2f, 4.5f);
        var now = Clock.Time > blinkAt && mood.Eyes == "open" ? mood with { Eyes = "closed" } : mood;
        if (now != shown) sprite.Picture = face.With("eyes", now.Eyes).With("mouth", now.Mouth);
        shown = now;
        var way = Watches?.Invoke() is { } place ? (place - Node.WorldPosition) / Far : Vector2.Zero;
        look.Position += (Reach * (way.Length() > 1 ? Vector2.Normalize(way) : way) - look.Position) * Soft;
    }
}
