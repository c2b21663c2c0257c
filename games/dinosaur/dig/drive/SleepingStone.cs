/*
 * Acts when a free car comes within Reach. A small stone bursts, jolts the car and is gone; a big
 * one goes through Block, which sets the car back to the rim and then either lets it slide by or
 * throws it back and runs Wake. While isAwake is set, a big stone only turns the car aside.
 */
namespace Lumipa.Dinosaur;

/// <summary>A small one bursts under the drill. A large one wakes, hops, and throws the car back. As long as it is awake it lets the car by, as it does with whoever only brushes past it.</summary>
public sealed class SleepingStone : Buried
{
    /// <summary>
    /// HeadOn is the share of the speed that must point at the stone, Fast the least speed towards
    /// it, Awake the seconds it stays awake after its hop, and Aside the pace of a car that slides
    /// by.
    /// </summary>
    const float HeadOn = 0.7f, Fast = 1.2f, Awake = 4, Aside = 2.4f;
    readonly Node body = new("body");
    Picture picture = null!;
    bool isAwake;

    public required bool IsBig { get; init; }

    float Reach => IsBig ? 2.05f : 1.5f;

    public override float Interest => IsBig && !isAwake ? 0.3f : 0;

    protected override void OnCreate()
    {
        picture = Site.Thing((IsBig ? "rock:" : "stone:") + $"{Site.Name}_{Dice.Roll(3)}");
        body.Add(new Sprite(picture));
        body.Scale = new(IsBig ? 1.05f : 1.1f);
        if (!IsBig) body.Turn = Dice.Between(-20f, 20f);
        Node.Add(body);
    }

    protected override void OnUpdate()
    {
        if (Away > Reach || !Car.IsFree) return;
        if (IsBig) Block();
        else Burst();
    }

    void Burst()
    {
        Sounds.Play("volcano_2_rock");
        Effects.Play(new() { Pictures = [picture], Burst = 6, Speed = (2, 5), Pull = new(0, -10), Life = (0.4f, 0.7f), Size = (0.25f, 0.5f), Spin = (-400, 400), Growth = (1, 1, 0.5f) }, Node.Position, order: 7);
        Effects.Play(Effects.Puff(Site.Earth[0], 0.5f), Node.Position, order: 3);
        Car.Jolt();
        // Comes last, since the effects above still need the place of the node.
        Node.Destroy();
    }

    void Block()
    {
        var away = Vector2.Normalize(Car.Node.Position - Node.Position);
        float into = -Vector2.Dot(Car.Velocity, away);
        // Done before the choice below, so the car does not stay inside the stone, however it
        // came.
        Car.Node.Position = Node.Position + away * Reach;
        // At speed 3 the car must approach with at least 2.1 to be thrown back: with 2.4 it is,
        // with 1.5 it slides by. At speed 1 it slides even when it comes straight on.
        if (isAwake || into < Fast || into < HeadOn * Car.Velocity.Length()) { Car.Slide(away, Aside); return; }
        Sounds.Play("volcano_2_rock");
        Car.BeThrownBack(Node.Position, fromStone: true);
        Effects.Play(Effects.Burst(Paint.Cream, 0.7f), Node.Position + away * 1.1f, order: 7);
        Run(Wake());
    }

    /// <summary>Who was that?</summary>
    async Flow Wake()
    {
        isAwake = true;
        var sprite = body.Need<Sprite>();
        // The field keeps the sleeping face, so that it can be put back at the end.
        sprite.Picture = picture.With("face", "open");
        body.Squash(0.12f);
        await body.JumpTo(Vector2.Zero, 0.25f, 0.5f);
        await Seconds(Awake);
        sprite.Picture = picture;
        isAwake = false;
    }
}
