namespace Lumipa.Farm;

/// <summary>A bee that has brought honey. Called by a tap she flies over the machine and lets it fall.</summary>
public sealed class HoneyBee : Component
{
    const float Tall = 1.5f, Speed = 4, Flight = 1.2f, Away = 6.5f;
    readonly Node body = new("body");
    readonly UserInput input = new() { useClick = true, Interactable = false };
    Puppet puppet = null!;
    IdleHint hint = null!;
    Node[] drops = [];

    /// <summary>Her slot in the garden, which tells her kind and how much she carries.</summary>
    public required int Index { get; init; }

    public bool IsCalled { get; private set; }

    /// <summary>She can be called, and hints at it.</summary>
    public bool IsReady { set => input.Interactable = hint.Enabled = value; }

    int Variant => AnimalKind.Variant(Index);

    protected override void OnCreate()
    {
        puppet = BeeScene.Draw(Variant, Tall);
        body.Add(new Node("puppet") { puppet });
        Node.Add(new SortGroup { Order = 4 }, new Circle(0.75f) { Offset = new(0, 0.7f) }, input);
        Node.Add(body);
        Node.Add(hint = new() { Show = () => body.PulseTwice(), TapsAt = new(0.15f, 0.6f), Sound = "bee_2_bees_guide", Enabled = false });
        drops = HoneyDrop.Load(body, Index, -0.1f);
        input.onPress += _ => IsCalled = true;
    }

    protected override void OnUpdate() => body.Position.Y = 0.08f * MathF.Sin(Clock.Time * 3 + Index);

    void Face(float x) => body.Scale = new(x < Position.X ? -1 : 1, 1);

    /// <summary>From beyond the edge to where she waits.</summary>
    public async Flow ComeIn()
    {
        var place = Position;
        Position.X += Math.Sign(place.X) * 5;
        Face(0);
        Sounds.Play("bee_2_bees_come_in");
        puppet.Play("01_care/walk", loop: true);
        await Node.MoveAtSpeed(place, Speed);
        puppet.Play("01_care/idle", loop: true);
    }

    /// <summary>Over when the last drop has left her.</summary>
    public async Flow BringHoney(HoneyMachine machine)
    {
        Sounds.Play("bee_2_bees_select");
        Sounds.Play($"bee_2_bee_{Variant + 1:00}_put_in");
        machine.LookUp();
        Face(0);
        puppet.Play("01_care/walk", loop: true);
        var goal = machine.Above + new Vector2(0.25f * Math.Sign(Position.X), 0);
        Node.MoveX(goal.X, Flight).Ease(InQuad);
        await Node.MoveY(goal.Y, Flight).Ease(OutQuad);
        puppet.Play("01_care/happy", loop: true);
        foreach (var drop in drops)
        {
            machine.Run(Fall(drop, machine));
            await Seconds(0.25f);
        }
    }

    static async Flow Fall(Node drop, HoneyMachine machine)
    {
        drop.MoveInto(machine.Node.Parent!);
        drop.Add(new SortGroup { Order = 4 });
        await drop.JumpTo(new(drop.Position.X * 0.6f, machine.Surface.Y + 0.15f), 0.25f, 0.55f).Ease(InQuad);
        machine.Swallow();
        drop.Destroy();
    }

    /// <summary>Up and away, on the other side.</summary>
    public async Flow Leave()
    {
        await Seconds(0.3f);
        float side = -Math.Sign(Position.X);
        Face(side * Away);
        Sounds.Play("bee_1_bee_fly");
        puppet.Play("01_care/walk", loop: true);
        await Node.MoveTo(side * 2.5f, Away, 1.1f).Ease(InQuad);
        Node.Active = false;
    }

    /// <summary>The last drop is hers: back to the spout, and a lick.</summary>
    public async Flow LickSpout(Vector2 spout)
    {
        Node.Active = true;
        Position = new(-7.5f, spout.Y);
        Face(0);
        puppet.Play("01_care/walk", loop: true);
        await Node.MoveTo(spout.X - 0.55f, spout.Y - 0.75f, 1.1f);
        puppet.Play("yum", loop: true);
        Sounds.Play("bee_licks");
        Effects.Play(Effects.Hearts(Paint.Pink, 0.6f), Node.WorldPosition + new Vector2(0, 1.6f));
    }
}
