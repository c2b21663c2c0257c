namespace Lumipa.Hospital;

/// <summary>The room with the big screen, on which the child chooses whom to help.</summary>
[Scene(HospitalData.ContentsSelect)]
public sealed class BoardScene : HospitalScene
{
    /// <summary>The first look falls on the dark screen; then the whole room is seen.</summary>
    const float Close = 1.2f;

    static readonly Rect screen = new(-3.62f, -1.95f, 7.24f, 4.55f);
    readonly Mask mask = Mask.Box(screen, 0.26f);
    readonly Drawing dark = new(screen, p => p.Box(screen, Color.FromHex("#3D3A78"), 0.26f));
    readonly Node book, room = new("room");
    readonly StickerPopup reward;
    readonly BoardScreen board;

    /// <summary>It sleeps on the screen, and wakes before that is switched on.</summary>
    readonly Sprite heart = new("hospital/visit/board/heart:asleep");

    /// <summary>Nothing can be touched before the board is ready, so that no reward is cut short; without one a child may go home at once.</summary>
    readonly Node shield = new("block");

    public BoardScene()
    {
        book = Buttons.Round("book", Edge.TopRight, -0.8f, -0.8f, OpenBook);
        reward = new() { Book = book };
        board = new BoardScreen(new VisitBoard(Data.Board), mask);
    }

    protected override string? BackSign => "home";
    protected override string Music => "bgm_contents";

    protected override void Build()
    {
        room.Add(new Backdrop("hospital/visit/board/room"));
        room.Add(new Node("board") { mask, board });
        room.Add(new Node("dark") { dark, new Node("heart", 0, 0.3f) { heart } });
        Add(room);
        Add(new Node("reward") { reward });
        Add(book);
        shield.Add(new TouchShield { Spares = Data.HasReward ? null : (found, _) => found.Node == Exit });
        Add(shield);
        board.Chosen += icon => Run(Begin(icon));
    }

    protected override void OnStart()
    {
        base.OnStart();
        Game.Current.Pointer.Pressed += Twinkle;
    }

    protected override void OnDestroy() => Game.Current.Pointer.Pressed -= Twinkle;

    static void Twinkle() => Effects.Play(Effects.Sparkle(size: 0.5f), Pointer.Position);

    protected override async Flow Play()
    {
        Rewards.GiveFreeStickers();
        Data.NextReceptionist();
        try { await (Data.ComesBack() ? Return() : Arrive()); }
        finally { shield.Active = false; }
        board.LetChoose(true);
    }

    async Flow Arrive()
    {
        board.Clear();
        room.Scale = new(Close);
        heart.Node.Animate().ScaleTo(1.12f, 0.4f).ScaleTo(1, 0.4f).Loop();
        await Seconds(0.6f);
        heart.Picture = "hospital/visit/board/heart:awake";
        await room.ScaleTo(1, 0.5f).Ease(Linear);
        await SwitchOn();
        await board.ShowIcons();
    }

    async Flow SwitchOn()
    {
        Sounds.Play("narr_vet_05");
        Sounds.Play("contents_display_on");
        await dark.Node.ScaleTo(new Vector2(1, 0.02f), 0.3f).Ease(InQuad);
        await dark.Node.ScaleTo(new Vector2(0, 0.02f), 0.2f);
        dark.Node.Active = false;
    }

    /// <summary>The visit that is over leaves the board, with a reward if the patient went home healthy. After the sticker book it is as it was.</summary>
    async Flow Return()
    {
        dark.Node.Active = false;
        var icon = Data.Place == EMapKind.Reception ? board.Find(Visit) : null;
        if (Data.HasReward) await GiveReward(icon);
        else if (icon is not null)
        {
            await Seconds(1);
            await board.Remove(icon);
        }
    }

    async Flow GiveReward(BoardIcon? icon)
    {
        Data.HasReward = false;
        int sticker = Data.Reward;
        var place = icon?.Node.WorldPosition ?? Vector2.Zero;
        await Seconds(0.6f);
        if (icon is not null)
        {
            Effects.Play(Effects.Puff(), place);
            Run(board.Remove(icon));
        }
        if (sticker >= 0) await reward.Give(Rewards.PictureOf(sticker), place);
    }

    async Flow Begin(BoardIcon icon)
    {
        board.Keep();
        Data.Choose(icon.Visit);
        Data.GoTo(EMapKind.Reception);
        FirebaseManager.Instance.ContentsClick($"{Data.Visit.animalKind}_{Data.Visit.activityKind}");
        Sounds.Play("contents_select");
        Effects.Play(Effects.Sparkle(), icon.Node.WorldPosition);
        await icon.Node.Animate().ScaleTo(1.1f, 0.25f).ScaleTo(1, 0.25f);
        Corridor.To(HospitalData.Reception, ScreenEffectType.LoadingAnimation);
    }

    protected override void Leave() => GoHome();

    void OpenBook()
    {
        Data.isHomeToStickerBook = true;
        Data.GoTo(EMapKind.Reward);
        board.Keep();
        FirebaseManager.Instance.ContentsClick("Sticker");
        Corridor.To(Data.lastEnterStickerBook, canAds: true);
    }
}
