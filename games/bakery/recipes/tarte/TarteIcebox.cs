namespace Lumipa.Bakery;

/// <summary>The dough has to be cold: it visits a polar bear.</summary>
public sealed class TarteIcebox(MixingBowl bowl, TarteFreezer freezer, StandMixer mixer) : RecipeStep("_freezer")
{
    const float Beside = 0.6f, Inside = 0.52f, ColdSeconds = 2.6f;
    static readonly Vector2 waiting = new(3.9f, -3.2f), aside = new(10, 0);

    public override async Flow Play()
    {
        var dish = bowl.Node;
        var tool = new Tool { Sound = ToolSounds.Of("tarte_4_icecream"), ShowsWay = true, HeldSize = 1.06f };
        mixer.StepAside();
        Sounds.Play("narr_bakery_84");
        await freezer.Open();
        bowl.Mouth.Enabled = false;
        dish.MoveInto(Node, waiting, Beside);
        dish.Add(new Box(4.6f, 3.6f) { Offset = new(0, 1.7f) }, new SortGroup { Order = Shelf.Held }, tool);
        await tool.Come(aside);
        await tool.UntilLanded();
        tool.IsReady = false;
        Sounds.Play("tarte_4_icecream_stick");
        FirebaseManager.Instance.SessionStart(RecipeScene.RecipeName + "_frame_select");           // the statistics count cooling and the frame as one
        dish.ScaleTo(Inside, 0.6f);
        await dish.JumpToWorld(freezer.Shelf.WorldPosition, 1, 0.6f);
        dish.MoveInto(freezer.Shelf);
        dish.Get<SortGroup>()!.Order = 0;
        dish.Squash(0.07f);
        await freezer.Close();
        await freezer.Power.Come(Vector2.Zero);
        await freezer.Power.UntilOn();
        await freezer.Freeze(ColdSeconds);
        await freezer.Open();
        Sounds.Play("tarte_4_particle");
        Effects.Play(Effects.Sparkle(rim: new(3, 2)), dish.WorldPosition + new Vector2(0, 1));
        await Seconds(0.4f);
    }
}

/// <summary>A freezer who likes it cold. Its door opens to the left.</summary>
public sealed class TarteFreezer : Component
{
    const string Art = TarteCake.Art + "freezer";
    const float DoorSeconds = 0.7f, Ajar = -0.3f;
    static Picture Door(string side) => $"{TarteCake.Art}door:{side}";
    readonly Node frost = new("frost"), door = new("door", -2.12f, 2.12f);
    readonly ThingFace face = new(Art + "#face");
    readonly Sprite doorPicture = new(Door("outside"));

    /// <summary>Where a bowl stands in it.</summary>
    public Node Shelf { get; } = new("shelf", -0.47f, 0.72f);

    /// <summary>Where it takes things.</summary>
    public DropTarget Mouth { get; } = new() { ByFinger = true, TakesAnyPart = true, Reach = 0.6f, Snaps = false };

    public PowerButton Power { get; } = new() { Sound = new() { Select = "tarte_4_button_select", Guide = "tarte_4_button_guide" } };

    protected override void OnCreate()
    {
        frost.Add(new Sprite(Art + "#frost"));
        door.Add(doorPicture);
        Node.Add(new SortGroup());
        Node.Add(new Node("body") { new Sprite(Art + "#body") }, Shelf, frost.Faded(0), new Node("mouth", -0.47f, 2.1f) { Mouth, new Box(3.6f, 3.6f) }, door, new Node("face") { face });
        Node.Add(new Node("button", 1.8f, 2.85f) { Power }.Sized(0.56f).Hidden());
    }

    public async Flow Open()
    {
        Sounds.Play("tarte_4_machine_open");
        await door.Animate().ScaleX(0, DoorSeconds / 2).Ease(InQuad);
        doorPicture.Picture = Door("inside");
        await door.Animate().ScaleX(Ajar, DoorSeconds / 2).Ease(OutBack);
        face.Feel("wide", "oh", 1.4f);
        using (Shiver()) await Seconds(0.7f);           // it is warm out there
    }

    Tween Shiver() => Node.Animate().MoveBy(0.04f, 0, 0.05f).MoveBy(-0.04f, 0, 0.05f).Loop();

    public async Flow Close()
    {
        Sounds.Play("tarte_4_machine_close");
        await door.Animate().ScaleX(0, DoorSeconds / 2).Ease(InQuad);
        doorPicture.Picture = Door("outside");
        await door.Animate().ScaleX(1, DoorSeconds / 2).Ease(OutBounce);
        await Node.Squash(0.04f);
    }

    /// <summary>Its teeth chatter, and it is glad.</summary>
    public async Flow Freeze(float seconds)
    {
        face.Feel("happy", "chew");
        frost.FadeTo(1, seconds);
        Effects.Play(Effects.Snow(5) with { Duration = seconds }, Node.WorldPosition + new Vector2(0, 6.4f));
        using (Shiver()) await Power.Work(seconds);
        face.Feel("open", "smile");
        frost.FadeTo(0.35f, 1);
        Power.Node.PopAway(0.3f);
    }
}
