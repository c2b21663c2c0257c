namespace Lumipa.Bakery;

/// <summary>The end of every recipe: the scene darkens, and the finished item leaps into the light.</summary>
public sealed class FinishFocus : Component
{
    const float ItemSize = 0.9f, Dim = 0.5f;
    static readonly Vector2 place = new(0, 0.1f);

    readonly Node blind = new("blind") { new Veil { Order = Shelf.Guide } };
    readonly Halo halo = new() { Order = Shelf.Guide + 1 };
    readonly Node pivot = new("pivot") { new SortGroup { Order = Shelf.Guide + 2 } };

    protected override void OnCreate()
    {
        Node.Add(blind.Faded(0), new Node("halo") { halo }, pivot);
    }

    /// <summary>What is said at the end.</summary>
    public string narrKey { get; init; } = "narr_bakery_90";

    /// <summary>Shows what was made; over when it has been admired.</summary>
    public async Flow OnFocus(Node target, Action onLight)
    {
        Node.Active = true;
        await Seconds(1);
        Sounds.Play("common_complete_particle");
        Effects.Play(Effects.FlyUp(size: 2), target.WorldPosition);
        await Seconds(2);
        target.MoveInto(pivot);
        Sounds.Play("common_complete");
        pivot.ScaleTo(ItemSize, 1);
        blind.FadeTo(Dim, 1);
        await target.JumpTo(place, 1, 1);
        halo.Come(size: 1.7f);
        onLight();
        Effects.Play(Effects.Confetti(), Game.Current.View.At(Edge.Top, 0, 0.5f));
        await All(Sounds.Play(narrKey), Seconds(3));
    }
}
