namespace Lumipa.Birthday;

/// <summary>The birthday child dresses up: it wears the hat that was made for it, and tries on whatever it is given.</summary>
[Scene("Birthday_ClothDeco")]
public sealed class ClothDecoScene : WorkScene
{
    const float Height = 4.2f, Floor = -3, Stands = -2.8f, Patience = 13;
    const int Praised = 4;

    readonly Closet closet = new() { ChildHeight = Height };
    readonly CheckBox check = new();
    readonly DropTarget wearer;
    readonly Queue<int> brought = [];
    readonly Dusk dusk = new() { Depth = 0.35f, Order = Shelf.Scene + 5 };
    readonly Halo halo = new() { Order = Shelf.Scene + 6 };
    int worn = -1, tried;

    /// <summary>What flies up when an outfit is put on.</summary>
    static readonly Color[] colours = [Paint.Green, Paint.Yellow, Paint.Pink, Paint.Red, Paint.Violet, Paint.Brown];

    /// <summary>It puts on one after the other, and nothing more once the child is content.</summary>
    public ClothDecoScene() => wearer = new() { Wants = _ => brought.Count < 2 && !check.IsCheck, TakesAnyPart = true, Snaps = false, Spot = new(0, 1.3f) };

    static PartyRecord Made => PartyData.Instance.saveData;

    protected override string Music => "bgm_cloth";
    protected override (Vector2 Foot, int Order) FriendPlace => (new(Stands, Floor), Shelf.Scene + 8);

    /// <summary>Below the face: that stays in sight.</summary>
    protected override Vector2 Heart => new(Stands, -1.5f);

    Friend Child => Onlooker.Friend;

    /// <summary>Nobody else is here: it is the birthday child that looks on.</summary>
    protected override Onlooker Invite(int order) => new(PartyData.Instance.Host, order, Height);

    protected override void Build()
    {
        Add(new Node("place") { new Backdrop("birthday/clothes/dressing") });
        Add(new Node("things") { new DressingThings() });
        Add(new Node("closet") { closet });
        Add(new Node("dusk") { dusk });
        Add(new Node("halo") { halo });
        Add(new Node("check at the edge") { new Anchor(Edge.BottomRight, -2.9f, 0.85f), new Node("check") { check } });
    }

    protected override async Flow Play()
    {
        Child.Wear(new HatDone());
        wearer.Got += outfit => brought.Enqueue(Array.IndexOf(Friend.Outfits, outfit.Node.Name));
        var place = Onlooker.Node;
        place.Position.X = -Game.Current.View.Width / 2 - 1.5f;
        await ScreenEffectManager.Instance.Extension.FadeOut();
        await All(WalkIn(place), OpenLater());
        using (Run(Wonder())) await Dress();
        Made.clothIndex = worn;
        Sounds.Play($"cloth_3_{Child.Name}_end");
        await Finish("narr_birthday_85", () => All(closet.Close(), Shine()));
    }

    /// <summary>The wardrobe looks on from the side, and the light belongs to the new dress.</summary>
    async Flow Shine()
    {
        await Seconds(0.4f);
        Sounds.Play("cloth_3_light");
        dusk.Fall(1);
        halo.Come(new(Stands, 0), 1.35f);
        await ComeNearer(new(0, 0.1f), 1.08f);
    }

    async Flow WalkIn(Node place)
    {
        await Child.Body.WalkTo(Stands, 1.5f, place);
        place.Add(wearer, new Box(2.4f, 3.6f) { Offset = new(0, 1.8f) });
        Child.Live();
        Sounds.Play("narr_birthday_82");
    }

    async Flow OpenLater()
    {
        await Seconds(2);
        await closet.Open();
    }

    /// <summary>One outfit after the other, as often as the child likes; what was brought before the yes is still put on.</summary>
    async Flow Dress()
    {
        while (true)
        {
            await Until(() => brought.Count > 0 || check.IsCheck);
            if (brought.Count == 0) return;
            await PutOn(brought.Dequeue());
        }
    }

    /// <summary>What else is there? Now and then it looks at the wardrobe.</summary>
    async Flow Wonder()
    {
        while (true)
        {
            await Seconds(Patience);
            if (!Child.IsIdle) continue;
            Sounds.Play($"cloth_3_{Child.Name}_idle");
            Child.Do("curious");
        }
    }

    /// <summary>A whirl, and it is on. A laugh, and a look down at himself.</summary>
    async Flow PutOn(int outfit)
    {
        const float SeenFromTheSide = 0.18f;
        var middle = Onlooker.Node.Position + new Vector2(0, 1.5f);
        if (tried++ % Praised == 0) Sounds.Play("narr_birthday_83");
        Sounds.Play("cloth_3_cloth_wear");
        var whirl = Child.Body.Play("whirl");
        await Seconds(SeenFromTheSide);
        Child.PutOn(worn = outfit);
        Effects.Play(Effects.Puff(colours[outfit], 1.5f), middle, Shelf.Scene + 9);
        Effects.Play(Effects.Burst(colours[outfit], 2), middle, Shelf.Scene + 7);
        await whirl;
        Sounds.Play("cloth_3_cloth_particle");
        Effects.Play(Effects.Sparkle(colours[outfit], 2.4f), middle);
        Sounds.Play($"contents_2_{Child.Name}_joy_02");
        Child.Body.Play("try_on");
        Child.Live();
        if (tried == 1) check.Come();
        closet.ShowsWay = false;
        await Seconds(0.3f);
    }

    /// <summary>It shows itself from all sides.</summary>
    protected override void Rejoice() => Run(ShowOff());

    async Flow ShowOff()
    {
        while (true)
        {
            await Child.Body.Play("pose");
            await Child.Body.Play("whirl");
            await Child.Body.Play("joy");
        }
    }
}
