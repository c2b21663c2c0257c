namespace Lumipa.Birthday;

/// <summary>
/// A workroom: here a child makes a present, or a part of it, while the friend who wished for it looks on. Everything stays in sight,
/// so its flow simply awaits one step after the other; it ends with <see cref="GoOn"/> or <see cref="Finish"/>.
/// </summary>
public abstract class WorkScene : PlayScene
{
    readonly CommonEnding ending = new();

    public Present Present => Presents.All.First(p => p.Workrooms.Contains(Name));

    protected Onlooker Onlooker { get; private set; } = null!;

    /// <summary>Where the friend stands, and who lies before him.</summary>
    protected virtual (Vector2 Foot, int Order) FriendPlace => Workroom.BehindTable;

    /// <summary>Who looks on.</summary>
    protected virtual Onlooker Invite(int order) => new(PartyData.Instance.FriendWith(Present), order);

    /// <summary>The middle of what is made: hearts come from there.</summary>
    protected virtual Vector2 Heart => Vector2.Zero;

    /// <summary>Opened alone: it is a birthday for which a friend wishes for this present, and what other workrooms do before is done.</summary>
    protected override void Prepare()
    {
        var birthday = PartyData.Instance;
        var made = birthday.saveData;
        birthday.CheckReset();
        if (!made.works.Contains(Present.Number))
        {
            birthday.ResetData();
            birthday.CheckCharacterData();
        }
        if (made.works.IndexOf(Present.Number) is >= 0 and var i) made.worksState[i] = 1;
        made.firstTutorialShow = made.calendarShow = true;
        if (Name != Present.Workrooms[0]) Present.Draw().Invent();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        Onlooker = Invite(FriendPlace.Order);
        Add(new Node("friend", FriendPlace.Foot.X, FriendPlace.Foot.Y) { Onlooker });
        Add(new Node("ending") { ending });
    }

    protected override void OnStart()
    {
        if (Name == Present.Workrooms[0])
        {
            FirebaseManager.Instance.ContentsStart(Present.Name);
            AdmobController.ShowBannerAds();
        }
        base.OnStart();
    }

    /// <summary>What a bar's thing will look like at a place, half clear.</summary>
    protected static Node Pale(Node thing, Vector2 at = default, float size = 1) => new Node("ghost", at.X, at.Y) { thing }.Sized(size).Faded(0.5f);

    /// <summary>What is made here, and what has to be chosen first.</summary>
    protected static async Flow Tell(string line, string question)
    {
        await Sounds.Play(line);
        await Seconds(0.5f);
        await Sounds.Play(question);
    }

    /// <summary>Plays a step to its end, and the friend is glad.</summary>
    protected async Flow Do(Step step)
    {
        await step.Play();
        Onlooker.Cheer();
    }

    /// <summary>The room sinks into dusk, light turns behind what was made, and the friend comes round the table to stand beside it.</summary>
    protected async Flow StandInTheLight(Vector2 foot, float size)
    {
        const int BeforeTable = -1;
        var (dusk, halo) = (new Dusk { Order = BeforeTable }, new Halo { Order = BeforeTable });
        Add(new Node("dusk") { dusk });
        Add(new Node("halo") { halo });
        dusk.Fall(0.8f);
        halo.Come(Heart, 1.5f);
        await Onlooker.ComeRound(foot, size);
    }

    /// <summary>In the end whoever is glad and what he is glad about fill the picture; the room does so in a wide window, too.</summary>
    protected static Tween ComeNearer(Vector2 middle, float times)
    {
        const float Takes = 1.1f, RoomEnds = 8;
        float most = RoomEnds - Game.Current.View.Width / times / 2;
        middle.X = Math.Clamp(middle.X, -most, most);
        Camera.Node.MoveTo(middle, Takes).Ease(InOutSine);
        return Camera.Node.ScaleTo(1 / times, Takes).Ease(InOutSine);
    }

    /// <summary>The next workroom of this present opens.</summary>
    protected async Flow GoOn(bool canAds = false)
    {
        string next = Present.Workrooms[Array.IndexOf(Present.Workrooms, Name) + 1];
        new SceneChange { Scene = next, HasAdvert = canAds }.Start();
        await Until(() => false);
    }

    /// <summary>The present is made. It is kept with its hearts before anything is shown: whoever goes now does not lose it.</summary>
    /// <param name="admire">What there is to see of it first.</param>
    protected async Flow Finish(string line, Func<Flow> admire)
    {
        PartyData.Instance.Finish(Present, CommonEnding.Hearts);
        await admire();
        Sounds.Play(line);
        Rejoice();
        await ending.Play(Heart);
        Leave();
    }

    /// <summary>What the friend does while hearts and balloons fly.</summary>
    protected virtual void Rejoice() => Onlooker.Friend.Body.Play("dance", loop: true);

    /// <summary>The way back: whoever goes in the middle finds the friend still wishing for it.</summary>
    protected override void Leave()
    {
        AdmobController.HideBannerAds();
        WayBack.Take(hasAdvert: true);
    }
}
