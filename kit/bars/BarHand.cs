namespace PlayKit;

/// <summary>What has been taken out of a bar. It is put down at a place that takes it, becomes a tool of the game, or hops back.</summary>
sealed class BarHand(ItemBar bar)
{
    readonly Queue<Pick> picks = [];
    (int, Tool)? kept;

    /// <summary>The thing itself, until it is put down or back.</summary>
    public Node? Thing { get; private set; }

    /// <summary>The item that was put down last.</summary>
    public int LastUsed { get; private set; } = -1;

    public bool HasPick => picks.Count > 0;

    /// <summary>The next item stays in the hand as a tool: somebody waits for it.</summary>
    public bool Keeps { get; private set; }

    /// <summary>Let go, wherever it was.</summary>
    public event Action? Dropped;

    /// <summary>Put down for good.</summary>
    public event Action<BarSlot>? Used;

    /// <summary>At its full size and at rest: it may go into another node now.</summary>
    public Pick HandOut()
    {
        var pick = picks.Dequeue();
        pick.Thing.KillTweens();
        pick.Thing.Scale = Vector2.One;
        return pick;
    }

    public async Flow<(int Item, Tool Tool)> NextTool()
    {
        (Keeps, kept) = (true, null);
        try
        {
            await Until(() => kept is not null);
            return kept!.Value;
        }
        finally { Keeps = false; }
    }

    public Tool TakeOut(BarSlot slot)
    {
        const float Finger = 0.6f;
        slot.IsFull = false;
        var tool = new Tool { Item = slot.Item, StaysWhereDropped = true, Size = Vector2.One, HeldSize = 1, Sound = bar.InHand ?? new() { Put = bar.Sound.Put } };
        var look = bar.Goods.Look(slot.Item);
        var thing = Thing = new Node("item in hand") { look, tool, Keeps ? Grip(look) : new Circle(Finger), new SortGroup { Order = Shelf.Held } };
        thing.Scale *= slot.Fit;
        bar.Node.Parent!.Add(thing);
        thing.WorldPosition = slot.Node.WorldPosition;
        tool.returnPos = thing.Position;
        if (Keeps) Keep(slot, tool);
        else
        {
            tool.Landed += place => Use(slot, new(slot.Item, place, tool.Node));
            tool.Dropped += () => Drop(slot, tool);
        }
        tool.IsReady = true;
        return tool;
    }

    /// <summary>A tool that was laid down is taken up again by any part of it.</summary>
    static Box Grip(Node look)
    {
        var all = BarSlot.Around(look);
        return new(all.Width, all.Height) { Offset = all.Center };
    }

    void Keep(BarSlot slot, Tool tool)
    {
        (Keeps, kept, Thing) = (false, (slot.Item, tool), null);
        tool.ShowsWay = true;
        slot.Refill();
    }

    void Use(BarSlot slot, Pick pick)
    {
        (Thing, LastUsed) = (null, slot.Item);
        Used?.Invoke(slot);
        picks.Enqueue(pick);
    }

    void Drop(BarSlot slot, Tool tool)
    {
        Dropped?.Invoke();
        if (tool.Taker is not null) return;
        if (!tool.WasCarried && tool.Goal is not null && bar.MakesItGo()) { bar.Run(tool.GoThere()); return; }
        DropTarget.Refusing(tool)?.Refuse(tool);
        bar.Run(PutBack(slot, tool));
    }

    async Flow PutBack(BarSlot slot, Tool tool)
    {
        tool.Size = new(slot.Fit);
        try { await TakeBack(tool); }
        finally
        {
            tool.Node.Destroy();
            slot.IsFull = true;
            Thing = null;
        }
    }

    /// <summary>It hops back, and is gone there.</summary>
    public static async Flow TakeBack(Tool tool)
    {
        tool.IsReady = false;
        Sounds.Play(tool.Sound.Put);
        tool.Node.TurnTo(0, 0.2f);
        await tool.Node.HopBack(tool.returnPos);
        tool.Node.Destroy();
    }
}
