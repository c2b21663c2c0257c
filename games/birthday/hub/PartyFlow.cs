/*
 * Directs the party as a chain of scenes that Play awaits one after the other, from the guests'
 * entrance to the thanks. IsAlmostOver is the other way in: it sets guests, hats and evening at
 * once, without the show. Balloons run beside the dance, and the count of popped ones drives their
 * speed and number. The candle scene waits on isBlown, which a touch on the candles sets. The room
 * must hold a cake, because several scenes fetch it and use it unchecked.
 */
namespace Lumipa.Birthday;

/// <summary>The party: guests come, all dance among balloons, the name is sung. Then it grows dark and quiet around the candles, until the child blows them out.</summary>
public sealed class PartyFlow : Component
{
    const float GuestHeight = 2.85f, GuestFoot = -1.55f, Lane = 2, Below = 1.5f, Hush = 0.75f;
    const int Lanes = 6, Cheering = 14;
    /// <summary>
    /// The first guest stands on the right, the second on the left. IsAlmostOver places as many
    /// guests as there are entries here.
    /// </summary>
    static readonly float[] guestPlaces = [2.05f, -2.05f];
    static readonly Vector2 cakeMiddle = new(0, -0.9f);
    /// <summary>
    /// Indexed by Birthday.Host, so the order counts and the host must be from 0 to 4.
    /// </summary>
    static readonly string[] thanks = ["narr_birthday_32", "narr_birthday_35", "narr_birthday_36", "narr_birthday_34", "narr_birthday_33"];

    readonly Node balloons = new("balloons") { new SortGroup { Order = PartyRoom.Before + 10 } };
    readonly Node night = new("night", cakeMiddle.X, cakeMiddle.Y) { new Sprite("birthday/hub/night") { Order = Shelf.Near } };
    readonly Dusk dark = new() { Order = Shelf.Near, Depth = 0.55f };
    readonly Node candles = new("candles", cakeMiddle.X, cakeMiddle.Y);
    readonly Node pointer = new("pointer"), glow = new Node("glow", 0, 0.2f) { new Sprite("birthday/common/glow") { Order = Shelf.Near + 1 } }.Sized(2.4f);
    IdleHint blowHint = null!;
    People people = null!;
    Balloon? pointedAt;
    /// <summary>
    /// Pops since the dance began. Speed, the pause between balloons and the chance of an extra one
    /// are worked out from it.
    /// </summary>
    int popped;
    bool isBlown;

    public required PartyRoom Room { get; init; }

    static PartyData Birthday => PartyData.Instance;
    CakeDone Cake => Room.Find<CakeDone>()!;

    protected override void OnCreate()
    {
        night.Alpha = 0;
        night.Add(new Particles(Sparks) { Order = Shelf.Near + 1 });
        var touch = new UserInput { useClick = true };
        touch.onPress += _ => isBlown = true;
        // Starts disabled; MakeWish enables it only after the time for the wish, and disables it
        // again once the candles are touched.
        blowHint = new() { Every = 4, Show = () => Cake.Node.PulseTwice(1.06f), TapsAt = new(0, -0.35f), Enabled = false };
        candles.Add(touch, new Circle(1.3f), blowHint);
        candles.Add(glow);
        pointer.Add(new IdleHint { Every = 3, Show = PointAtBalloon, TapsAt = Vector2.Zero });
        Node.Add(balloons, night.Hidden(), new Node("dark") { dark }, candles.Hidden(), pointer.Hidden());
    }

    public async Flow Play(People all)
    {
        people = all;
        people.Toy = Room.Toy;
        FirebaseManager.Instance.ContentShow("PartyStart");
        FirebaseManager.Instance.ContentsStart("Party");
        await Welcome();
        await PutOnHats();
        await DanceAll();
        await Sing();
        await MakeWish();
        await Blow();
        await Rejoice();
        await Thank();
    }

    // ---- the guests

    /// <summary>They come in while all are still surprised, and wave as soon as they have found their places.</summary>
    async Flow Welcome()
    {
        // Loaded here ahead of DanceAll, where the music has to start together with the steps.
        Sounds.Prepare("bgm_happybirthday");
        Sounds.Play("contents_2_particle_04");
        Sounds.Play($"contents_2_{people.Host.Name}_end");
        foreach (var friend in people.All) friend.Do("surprise");
        Cake.GetCandles();
        await Seconds(0.5f);
        // Goes on only when the narration is over and both guests have arrived.
        await All(Sounds.Play("narr_birthday_14"), Enter(0), Enter(1, after: 0.7f));
    }

    /// <summary>
    /// Guests are taken from the third entry of characterFriends on: i = 1 gives entry 3.
    /// </summary>
    Friend Guest(int i, float x) => people.Stand(Birthday.saveData.characterFriends[2 + i], new(x, GuestFoot), GuestHeight, PartyRoom.Behind);

    async Flow Enter(int i, float after = 0)
    {
        const float Pace = 3.5f;
        await Seconds(after);
        // Both start 1.2 beyond the left edge; with a view 12 wide that is x = -7.2. The first
        // guest has the longer way, over to the right, and so sets out first.
        var guest = Guest(i, -Game.Current.View.Width / 2 - 1.2f);
        guest.Body.Play("walk", loop: true);
        foreach (var friend in people.All) if (friend != guest) friend.LooksAt = () => guest.Face;
        await guest.Node.MoveAtSpeed(new(guestPlaces[i], GuestFoot), Pace);
        Sounds.Play($"contents_2_{guest.Name}_joy");
        guest.Do("wave");
    }

    /// <summary>Everybody gets a paper hat, each with a note of its own.</summary>
    async Flow PutOnHats()
    {
        // Zip pairs papers and friends in order and stops at the shorter list, so a friend beyond
        // the fourth would get no hat.
        foreach (var (paper, friend) in papers.Zip(people.Others))
        {
            Sounds.Play("contents_2_hat");
            var hat = friend.Wear(Hat(paper));
            hat.PopIn(hat.Scale.X, 0.4f);
            Effects.Play(Effects.Sparkle(size: 0.9f), hat.WorldPosition + new Vector2(0, 0.3f), PartyRoom.Before + 2);
            friend.Node.Squash(0.05f);
            await Seconds(0.25f);
        }
    }
    static readonly string[] papers = ["orange", "blue", "yellow", "purple"];
    static Picture Hat(string paper) => "birthday/common/hat:" + paper;

    /// <summary>Somebody has only been away with the photo: all are still there, in their hats, and it is evening.</summary>
    public void IsAlmostOver(People all)
    {
        people = all;
        for (int i = 0; i < guestPlaces.Length; i++) Guest(i, guestPlaces[i]);
        // Comes after the guests have been placed and pairs in the same order as PutOnHats, so
        // that they wear the same colours as before.
        foreach (var (paper, friend) in papers.Zip(people.Others)) friend.Wear(Hat(paper));
        Room.GetEvening(0);
    }

    // ---- dance and balloons

    async Flow DanceAll()
    {
        Run(Cake.Light());
        Sounds.Play("bgm_happybirthday");
        Sounds.Play("narr_birthday_15");
        Room.Gramophone.Play("dance", loop: true);
        Room.GetEvening(26);
        popped = 0;
        pointer.Active = true;
        // Rise has no end of its own; leaving the using block stops it as soon as the dance is
        // over.
        using (Run(Rise())) await new Dance(people).Play();
        pointer.Active = false;
        Sounds.Stop("bgm_happybirthday");
    }

    /// <summary>One after the other, in columns that are free. Whoever pops them gets more, and quicker ones.</summary>
    async Flow Rise()
    {
        LetGo();
        while (true)
        {
            LetGo();
            if (Dice.Chance(0.005f * popped)) LetGo();
            // The pause shrinks with each pop: 0.5 seconds at first, 0.3 after 20 pops, and 0.2
            // from 30 pops on.
            await Seconds(Math.Max(0.2f, 0.5f - 0.01f * popped));
        }
    }

    /// <summary>
    /// Worked out anew at each use: 2 at the start, 4 after 20 pops.
    /// </summary>
    float Speed => 2 + 0.1f * popped;

    void LetGo()
    {
        // Leaves out the columns of the last four balloons. With six lanes at least two stay free,
        // so Pick has something to choose from.
        int lane = Dice.Pick([.. Enumerable.Range(0, Lanes).Except(balloons.All<Balloon>().TakeLast(4).Select(b => b.Lane))]);
        // Centres the columns around zero: lane 0 lies at 0 - 5 = -5, lane 5 at 10 - 5 = 5.
        LetGo(Lane * lane - Lane * (Lanes - 1) / 2, Speed, lane);
    }

    /// <summary>
    /// A balloon without a column keeps lane -1, which blocks none of the real ones when the next
    /// lane is picked. Rejoice uses this for its scattered balloons.
    /// </summary>
    void LetGo(float x, float speed, int lane = -1)
    {
        var balloon = new Balloon { Speed = speed, Lane = lane };
        balloon.Popped += Pop;
        balloons.Add(new Node("balloon", x, Camera.Area.Y - Below) { balloon }.Sized(Dice.Pick(1, 0.8f, 0.75f)));
    }

    /// <summary>A hand goes up with a balloon that is easy to reach.</summary>
    Tween PointAtBalloon()
    {
        // Picks the balloon nearest to a spot low in the middle. With no balloon MinBy gives null,
        // and the empty pointer pulses instead.
        pointedAt = balloons.All<Balloon>().MinBy(b => Vector2.DistanceSquared(b.Middle, new(0, -1.6f)));
        return (pointedAt?.Node ?? pointer).PulseTwice(1.08f);
    }

    /// <summary>
    /// The hint taps at the pointer's own origin, so the pointer has to travel with the rising
    /// balloon. Once that is gone, it stays where it was.
    /// </summary>
    protected override void OnUpdate() { if (pointedAt is { Node.IsShown: true }) pointer.Position = pointedAt.Middle; }

    void Pop(Balloon balloon)
    {
        popped++;
        // Only ever raises a speed: after 5 pops a balloon at 2 goes up to 2.5, while one at 6.5
        // keeps its own.
        foreach (var other in balloons.All<Balloon>()) other.Speed = Math.Max(other.Speed, Speed);
        // Whoever stands nearest gets a start, and giggles.
        var nearest = people.All.MinBy(f => Vector2.Distance(f.Face, balloon.Node.WorldPosition))!;
        nearest.Body.Play("startle", layer: 1);
    }

    // ---- the name

    async Flow Sing()
    {
        foreach (var balloon in balloons.All<Balloon>()) balloon.FadeAway();
        Room.Gramophone.Play("idle", loop: true);
        people.Play("sing");
        people.LookAt(() => people.Host.Face);
        // LookAt has just given him his own face to look at as well, so his gaze is cleared again.
        people.Host.LooksAt = null;
        people.Host.Body.Play("glad", loop: true);
        Sounds.Play("contents_2_particle_02");
        Effects.Play(Effects.Hearts(size: 1.4f), people.Host.Face + new Vector2(0, 1.2f), PartyRoom.Before + 2);
        await Sounds.Play("narr_birth_" + people.Host.Name);
        await Seconds(0.4f);
    }

    // ---- the candles

    /// <summary>A music box, the light of the candles on all faces, and everybody closes his eyes.</summary>
    async Flow MakeWish()
    {
        Sounds.Play("bgm_wish");
        Room.Gramophone.Play("hush", loop: true);
        night.Active = true;
        night.FadeTo(1, 1.8f).Ease(InOutSine);
        people.LookAt(() => cakeMiddle);
        people.Play("marvel");
        await Seconds(2.2f);
        // Cleared before the candles can be touched, so that only a touch made from now on counts.
        isBlown = false;
        candles.Active = true;
        glow.Alpha = 0;
        glow.FadeTo(0.6f, 0.8f);
        // A touch cuts the narration's wait short, and the praying below is then skipped.
        await Any(Sounds.Play("narr_birthday_31"), Until(() => isBlown));
        people.LookAt(null);
        if (!isBlown)
        {
            people.Play("pray");
            await Any(Seconds(1.2f), Until(() => isBlown));         // the hand leaves them time for the wish
            blowHint.Enabled = true;
        }
        await Until(() => isBlown);
        blowHint.Enabled = false;
        candles.Active = false;
    }

    /// <summary>A deep breath; the flames bend and go out. For a moment there is only smoke.</summary>
    async Flow Blow()
    {
        var host = people.Host;
        Cake.Node.Squash(0.05f);
        Node.Value(0, 0.35f, 0.15f, b => Cake.Breath = b, Cake).Swings(1);
        people.Play("marvel");
        // After the call for all, which includes the host, or "marvel" would replace his blowing.
        host.Body.Play("blow");
        Sounds.Play($"contents_2_{host.Name}_blowing");         // he draws it; the blow itself is heard with his movement
        // Waits for the event inside the clip, so that flames and sound follow his movement. A
        // "blow" clip without that event would hold the party here.
        await host.Body.Event("blow");
        await Node.Value(0, 1, 0.3f, b => Cake.Breath = b, Cake);
        Sounds.Stop("bgm_wish");
        Sounds.Play("contents_2_candle_off");
        dark.Fall(0.4f);
        await Cake.PutOut();
        Cake.Breath = 0;
        // Set as soon as the candles are out, so it stands even if the child leaves during the
        // celebration.
        Birthday.saveData.resetPlayed = true;
        await Seconds(Hush);
    }

    /// <summary>And now everything at once.</summary>
    async Flow Rejoice()
    {
        dark.Lift(0);
        night.FadeTo(0, 0.12f).OnDone(() => night.Active = false);
        Camera.Shake(0.1f, 0.5f);
        Sounds.Play("contents_2_particle_01");
        Sounds.Play("contents_2_party");
        Sounds.Play("bgm_contents");
        foreach (int side in new[] { -1, 1 }) Effects.Play(CommonEnding.Cannon(side), new(side * Game.Current.View.Width / 2, -3.4f), PartyRoom.Behind - 1);
        Effects.Celebrate();
        for (int i = 0; i < Cheering; i++) LetGo(Dice.Between(-6.2f, 6.2f), Dice.Between(3.6f, 6.5f));
        Room.Gramophone.Play("dance", loop: true);
        people.Toy?.Play("happy", loop: true);
        foreach (var (i, friend) in people.All.Index())
        {
            // Each friend starts 0.07 seconds after the one before, the fifth at 0.28, so that the
            // joy runs through the group.
            After(0.07f * i, () =>
            {
                friend.Body.Play("joy");
                friend.Body.Queue("happy", loop: true);
                Sounds.Play($"contents_2_{friend.Name}_joy");
            });
        }
        // Six rounds of half a second keep the celebration going for 3 seconds before the thanks
        // begin.
        for (int i = 0; i < 6; i++)
        {
            await Seconds(0.5f);
            Room.Shake();
        }
    }

    /// <summary>They rise from the flames and get lost in the dark.</summary>
    static Emitter Sparks => new()
    {
        Pictures = [new("cast/things/fx/sparkle")], Rate = 3.5f, Life = (2.2f, 4), Spread = new(1.6f, 0.4f), Angle = (70, 110), Speed = (0.25f, 0.6f), Size = (0.1f, 0.2f), Growth = (0, 1, 0), Colors = [Paint.Yellow, Paint.Orange],
    };

    async Flow Thank()
    {
        people.LookAt(() => people.Host.Face);
        people.Host.LooksAt = null;
        foreach (var friend in people.Others) friend.Body.Play("clap", loop: true);
        people.Host.Body.Play("thank");
        people.Host.Body.Queue("talk_3", loop: true);
        await All(Sounds.Play(thanks[Birthday.Host]), Seconds(2.2f));
        people.LookAt(null);
    }
}
