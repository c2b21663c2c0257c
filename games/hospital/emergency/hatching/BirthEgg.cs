namespace Lumipa.Hospital;

/// <summary>An egg with somebody in it. It is carried to its seat, grows wet, dries in the light, and at the third knock a chick looks out with half the shell on its head.</summary>
public sealed class BirthEgg : HospitalTool
{
    const int Knocks = 3;
    const float Small = 0.66f, Damp = 0.6f, ChickSize = 2.5f;
    static readonly Vector2 hat = new(0, -0.12f);
    readonly string colour;
    readonly SortGroup order = new();
    readonly Node shell = new("shell"), chickPlace = new Node("chick", 0, -0.86f).Hidden(), taps = new Node("taps").Hidden();
    readonly Node wet = new Node("wet") { new Sprite(HatchingActivity.Art + "wet") }.Faded(0);
    readonly Node[] cracks;
    readonly Puppet chick;
    readonly UserInput knock = new() { useClick = true };
    int breakCount;

    public BirthEgg(string colour)
    {
        this.colour = colour;
        cracks = [Crack(1), Crack(2)];
        chick = new("cast/patients/parrot") { Skin = "baby_" + colour, Height = ChickSize };
        (Size, ShowsWay, Sound) = (new(Small), true, ToolSounds.Of("birth_5_egg"));
        Sprayed.Progressed += share => wet.Alpha = Damp * share;
        Sprayed.Finished += () =>
        {
            wet.Alpha = 1;
            Aids.Praise("birth_6_particle", Node.WorldPosition, 1.4f);
            Shake();
        };
    }

    /// <summary>So much water it wants.</summary>
    public RubSpot Sprayed { get; } = new() { Seconds = 2 };

    public bool IsHatched => breakCount >= Knocks;

    string Shell(string part) => $"{LayEggActivity.Art}egg#{part}:{colour}";
    Node Crack(int number) => new Node("crack") { new Sprite(Shell("crack_" + number)) }.Hidden();

    protected override void OnCreate()
    {
        Node.Add(new Circle(0.95f));
        base.OnCreate();
        Node.Add(order);
        chickPlace.Add(chick);
        shell.Add(new Node("whole") { new Sprite(Shell("whole")) });
        shell.Add(cracks);
        shell.Add(wet);
        taps.Add(knock);
        taps.Add(new Circle(1));
        taps.Add(new IdleHint { TapsAt = Vector2.Zero, Sound = "birth_8_egg_guide", Show = Shake });
        Node.Add(chickPlace, shell, new Node("spray me") { Sprayed, new Circle(0.8f) }, taps);
        knock.onPress += _ => Knock();
        Taken += () => order.Order = Shelf.Held;
        Landed += _ => order.Order = 0;
    }

    /// <summary>Rocks to and fro.</summary>
    public Tween Shake() => shell.Animate().TurnTo(10, 0.1f).TurnTo(-10, 0.1f).TurnTo(5, 0.1f).TurnTo(-5, 0.1f).TurnTo(0, 0.1f);

    /// <summary>The water dries, and something stirs inside.</summary>
    public async Flow Dry()
    {
        Effects.Play(Effects.Steam() with { Duration = 1.2f }, Node.WorldPosition + new Vector2(0, 0.8f));
        await wet.FadeTo(0, 1.4f);
        Sounds.Play("birth_8_egg_guide");
        await Shake();
    }

    /// <summary>From now on it can be knocked on.</summary>
    public void LetKnock() => taps.Active = true;

    void Knock()
    {
        Effects.Play(Effects.Crumbs(colour == "blue" ? Paint.Sky : Paint.Lime, 1.3f) with { Burst = 8, Duration = 0.2f }, Node.WorldPosition);
        if (++breakCount == 1) Sounds.Play("birth_8_baby_bird_03");
        Sounds.Play(IsHatched ? "birth_8_egg_creak_02" : "birth_8_egg_creak_01");
        Shake();
        if (IsHatched) Run(Hatch());
        else for (int i = 0; i < cracks.Length; i++) cracks[i].Active = i < breakCount;
    }

    /// <summary>Half of the shell flies up and comes down as a hat.</summary>
    async Flow Hatch()
    {
        taps.Active = shell.Active = false;
        var top = new Node("top") { new Sprite(Shell("top")) };
        chickPlace.Active = true;
        Node.Add(new Node("bottom") { new Sprite(Shell("bottom")) }, top);
        Sounds.Play("birth_8_baby_bird_01");
        Effects.Play(Effects.Burst(Paint.Yellow, 1), Node.WorldPosition);
        chick.Play("surprise");
        chick.Queue("glad", loop: true);
        top.MoveInto(chick.Bone("hat"));
        top.TurnBy(368 - top.Turn, 0.7f);
        top.ScaleTo(top.Scale * 0.84f, 0.7f);
        await top.ArcTo(hat, 1.8f, 0.7f);
        await top.Wobble();
    }

    /// <summary>All are out.</summary>
    public void Rejoice() => chick.Play("happy", loop: true);

    /// <summary>Out of the shell and over to its mother, where it lives on in its own way.</summary>
    public async Flow LeapTo(Node room, Vector2 place, string clip)
    {
        Sounds.Play("birth_8_leap");
        chickPlace.MoveInto(room);
        chick.Play("jump");
        chickPlace.ScaleTo(0.66f, 0.6f);
        await chickPlace.JumpTo(place, 1.6f, 0.6f);
        chick.Play(clip, loop: true);
        await chickPlace.Squash();
    }
}

/// <summary>A soft seat for one egg.</summary>
public sealed class EggSeat(string colour) : Component
{
    static readonly Vector2 sits = new(0, 0.72f);
    readonly Node inside = new("inside");

    protected override void OnCreate()
    {
        Node.Add(new DropTarget { Wants = tool => tool is BirthEgg, HoldsOne = true, Reach = 0.8f, Spot = sits });
        Node.Add(new Node("back") { new Sprite($"{HatchingActivity.Art}seat#back:{colour}") }, inside, new Node("front") { new Sprite($"{HatchingActivity.Art}seat#front:{colour}") });
    }

    public void Take(BirthEgg egg)
    {
        egg.Node.KillTweens();          // what it shrinks to in the basket would be too large here
        egg.Node.MoveInto(inside);
        egg.Node.ScaleTo(0.86f, 0.2f);
        Sounds.Play("birth_5_egg_stick");
        Effects.Play(Effects.Ring(Paint.White, 1.1f), egg.Node.WorldPosition);
        Node.Wobble(0.06f, 0.1f, 0.5f);
    }
}
