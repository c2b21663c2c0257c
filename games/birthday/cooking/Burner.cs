namespace Lumipa.Birthday;

/// <summary>A small hob with its button. What is cooked stands on <see cref="Top"/>.</summary>
/// <param name="sounds">Its family of keys: "popcorn_1_burn" has <c>popcorn_1_burn_on</c>, <c>_off</c> and <c>_guide</c>.</param>
public sealed class Burner(string sounds) : Component
{
    const float Height = 1.12f;
    readonly PowerButton button = new() { Sound = new() { Select = sounds + "_on", Guide = sounds + "_guide" } };
    readonly Node flames = new Node("flames", 0, 0.98f) { new Sprite("birthday/cooking/flames") { Order = Shelf.Near + 1 } }.Hidden();

    public Node Top { get; } = new("top", 0, Height);

    protected override void OnCreate() => Node.Add(new Node("hob") { new Sprite("birthday/cooking/burner") }, flames, new Node("button", 2.35f, 0.42f) { new SortGroup { Order = Shelf.Near + 1 }, button }.Sized(0.62f), Top);

    public async Flow UntilOn()
    {
        await button.UntilOn();
        flames.Active = true;
        flames.Scale = new(1, 0);
        flames.ScaleTo(1, 0.3f).Ease(OutBack);
    }

    /// <summary>It burns for so long, and its ring of light tells how far that is.</summary>
    public async Flow Cook(float seconds)
    {
        await button.Work(seconds);
        GoOff();
    }

    public void GoOff()
    {
        button.IsRunning = false;
        Sounds.Play(sounds + "_off");
        flames.ScaleTo(new Vector2(1, 0), 0.2f).OnDone(() => flames.Active = false);
    }

    /// <summary>Never two frames alike.</summary>
    protected override void OnUpdate() { foreach (var sprite in flames.Components.OfType<Sprite>()) sprite.FlipX = Clock.Time * 9 % 2 < 1; }
}
