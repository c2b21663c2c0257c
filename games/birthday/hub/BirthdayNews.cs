namespace Lumipa.Birthday;

/// <summary>Who has a birthday today? The calendar finds out, and the two friends quarrel about who may help first.</summary>
public sealed class BirthdayNews : Component
{
    readonly Calendar calendar = new();
    People people = null!;
    (Friend Friend, Vector2 Home)[] rivals = [];

    public required PartyRoom Room { get; init; }

    Friend Host => people.Host;

    protected override void OnCreate() => Node.Add(new Node("calendar", 0, 2.25f) { calendar });

    /// <summary>All wave first; the other two have ideas at once.</summary>
    public async Flow Play(People all)
    {
        people = all;
        PartyData.Instance.saveData.calendarShow = true;
        foreach (var friend in people.All)
        {
            Sounds.Play($"contents_1_{friend.Name}_{(friend == Host ? "main" : "side")}");
            friend.Body.Play("wave", loop: true);
            await Seconds(0.35f);
        }
        await Seconds(0.4f);
        foreach (var friend in people.All) friend.Body.Play(friend == Host ? "nervous" : "curious", loop: true);
        people.LookAt(() => calendar.Node.WorldPosition - new Vector2(0, 1.5f));
        await calendar.Find(PartyData.Instance.Host);
        await Cheer();
    }

    async Flow Cheer()
    {
        Sounds.Play("contents_1_calendar_particle");
        Sounds.Play($"contents_1_{Host.Name}_yeh");
        Effects.Play(Effects.Sparkle(size: 3.2f), calendar.Node.WorldPosition - new Vector2(0, 2), Shelf.Guide + 1);
        foreach (var friend in people.Others) friend.Do("clap");
        await All(Sounds.Play(lines[PartyData.Instance.Host]), Seconds(1.6f));
        Run(calendar.Leave());
        people.LookAt(() => Host.Face);
        Host.LooksAt = null;
        Effects.Celebrate();
        Host.Do("joy");
        await Seconds(0.6f);            // nothing else pops up before the calendar has gone
    }
    static readonly string[] lines = ["narr_birthday_05", "narr_birthday_08", "narr_birthday_09", "narr_birthday_07", "narr_birthday_06"];

    /// <summary>Me! No, me! Either of them may begin. The birthday child looks from one to the other.</summary>
    public async Flow Compete()
    {
        const float Near = 1.05f, Floor = -3.05f;
        Sounds.Play("narr_birthday_10");
        int side = Dice.Pick(-1, 1);
        var (first, other) = side < 0 ? (people.All[1], people.All[2]) : (people.All[2], people.All[1]);
        rivals = [(first, first.Node.Position), (other, other.Node.Position)];
        people.LookAt(null);
        await Call(first);
        first.Node.JumpTo(new(side * (Near + 1), Floor), 0.4f, 0.4f);
        await Call(other);
        other.Node.JumpTo(new(-side * Near, Floor), 0.5f, 0.5f, times: 2);
        await Seconds(0.55f);
        await Call(first);
        await first.Node.JumpTo(new(side * Near, Floor), 0.35f, 0.35f);
        // Shoulder to shoulder; then one push too many, and both sail back to where they came from.
        for (int i = 0; i < 3; i++)
        {
            Sounds.Play("contents_2_push");
            first.Node.PunchPlace(new(-side * 0.16f, 0), 0.3f, 1);
            other.Node.PunchPlace(new(side * 0.16f, 0), 0.3f, 1);
            await Seconds(0.3f);
        }
        Sounds.Play("contents_2_bump");
        Effects.Play(Effects.Burst(Paint.Yellow), new(0, -1.6f), PartyRoom.Before + 2);
        foreach (var (friend, home) in rivals)
        {
            friend.Do("surprise");
            friend.Node.JumpTo(home, 1, 0.6f).OnDone(() =>
            {
                Effects.Play(Effects.Dust(), home, PartyRoom.Before + 2);
                friend.Do("laugh");
            });
        }
        await Seconds(0.7f);
        Sounds.Play("move_land");
        Room.Shake();
        Host.LooksAt = null;
        Host.Do("laugh");
        Sounds.Play($"contents_2_{Host.Name}_joy_02");
        await Seconds(0.9f);
    }

    /// <summary>The child turns to something else: both are back in their places at once.</summary>
    public void EndQuarrel()
    {
        people.LookAt(null);
        foreach (var (friend, home) in rivals)
        {
            friend.Node.KillTweens();
            friend.Node.JumpTo(home, 0.3f, 0.25f);
        }
    }

    async Flow Call(Friend friend)
    {
        Sounds.Play($"contents_2_{friend.Name}_me");
        Host.LooksAt = () => friend.Face;
        friend.Do("fight");
        await Seconds(0.8f);
    }
}
