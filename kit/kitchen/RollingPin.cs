/*
 * Rolls a dough flat: the child moves a pin over the dough's spot until the rub on it is finished.
 * OnCreate builds the hidden pin with its tool, rub and flour dust; Play lays everything out
 * around the dough, brings the pin in, waits for the rub and sends it off.
 */
namespace PlayKit;

/// <summary>A rolling pin makes a dough flat, which shows itself how far it is.</summary>
public sealed class RollingPin : Step
{
    const float StepsPerUnit = 5, Below = 1.2f;
    static readonly Vector2 above = new(0, 10);
    static readonly Picture[] rolling = ["cast/kitchen/pin:0", "cast/kitchen/pin:1"];

    readonly Node body = new("pin"), room = new("room");
    readonly Sprite picture = new(rolling[0]);
    Tool pin = null!;
    Rub rolls = null!;

    /// <summary>The dough, with the area that it fills in the end.</summary>
    public required RubSpot Dough { get; init; }

    public ToolSounds Sound { get; init; } = ToolSounds.None;
    public string Noise { get; init; } = "";

    protected override void OnCreate()
    {
        var flour = new Node("flour", 0, 0.4f) { new Particles(Effects.Dust(Paint.White, 1.3f) with { Rate = 22, Burst = 0, Spread = new(7, 0.2f) }) };
        pin = new() { Sound = Sound, Room = new Box(10.5f, 5.6f), StaysWhereDropped = true, ShowsWay = true, Hint = node => node.Beckon(new(0, 0.5f)) };
        rolls = new() { Spots = [Dough], Noise = Noise, Splash = flour };
        // Hangs on a node of its own, so that it stays over the dough while the pin moves.
        room.Add(pin.Room!);
        body.Add(pin, rolls, new Box(7.6f, 1.2f));
        body.Add(flour, new Node("wood") { picture });
        Add(room);
        Add(body.Hidden());
    }

    public override async Flow Play()
    {
        room.WorldPosition = Dough.Node.WorldPosition;
        // Needs the room placed first.
        body.Position = pin.returnPos = room.Position - new Vector2(0, Below);
        await pin.Come(above);
        await rolls.UntilFinished();
        Effects.Play(Effects.Sparkle(rim: new(7.2f, 2.6f)), Dough.Node.WorldPosition);
        await pin.Leave(above);
    }

    /// <summary>
    /// The picture changes every 0.2 units of height: at y = -1.3, 6.5 is cut to 6 and shows
    /// picture 0, at -1.5 it is picture 1. Abs keeps the index from going negative.
    /// </summary>
    protected override void OnUpdate() => picture.Picture = rolling[(int)Math.Abs(body.Position.Y * StepsPerUnit) % rolling.Length];
}
