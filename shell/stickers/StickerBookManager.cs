namespace Shell;

/// <summary>One map of a game's sticker book: the row of stickers below, the map above, and the way to the other maps. A game with stickers has a scene of this kind for each map, called after its id, as in "FossalyStickerMap01".</summary>
public abstract class StickerBookManager : Scene
{
    const float RowHeight = 1.75f, FriendHeight = 3.6f;
    const float PartySeconds = 5;
    /// <summary>To so many stickers the hand invites in each visit.</summary>
    const int Invitations = 3;

    IStickerGame game = null!;
    StickerDataManager data = null!;
    StickerPanel panel = null!;
    StickerBoard board = null!;
    readonly Node hint = new Node("hint").Hidden(), goal = new("goal");
    HandsGuideDrag guide = null!;

    /// <summary>Whoever has looked at it long enough is led back to the play.</summary>
    readonly IdleHint wayOut = new() { Every = 20, TapsAt = Vector2.Zero, Enabled = false };
    bool isLeaving;
    int? found;
    int dancers;

    int Map => int.Parse(Name[^2..]) - 1;
    static string SceneOf(IStickerGame game, int map) => $"{game.Id}StickerMap{map + 1:00}";

    public override float AloneFor => float.PositiveInfinity;

    protected override void Prepare()
    {
        // Opened alone, the book shows a collection in the making.
        var alone = StickerGames.Of(Name);
        var won = new StickerDataManager(alone.Id, alone.Stickers);
        for (int i = 0; i < alone.Stickers.Count; i += 2) won.Acquire(i);
    }

    protected override void Build()
    {
        Add(new Node("small talk") { new SmallTalk { Unseen = "nuva" } });
        game = StickerGames.Of(Name);
        data = new StickerDataManager(game.Id, game.Stickers);

        Node back = Buttons.Round("back", Edge.TopLeft, 0.75f, -0.75f, OnClickBackButton, answersBackKey: true),
             maps = Buttons.Round("book", Edge.TopRight, -0.75f, -0.75f, ShowMapSelectPopup),
             reset = Buttons.Round("reset", Edge.TopRight, -2, -0.75f, OnClickRefresh);
        var row = new StickerContents(data, Map);
        var area = new Box(0, 0);
        back.Add(wayOut);
        panel = new StickerPanel
        {
            Game = game, Map = Map, Data = data, Row = row, Area = area,
            KeepFree = [back.Get<Shape>()!, maps.Get<Shape>()!, reset.Get<Shape>()!],
        };
        panel.Board = board = new StickerBoard(data, Map) { Panel = panel };

        Add(new Node("place") { new Backdrop(game.MapButtons[Map].Name) { FrontOrder = 1 }, new LooseThings("map") });
        Add(new Node("map") { board });
        Add(new Node("area") { area, new FlexibleAttachArea(area) });
        Add(new Node("panel") {
            new Anchor(Edge.Bottom, 0, RowHeight / 2), panel, new Box(20, RowHeight),
            new Node("tray", 0, -0.2f) { new Panel("cast/ui/panel:violet", new(0.5f, 0.5f)) { Size = new(19, RowHeight + 0.5f), Group = Layers.Interface } },
            new Node("row", 0, -0.16f) { row },
        });
        hint.Add(guide = new HandsGuideDrag { startSpot = panel.Node, endSpot = goal, startDelay = 4 });
        Add(goal);
        Add(hint);
        Add(back);
        Add(maps);
        Add(reset);
        if (Game.Current.Options.IsDeveloper)
            Add(new HelperMenu([("cast/things/gift", () => Change(id => !data.IsOwn(id), data.Acquire)), ("cast/things/trash_front", () => Change(data.IsOwn, data.DeleteOwnItem))]).AtEdge());
    }

    /// <summary>For developers: the next sticker is won, or the first one lost.</summary>
    void Change(Func<int, bool> isMeant, Action<int> change)
    {
        if (data.stickerResourceData.FirstOrDefault(s => isMeant(s.id)) is { } sticker) change(sticker.id);
        panel.Row.RefreshSticker();
    }

    protected override void OnStart()
    {
        game.lastEnterStickerBook = Name;
        Sounds.Loop($"bgm_sticker_{Map + 1:00}", true);
        if (!game.IsShownAllStickerEffect() && data.GetOwnStickerIdList().Count == data.stickerResourceData.Count) Celebrate();
        else if (game.isHomeToStickerBook) Greet();
    }

    /// <summary>Until some have been stuck, a hand shows now and then how a sticker gets there.</summary>
    protected override void OnUpdate()
    {
        found ??= board.Stuck.Count;
        bool isFree = dancers == 0 && panel.interactable && PopupManager.Instance.ActiveCount == 0, isWanted = board.Stuck.Count < found + Invitations && !Pointer.IsDown && isFree;
        wayOut.Enabled = isFree && !hint.Active;
        if (isWanted == hint.Active) return;
        float edge = (Game.Current.View.Width - StickerContents.Step) / 2;
        var next = panel.Row.GetSlotList().Where(s => s.state == StickerState.Basic && MathF.Abs(s.Node.Position.X) < edge).MinBy(s => MathF.Abs(s.Node.Position.X));
        hint.Active = isWanted && next is not null;
        if (next is null) return;
        guide.startSpot = next.Node;
        goal.Position = board.FreePlace;
    }

    void Greet()
    {
        game.isHomeToStickerBook = false;
        Sounds.Play("narr_nuva_sticker");
        panel.Run(panel.AutoSliding());
    }

    /// <summary>Every sticker has been won: once for each game.</summary>
    void Celebrate()
    {
        game.SaveIsShownAllStickerEffect();
        Sounds.Play(game.Sounds.AllWon);
        Sounds.Play("narr_nuva_collect");
        Effects.Play(Effects.Confetti() with { Duration = PartySeconds }, Game.Current.View.At(Edge.Top, 0, 1));
        Run(Dance("nuva", -1.5f));
        Run(Dance("diro", 1.5f));
    }

    /// <summary>A friend comes up behind the tray, dances and goes again.</summary>
    async Flow Dance(string who, float x)
    {
        var friend = new Puppet(who) { Height = FriendHeight, Skin = "party", Order = Shelf.Guide };
        float tray = panel.Node.Need<Shape>().Bounds.Top;
        var node = new Node(who, x, tray - 4) { friend };
        Add(node);
        friend.Play("dance", loop: true);
        dancers++;
        await node.MoveY(tray - 0.4f, 0.6f).Ease(OutBack);
        await Seconds(PartySeconds);
        await node.MoveY(tray - 4, 0.5f).Ease(InBack);
        node.Destroy();
        dancers--;
    }

    void OnClickBackButton()
    {
        if (isLeaving) return;
        isLeaving = true;
        game.LeaveBook();
    }

    static PopupManager Popups => PopupManager.Instance;

    void OnClickRefresh()
    {
        if (isLeaving) return;
        Sounds.Play("narr_sticker_reset");
        string Text(string key) => LocalizeResourceManager.GetStringByKey(key);
        var popup = Popups.Extension.CreateHomeOrNull(Text("sticker_reset"), "", Text("confirm"), _ =>
        {
            Sounds.Play(game.Sounds.Reset);
            board.ResetSticker();
            panel.Row.RefreshSticker();
            Popups.DestroyPopup();
        });
        // Beside her stands the sign that was touched: whoever cannot read knows what is meant.
        var nuva = new Puppet("nuva") { Height = FriendHeight };
        popup.SetFigure(FriendHeight, nuva, new Drawing(2.4f, 2 * FriendHeight, p => p.Picture("cast/ui/button:reset", new(0, FriendHeight / 2), 2)));
        nuva.Play("wave", loop: true);
    }

    void ShowMapSelectPopup()
    {
        if (isLeaving) return;
        Sounds.Play("narr_sticker_maps");
        var choice = (Image4Button)Popups.CreatePopup(game.MapButtons.Count > 4 ? EType.Image6Button : EType.Image4Button)!;
        choice.SetButtonImage(game.MapButtons);
        choice.Check(Map);
        choice.onClickButton += LoadMap;
    }

    void LoadMap(int mapId)
    {
        Sounds.Play(game.Sounds.Map);
        if (mapId == Map) return;
        Popups.DestroyPopup();
        SceneChange.To(SceneOf(game, mapId));
    }
}

/// <summary>Keeps a box as large as the view.</summary>
sealed class FlexibleAttachArea(Box box) : Component
{
    protected override void OnUpdate() => (box.Width, box.Height) = (Game.Current.View.Width, Game.Current.View.Height);
}
