namespace Lumipa.Hospital;

/// <summary>The thanks for a healthy patient: a heart leaps into the middle, then the sticker grows there and flies to the book.</summary>
public sealed class StickerPopup : Component
{
    const float Darkness = 0.35f, StickerWidth = 3;
    static readonly Vector2 middle = new(0, 0.2f);

    public async Flow Show(Picture sticker, Vector2 from)
    {
        var shade = Put("shade", Vector2.Zero, new Veil { Color = Color.Black });
        shade.Alpha = 0;
        shade.FadeTo(Darkness, 0.5f);

        Sounds.Play("contents_get_heart");
        var heart = Put("heart", from, new Sprite("cast/ui/heart:red"), new Particles(Effects.Trail(Paint.Pink)));
        heart.Scale = Vector2.Zero;
        heart.ScaleTo(2.4f, 0.5f).Ease(Linear);
        await heart.JumpTo(middle, 2, 0.5f);
        await heart.Animate().TurnTo(9, 0.15f).TurnTo(-9, 0.3f).TurnTo(0, 0.15f).Loop(3);
        await heart.ScaleTo(0, 0.1f).Ease(Linear);
        heart.Destroy();
        Effects.Play(Effects.Hearts(), middle);

        Sounds.Play("contents_get_sticker");
        var rays = Put("rays", middle, new Particles(Effects.Rays(size: 2)));
        var won = Put("sticker", middle, new Sprite(sticker.Outline(0.12f, Color.White)));
        float size = StickerWidth / Math.Max(sticker.Size.X, sticker.Size.Y);
        await won.PopIn(size);
        await Seconds(2);
        rays.Destroy();
        won.Add(new Particles(Effects.Trail()));
        won.ScaleTo(0.1f * size, 1);
        shade.FadeTo(0, 1);
        var book = Game.Current.View.At(Edge.TopRight, -0.8f, -0.8f);
        await won.JumpTo(book, 0.5f, 1);
        Effects.Play(Effects.Sparkle(), book);
        won.Destroy();
        shade.Destroy();
    }

    Node Put(string name, Vector2 place, params Component[] parts)
    {
        var node = new Node(name, place.X, place.Y);
        foreach (var part in parts) node.Add(part);
        Node.Add(node);
        return node;
    }
}
