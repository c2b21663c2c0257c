namespace PlayKit;

/// <summary>A tin or a pan: dough runs into it.</summary>
public interface ITin
{
    Node Node { get; }

    /// <summary>Where the stream ends.</summary>
    Vector2 Inside { get; }

    /// <summary>So much of its dough has run into it, 0 to 1.</summary>
    void Fill(float share);
}

/// <summary>A bowl of dough is carried from tin to tin and fills each; held over one it pours by itself, and the finger may keep it.</summary>
/// <param name="sounds">Its family of keys: "cake_6_dough" has <c>cake_6_dough_select</c>, <c>cake_6_dough_pour</c> and so on.</param>
public sealed class DoughBowl(IReadOnlyList<ITin> tins, string sounds) : Step
{
    const float Size = 0.52f, Patience = 0.4f;
    static readonly Vector2 aside = new(10, 0);
    readonly Tool tool = new() { Sound = ToolSounds.Of(sounds), ShowsWay = true, GoesOn = true, HeldSize = 1.08f };
    MixingBowl bowl = null!;

    /// <summary>Where it waits.</summary>
    public Vector2 Place { get; init; } = new(-0.6f, -1);

    /// <summary>How long it pours into each.</summary>
    public float Lasts { get; init; } = 1;

    /// <summary>A tin is full.</summary>
    public event Action<ITin>? Filled;

    protected override void OnCreate()
    {
        bowl = new() { IsMixed = true };
        bowl.Mouth.Enabled = false;
        var pouring = new Pouring { Lip = new(-2.3f, 2.45f), Tilt = 62, Height = 0.75f, Width = 0.8f, Color = bowl.Tone, Sound = sounds + "_pour", Lasts = Lasts };
        Add(new Node("bowl", Place.X, Place.Y) { tool, pouring, new Box(4.6f, 3.4f) { Offset = new(0, 1.7f) }, new SortGroup { Order = Shelf.Held }, bowl }.Sized(Size).Hidden());
    }

    public override async Flow Play()
    {
        foreach (var tin in tins) tin.Node.Add(new Node("mouth", 0, 1) { new DropTarget { ByFinger = true, Reach = 0.4f, Snaps = false, TakesHeldAfter = Patience }, new Box(2.2f, 2) });
        await tool.Come(aside);
        for (int filled = 0; filled < tins.Count; filled++)
        {
            var place = await tool.UntilLanded();
            place.Enabled = false;
            var tin = tins.First(t => t.Node == place.Node.Parent);
            await Fill(tin, left: tins.Count - filled);
            if (filled < tins.Count - 1) await GoOn();
        }
        await tool.Leave(aside);
    }

    async Flow Fill(ITin tin, int left)
    {
        await tool.Node.Get<Pouring>()!.Into(tin.Node, tin.Inside, share =>
        {
            tin.Fill(share);
            bowl.Level = (left - share) / tins.Count;
        });
        Effects.Play(Effects.Sparkle(size: 0.8f), tin.Inside);
        Filled?.Invoke(tin);
    }

    /// <summary>Back into the finger that has held it all the time, or home.</summary>
    async Flow GoOn()
    {
        if (!Pointer.IsDown)
        {
            await tool.ReturnToPosition();
            return;
        }
        var grip = tool.Node.WorldPosition - tool.Input.touchCollider!.Center;
        await tool.Node.MoveToWorld(Pointer.Position + grip, 0.2f);
        tool.IsReady = true;
        tool.TakeHere(grip);
    }
}
