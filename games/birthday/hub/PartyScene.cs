namespace Lumipa.Birthday;

/// <summary>
/// The party room: somebody has a birthday, two friends have ideas for presents, and when all stand on the table there is a party.
/// One flow tells it from the calendar to the next birthday.
/// </summary>
[Scene("Birthday_ContentsSelect")]
[Scene(Party)]
public sealed class PartyScene : PlayScene
{
    /// <summary>For developers: all presents are done.</summary>
    internal const string Party = "birthday party";
    const float HostHeight = 3.4f, FriendHeight = 3.3f, Beside = 3.95f, Below = 4, Flat = 0.02f;
    static readonly Vector2 hostPlace = new(0, -1.72f), wishPlace = new(3.1f, 0.75f);

    readonly PartyRoom room = new();
    readonly BirthdayNews news;
    readonly Tutorial lesson = new();
    readonly Arrival arrival;
    readonly PartyFlow party;
    readonly BirthdayCamera camera = new();
    readonly RoomDecorating decorating;
    readonly PartyMenu menu = new();
    readonly People people = new();
    readonly Node clouds = new("wishes"), guests;
    readonly List<Wish> wishes = [];
    Wish? chosen;
    bool isNew;

    public PartyScene()
    {
        guests = new Node("people") { people };
        arrival = new() { Room = room };
        (news, party) = (new() { Room = room }, new() { Room = room });
        decorating = new() { Room = room, Away = [guests, clouds] };
    }

    protected override string Music => "bgm_contents";
    protected override string BackSign => "home";
    protected override void Leave()
    {
        FirebaseManager.Instance.ContentsPlaytime();
        SceneChange.Home();
    }

    protected override IEnumerable<(Picture Look, Action Act)> Helpers => PartyHelpers.All;

    static PartyData Birthday => PartyData.Instance;
    static PartyRecord Made => Birthday.saveData;

    Friend Host => people.Host;

    protected override void Prepare()
    {
        if (Name != Party) return;
        Birthday.CheckReset();
        foreach (int work in Made.works) Presents.All[work].Draw().Invent();
        for (int i = 0; i < Made.worksState.Count; i++) Made.worksState[i] = 0;
        Made.firstTutorialShow = Made.calendarShow = true;
    }

    protected override void Build()
    {
        Birthday.CheckReset();
        Add(new Node("room") { room });
        Add(guests);
        Add(clouds);
        Add(new Node("arrival") { arrival });
        Add(new Node("party") { party });
        Add(new Node("news") { news });
        Add(new Node("lesson") { lesson });
        Add(new Node("camera") { camera });
        Add(new Node("decorating") { decorating });
        Add(new Node("menu") { menu });
        Invite();
        foreach (int work in Made.works)
            if (Presents.All[work] is var present && Birthday.IsDone(present) && present.Number != Birthday.CLEAR_STAGE) arrival.Place(present, Host);
        if (!Birthday.FROM_DECO) return;
        party.IsAlmostOver(people);
        menu.StayAway();
    }

    void Invite()
    {
        people.Stand(Birthday.Host, hostPlace, HostHeight, PartyRoom.Host, seen: new Box(1.9f, 2.5f) { Offset = new(0, 2.1f) });
        foreach (int side in new[] { 1, 2 })
        {
            float way = side == 1 ? -1 : 1;
            var wish = new Wish { Friend = people.Stand(Made.characterFriends[side - 1], new(way * Beside, -2.95f), FriendHeight, PartyRoom.Before, isMirrored: side == 2) };
            wish.Chosen += made => chosen = made;
            wishes.Add(wish);
            clouds.Add(new Node("wish", way * wishPlace.X, wishPlace.Y) { wish });
        }
    }

    // ---- the course of events

    protected override async Flow Play()
    {
        await ScreenEffectManager.Instance.Extension.FadeOut();
        if (!Made.firstTutorialShow) await Introduce();
        if (Birthday.FROM_DECO)                             // its photo has been adorned
        {
            await BeginNext();
            menu.Come();
        }
        while (true)
        {
            if (isNew = !Made.calendarShow) await news.Play(people);
            if (Birthday.CLEAR_STAGE >= 0) await arrival.Show(people);
            while (!Birthday.IsClear) await GetPresent();
            menu.Leave();
            await party.Play(people);
            await camera.Play(people);
            await BeginNext();
            menu.Come();
        }
    }

    /// <summary>The very first time Nuva tells what this is about; what she speaks of is lit.</summary>
    async Flow Introduce()
    {
        Made.firstTutorialShow = true;
        await Tell("narr_birthday_02", Host.Node);
        await Tell("narr_birthday_03", people.All[1].Node, people.All[2].Node);
        await Tell("narr_birthday_04", Host.Node);
    }

    async Flow Tell(string line, params Node[] lit)
    {
        Sounds.Play("contents_1_particle_01");
        using (lesson.Run(lesson.Light(lit))) await Host.Body.Say(line, "talk_2");
        await Seconds(0.3f);
    }

    // ---- presents

    /// <summary>Whoever has no idea yet gets the next one. The child chooses whom it helps, unless it would rather decorate or look at photos.</summary>
    async Flow GetPresent()
    {
        if (Made.heart > 0 && !Made.rewardTutorialShow) await LearnToDecorate();
        foreach (var (i, wish) in wishes.Index())
        {
            bool isRemembered = Made.worksState.Contains(i + 1);
            if (wish.Present is not null || Birthday.WishOf(i + 1) is not { } idea) continue;
            if (!isRemembered) FirebaseManager.Instance.ContentShow(idea.Name);
            wish.Friend.Do("think");
            Run(wish.Show(idea));
            await Seconds(0.25f);
        }
        chosen = null;
        foreach (var wish in wishes) wish.IsOpen = wish.Present is not null;
        menu.IsOpen = true;
        var quarrel = isNew ? Run(news.Compete()) : null;           // whom the child taps on has won
        isNew = false;
        await Until(() => chosen is not null || menu.WantsToDecorate || menu.WantsAlbum);
        menu.IsOpen = false;
        foreach (var wish in wishes) wish.IsOpen = false;
        quarrel?.Stop();
        if (menu.WantsAlbum) await OpenAlbum();
        if (chosen is null)
        {
            if (quarrel is not null) news.EndQuarrel();
            await Decorate();
            return;
        }
        var (friend, present) = (chosen.Friend, chosen.Present!);
        friend.Node.KillTweens();
        FirebaseManager.Instance.ContentsClick(present.Name);
        new SceneChange { Scene = present.Workrooms[0], Cover = ScreenEffectType.Focus, Focus = friend.Face, Joy = () => friend.Body.Play("joy") }.Start();
        await Until(() => false);               // the workroom opens
    }

    // ---- the room

    /// <summary>The first hearts: all is dark but the button that leads to what they buy.</summary>
    async Flow LearnToDecorate()
    {
        Made.rewardTutorialShow = true;
        await Seconds(0.7f);                    // first the friends are glad about the present
        menu.OnlyDecorate();
        await lesson.Tap(menu.Decorate, until: () => menu.WantsToDecorate);
        menu.IsOpen = false;
        await Decorate();
    }

    /// <summary>Nuva praises what has become of the room. Whoever has been here needs no lesson.</summary>
    async Flow Decorate()
    {
        Made.rewardTutorialShow = true;
        menu.WantsToDecorate = false;
        menu.Leave(keepsHearts: true);
        await decorating.Play();
        menu.Come();
        if (!decorating.HasChanged) return;
        Sounds.Play("narr_birthday_39");
        Sounds.Play("contents_2_particle_06");
        Effects.Celebrate();
        foreach (var friend in people.All) friend.Do("clap");
        await Seconds(1.5f);
    }

    static async Flow OpenAlbum()
    {
        FirebaseManager.Instance.ContentsClick("Album");
        SceneChange.To("Birthday_Album");
        await Until(() => false);
    }

    // ---- the next birthday

    /// <summary>Behind a curtain the room is tidied up; the next friends rise into it.</summary>
    async Flow BeginNext()
    {
        FirebaseManager.Instance.ContentsPlaytime();
        Sounds.Play("narr_birth");
        people.Play("bye");
        Sounds.Play("contents_2_particle_05");
        Effects.Play(Effects.Hearts(size: 1.6f), Host.Face + new Vector2(0, 1.2f), PartyRoom.Before + 2);
        await Seconds(2);
        Sounds.Play("contents_2_reset");
        await SceneChange.Within(() =>
        {
            Birthday.ResetData();
            Birthday.CheckCharacterData();
            people.Leave();
            room.Clear();
            foreach (var wish in wishes) wish.Node.Destroy();
            wishes.Clear();
            Invite();
            Host.Node.Scale.Y = Flat;
            foreach (var friend in people.Others) friend.Node.Position.Y -= Below;
        }, ScreenEffectType.LoadingSpine);
        await Rise();
    }

    async Flow Rise()
    {
        foreach (var friend in people.All)
        {
            Sounds.Play("contents_1_nuva_appear");
            if (friend == Host) friend.Node.Animate().ScaleY(1, 0.7f).Ease(OutBack);            // from below he would be seen under the table
            else friend.Node.MoveBy(0, Below, 0.7f).Ease(OutBack);
            await Seconds(0.3f);
        }
        await Seconds(0.6f);
    }
}
