/*
 * Serves the cake's layers one at a time, each hanging from an overturned pan until it is pulled
 * off. Serve builds a pan with a temporary layer, waits for the pull, drops the layer onto the
 * body and then has CakeDone put its own layer there. Play awaits each Serve, so the next pan
 * comes only when the last one has left.
 */
namespace Lumipa.Birthday;

/// <summary>Three cakes come in their pans, upside down. A pull, and a layer lets go and plops onto what is there already.</summary>
public sealed class LayerStep(CakeDone cake, Node body) : Step
{
    const float High = 2.75f, Deep = 1.15f, Peeps = 0.42f, Hangs = 0.5f, Fall = 0.3f;

    /// <summary>It comes pressed flat, or the pan would not hide it.</summary>
    const float Flat = 0.55f;
    static readonly Vector2 above = new(0, 5);
    static readonly float[] widths = [1.78f, 1.26f, 0.76f];

    /// <summary>A layer has landed.</summary>
    public event Action? Landed;

    public override async Flow Play()
    {
        for (int i = 0; i < CakeDone.Layers; i++) await Serve(i);
    }

    async Flow Serve(int number)
    {
        float size = body.Scale.X;
        var pull = new PullDown { Way = 1, Gives = 0.15f };
        var layer = CakeDone.Layer(number).Moved(0, -Deep * 0.8f);
        // The pan does not hang in the body, so the body's scale is multiplied in by hand. After
        // MoveInto the same size is simply 1.
        layer.Scale = size * new Vector2(1, Flat);
        var front = new Node("front") { new Sprite($"birthday/cake/pan#front:{CakePan.Colours[number]}") };
        // The negative height turns the pan's front upside down.
        front.Scale = size * new Vector2(widths[number], -Deep);
        var pan = new Node("pan", 0, High) { pull, new Box(4.4f * widths[number], 2.6f) { Offset = new(0, -0.8f) }, new SortGroup { Order = Shelf.Near - 1 }, layer, front };
        Add(pan);
        // With size 1.25 the layer rests at -1.15 * 1.25 - 0.42 = -1.86 and hangs at -2.36 when
        // share is 1. Share 0 matches where the two moves below end, so the pull begins without a
        // jump.
        pull.Pulled += share => (layer.Position.Y, layer.Scale) = (-Deep * size - Peeps - Hangs * share, size * new Vector2(1 - 0.06f * share, 1 + 0.16f * share));
        Sounds.Play("cake_7_sieve_appear");
        await pan.SlideIn(above, 0.8f);
        Sounds.Play("cake_7_sheet_appear");
        layer.ScaleTo(size, 0.5f).Ease(OutBack);
        await layer.MoveY(-Deep * size - Peeps, 0.5f).Ease(OutBack);
        await pull.UntilPulled();
        layer.MoveInto(body);
        layer.ToFront();
        layer.ScaleTo(1, Fall);
        await layer.MoveTo(CakeDone.FootOf(number), Fall).Ease(InQuad);
        layer.Destroy();
        Sounds.Play("cake_7_sheet_stick");
        cake.GetLayer(number);
        Effects.Play(Effects.Dust(Paint.White, 1.4f), body.ToWorld(CakeDone.FootOf(number)));
        Landed?.Invoke();
        Sounds.Play("cake_7_sieve_disappear");
        await pan.SlideOut(above, 0.8f);
        pan.Destroy();
    }
}
