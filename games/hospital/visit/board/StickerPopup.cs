namespace Lumipa.Hospital;

/// <summary>The thanks for a healthy patient: a heart leaps into the middle, then the sticker shines there and flies into its book.</summary>
public sealed class StickerPopup : Component
{
    const float Darkness = 0.35f, StickerSize = 4.4f, Rim = 0.07f, RoundSeconds = 24;
    static readonly Vector2 middle = new(0, 0.2f);

    /// <summary>They fly apart, and the sticker's face is free.</summary>
    static readonly Emitter hearts = Effects.Hearts(size: 1.2f) with { Burst = 18, Rate = 0, Angle = (0, 360), Speed = (5, 9), Drag = 2 };

    /// <summary>The button of the sticker book.</summary>
    public required Node Book { get; init; }

    public async Flow Give(Picture sticker, Vector2 from)
    {
        var dusk = new Dusk { Depth = Darkness };
        var shade = Put("shade", Vector2.Zero, dusk);
        dusk.Fall();
        await GiveHeart(from);
        await GiveSticker(sticker);
        dusk.Lift(1).OnDone(shade.Destroy);
    }

    async Flow GiveHeart(Vector2 from)
    {
        Sounds.Play("contents_get_heart");
        var heart = Put("heart", from, new Sprite("cast/ui/heart:red"), new Particles(Effects.Trail(Paint.Pink))).Sized(0);
        heart.ScaleTo(2.4f, 0.5f).Ease(Linear);
        await heart.JumpTo(middle, 2, 0.5f);
        Effects.Play(Effects.Ring(Paint.Pink, 2), middle);
        await heart.Animate().TurnTo(9, 0.15f).TurnTo(-9, 0.3f).TurnTo(0, 0.15f).Loop(2);
        await heart.ScaleTo(0, 0.1f).Ease(Linear);
        heart.Destroy();
        Effects.Play(hearts, middle);
    }

    /// <summary>Over when it has been seen; into its book it flies by itself.</summary>
    async Flow GiveSticker(Picture sticker)
    {
        Sounds.Play("contents_get_sticker");
        var rays = Put("rays", middle, new Sprite("hospital/visit/board/rays"));
        rays.PopIn(1, 0.8f);
        rays.Animate().TurnBy(360, RoundSeconds).Ease(Linear).Loop();
        Put("confetti", Game.Current.View.At(Edge.Top), new Particles(Effects.Confetti()) { EndsNode = true });
        float size = StickerSize / Math.Max(sticker.Size.X, sticker.Size.Y);
        var won = Put("sticker", middle, new Sprite(sticker.Outline(Rim / size, Color.White)) { Pivot = new(0.5f) });
        await won.PopIn(size);
        await won.Animate().TurnTo(6, 0.25f).TurnTo(-6, 0.5f).TurnTo(0, 0.25f).Loop(2);
        rays.ScaleTo(0, 0.5f).OnDone(rays.Destroy);
        won.Add(new Particles(Effects.Trail()));
        won.ScaleTo(0.1f * size, 1);
        won.JumpToWorld(Book.WorldPosition, 0.5f, 1).OnDone(() =>
        {
            Effects.Play(Effects.Sparkle(), Book.WorldPosition);
            Book.Beat(1.2f);
            won.Destroy();
        });
    }

    Node Put(string name, Vector2 place, params Component[] parts)
    {
        var node = new Node(name, place.X, place.Y);
        foreach (var part in parts) node.Add(part);
        Node.Add(node);
        return node;
    }
}
