namespace Lumipa.Farm;

/// <summary>A cow in the barn. She trots in and eats her hay, takes a milking machine, and gives milk as long as she is held. Whenever she is touched she answers.</summary>
public sealed class MilkCow : Component
{
    const float Outside = 15, Way = 3, Filling = 2, Note = 0.25f, Middle = 1.05f;
    /// <summary>Whoever only taps gets so many seconds of milk each time.</summary>
    const float Tap = 0.6f;
    static readonly string[] answers = ["yes", "surprise", "chew", "happy"];
    readonly UserInput input = new() { useClick = true, Interactable = false };
    readonly Node body = new("body"), machinePlace = new("machine place"), stand = new("bottle");
    readonly MilkBottle bottle = new();
    Puppet puppet = null!;
    IdleHint hint = null!;
    Milking? milking;
    string waiting = "eat";
    float held, tapped;

    /// <summary>The slot in the yard, which tells her colour and how much she gives.</summary>
    public required int Index { get; init; }
    public required Vector2 Place { get; init; }
    public required float Tall { get; init; }

    public bool IsThere { get; private set; }
    public bool IsDone { get; private set; }
    public bool IsMilking => milking is { IsPumping: true };

    /// <summary>All machines are on: from now on she gives milk when she is held.</summary>
    public bool IsMilkable { get; set; }

    protected override void OnCreate()
    {
        float size = Tall / 2;
        Node.Add(new SortGroup { Order = 2 });
        Position = Place - new Vector2(0, Middle * size);
        Node.Depth = -Position.Y;
        body.Add(puppet = new Puppet("cast/farm/cow") { Skin = CowScene.Skins[AnimalKind.Variant(Index)], Height = Tall });
        Node.Add(body);
        machinePlace.Position = new Vector2(-0.05f, 0.14f) * size;
        stand.Position = new Vector2(-1.2f, -0.12f) * size;
        stand.Add(bottle);
        Node.Add(machinePlace);
        Node.Add(stand.Hidden());
        Node.Add(new Box(2.5f * size, 1.9f * size) { Offset = new Vector2(0, 0.95f) * size });
        Node.Add(input);
        var target = new DropTarget { Wants = tool => tool is Milking && IsThere && milking is null, TakesAnyPart = true, Spot = machinePlace.Position };
        target.Got += tool => SetMilking((Milking)tool);
        Node.Add(target);
        var finger = new Node("finger", 0, 0.9f * size) { new HandsGuideHold { pressDelay = 0.4f } };
        Node.Add(finger);
        Node.Add(hint = new() { Show = () => Node.Animate().Wait(2), Guide = finger, Enabled = false });
        input.onPress += _ => { if (IsMilkable && !IsDone) tapped = Tap; else Answer(); };
    }

    // ---- she comes

    public async Flow ComeIn()
    {
        Node.Active = true;
        Sounds.Play("cow_3_cow_come_in");
        puppet.Play("02_milk/walk", loop: true);
        float goal = Position.X;
        Position.X -= Outside;
        await Node.MoveX(goal, Way).Ease(Linear);
        IsThere = input.Interactable = true;
        puppet.Play(waiting, loop: true);
        await Seconds(HayLine.Eating);
        waiting = "chew";
        if (milking is null && !IsDoing) puppet.Play(waiting, loop: true);
    }

    /// <summary>She nods, pricks her ears or chews, each time something else.</summary>
    void Answer()
    {
        Sounds.Play("cow_3_cow_touch");
        Do(Dice.Pick(answers));
    }

    void Do(string clip)
    {
        DoNow(Show());

        async Flow Show()
        {
            await puppet.Play(clip);
            puppet.Play(milking is null ? waiting : "02_milk/idle_01", loop: true);
        }
    }

    // ---- the machine

    void SetMilking(Milking machine)
    {
        milking = machine;
        machine.Node.KillTweens();          // it was still growing smaller in the hand
        machine.Node.MoveInto(machinePlace, default, 0.3f * Tall);
        Sounds.Play("cow_3_milking_machine_stick");
        Effects.Play(Effects.Sparkle(Paint.Tear, 0.9f), machinePlace.WorldPosition);
        machine.Node.Squash(0.2f);
        stand.Add(new Node("hose") { new Cable(0.09f, Paint.Teal, machine.Outlet, bottle.Mouth) { Sag = -0.25f } });
        stand.PopIn(0.4f * Tall, 0.4f);
        Answer();
    }

    // ---- the milk

    protected override void OnUpdate()
    {
        tapped -= Clock.Step;
        bool gives = IsMilkable && !IsDone && (input.IsClicked || tapped > 0);
        hint.Enabled = IsMilkable && !IsDone;
        if (gives != IsMilking) Turn(gives);
        if (!gives) return;
        held += Clock.Step;
        if ((int)(held / Note) > (int)((held - Clock.Step) / Note)) Sounds.Play("milk_rises");
        bottle.Level = held / Filling;
        if (held >= Filling) BeDone();
    }

    void Turn(bool isOn)
    {
        if (milking is null) return;
        milking.IsPumping = bottle.IsFilling = isOn;
        if (isOn) Sounds.Play("cow_3_cow_milking");
        DoNothing();
        puppet.Play(isOn ? "02_milk/idle_02" : "02_milk/idle_01", loop: true);
        body.ScaleTo(isOn ? 1.05f : 1, 0.2f);
    }

    void BeDone()
    {
        IsDone = true;
        bottle.Level = 1;
        Turn(false);
        bottle.BeFull();
        Sounds.Play("cow_3_particle_02");
        Sounds.Play("cow_3_cow_full");
        Effects.Play(Effects.Sparkle(size: 1), stand.WorldPosition + new Vector2(0, 0.6f));
        Do("joy");
    }

    /// <summary>What is in her bottle becomes the bottles that are sold.</summary>
    public async Flow MakeMilk(Harvest harvest)
    {
        Sounds.Play("cow_3_milk");
        milking!.Node.PopOut(0.5f);
        var from = stand.WorldPosition + new Vector2(0, 0.6f);
        bottle.BeEmptied();
        Sounds.Play("cow_3_milk_particle");
        await harvest.Give(from, from + new Vector2(0.45f, -0.1f), [.. Enumerable.Repeat(harvest.Product, AnimalKind.YieldOf(Index))]);
        Sounds.Play("cow_3_milk_move");
    }

    public void PlayGood() => puppet.Play("02_milk/good", loop: true);
}
