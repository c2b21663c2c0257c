namespace Lumipa.Farm;

/// <summary>One of those that line the roads: a sign, something green or corn, now and then a cat on its wall or a mailbox. It gives way a little and stays where it is.</summary>
public sealed class DeliveryObstacle : Component
{
    const float Cats = 0.03f, Mailboxes = 0.08f;
    static readonly string[] looks = ["sign", "grass", "corn"];
    readonly Node body = new("body");
    string look = "";

    /// <summary>It lies along the road; the others stand one behind the other.</summary>
    public required bool IsHorizontal { get; init; }

    protected override void OnCreate()
    {
        look = !Dice.Chance(IsHorizontal ? Cats : Mailboxes) ? Dice.Pick(looks) : IsHorizontal ? "cat" : "mailbox";
        Node.Depth = -Node.Position.Y;
        Node.Add(IsHorizontal ? new Box(1, 0.5f) : new Box(0.5f, 1));
        body.Add(new Sprite(GetSprite()) { FlipX = look != "sign" && Dice.Chance(0.5f) });
        Node.Add(body.Sized(IsHorizontal ? 1 : 0.82f));
    }

    public Picture GetSprite() => (IsHorizontal ? "farm/delivery/obstacles#horizontal_" : "farm/delivery/obstacles#vertical_") + look;

    /// <summary>The point of it that is nearest.</summary>
    public Vector2 Side(Vector2 place) => Node.Need<Shape>().Bounds.Clamp(place);

    /// <summary>Something drives into it.</summary>
    public void Hit()
    {
        body.Protest(2, 12);
        Meow();
        Effects.Play(look is "sign" or "cat" or "mailbox" ? Effects.Burst(Paint.Cream, 0.6f) : Effects.Puff(look == "corn" ? Paint.Yellow : Paint.Lime, 0.6f), Node.Position + new Vector2(0, 0.4f));
    }

    /// <summary>Something brushes past it.</summary>
    public void Touch()
    {
        if (body.Turn != 0) return;
        body.Refuse(5);
        Meow();
    }

    void Meow()
    {
        if (look == "cat") Sounds.Play("delivery_1_cat");
    }
}
