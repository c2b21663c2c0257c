namespace Lumipa.Birthday;

/// <summary>Oil, salt, pepper that tickles, and five somersaults in the pan.</summary>
[Scene("Birthday_SteakPrepare")]
public sealed class SteakPrepareScene : KitchenScene
{
    const float Size = 1.5f;
    readonly Node board = new("board", -0.6f, -1.4f) { new Sprite("birthday/steak/board") }, meat = new Node("steak", 0, 0.1f) { new Sprite(SteakDone.Tone(0)) }.Sized(Size);
    readonly Surface oil = new("birthday/steak/oil", hidden: true);
    readonly BrushAndBowl brushing;
    readonly Emptying seasoning;
    readonly RoastingStep roasting;

    public SteakPrepareScene() : base("steak")
    {
        brushing = new("steak_1_brush", "steak_1_bowl_disappear") { Sheet = oil, Taste = "#F2B93B", Dish = "teal" };
        var pepper = Shaker("birthday/steak/pepper", 0.9f, "steak_2_papper", Paint.Ink);
        seasoning = new("steak_2_ingredient", meat, new(3.6f, 2.6f), (Shaker("cast/kitchen/salt", 0.85f, "steak_2_salt", Color.White), Falls("salt")), (pepper, Falls("pepper")));
        seasoning.Emptied += thing => { if (thing == pepper) Sneeze(); };
        roasting = new(Gauge);
        roasting.Turned += turn => { if (turn == 5) Onlooker.Answer("clap", "joy_02"); else Onlooker.Start(); };
    }

    protected override string Music => "bgm_steak";

    static Node Shaker(string picture, float lip, string sound, Color colour) => new("shaker")
    {
        new Sprite(picture), new Pouring { Lip = new(0, lip), Tilt = 160, Height = 1.6f, Lasts = 1.5f, Sound = sound, Grains = Grains(colour) },
    };

    static Emitter Grains(Color colour) => new()
    {
        Pictures = [Picture.Of(new(0.12f), p => p.Circle(Vector2.Zero, 0.045f, colour))],
        Rate = 70, Life = (0.35f, 0.45f), Spread = new(0.3f, 0.05f), Angle = (240, 300), Speed = (0.8f, 2.4f), Pull = new(0, -9), Growth = (1, 1, 1), StaysBehind = true,
    };

    /// <summary>What is shaken over the steak stays on it.</summary>
    Action<float> Falls(string kind)
    {
        Node? specks = null;
        return share =>
        {
            if (specks is null) meat.Add(specks = new("specks") { new Sprite("birthday/steak/specks:" + kind) });
            specks.Alpha = share;
        };
    }

    void Sneeze()
    {
        Sounds.Play($"{Onlooker.Friend.Name}_sneeze");
        Onlooker.Friend.Do("sneeze");
    }

    protected override void Build()
    {
        base.Build();
        board.Add(meat);
        Add(board);
        meat.Add(new Node("oil") { oil });
        AddSteps(brushing, seasoning, roasting);
    }

    protected override async Flow Play()
    {
        await Begin("narr_birthday_53", () => meat.WorldPosition);
        await Do(brushing);
        await Seconds(0.8f);
        await seasoning.Play();
        await Seconds(1);
        Sounds.Play("steak_2_particle");
        Admire(meat);
        await Seconds(1);
        Sounds.Play("steak_2_ingredient_disappear");
        await board.SlideOut(new(12, 0));
        board.Active = false;
        Onlooker.LooksAt = () => roasting.Steak.WorldPosition;
        await Do(roasting);
        await GoOn();
    }
}
