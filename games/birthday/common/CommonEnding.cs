namespace Lumipa.Birthday;

/// <summary>What every present ends with: confetti, balloons to be popped, and hearts that fly into their counter.</summary>
public sealed class CommonEnding : Component
{
    public const int Hearts = 5;
    const float Lasts = 7, HeartsAt = 1.5f, Aside = 3;

    /// <summary>Behind what was made: that stays in sight.</summary>
    const int Order = Shelf.Scene + 1;

    static readonly Vector2[] starts =
    [
        new(-2.9f, -15.09f), new(2.31f, -13.97f), new(4.46f, -14.64f), new(-1.17f, -12.55f), new(-4.67f, -11.36f), new(-2.45f, -9.49f),
        new(-4.25f, -8.47f), new(5.29f, -10.36f), new(4.23f, -11.47f), new(2.54f, -8.71f), new(4.39f, -7.55f),
    ];

    // It is laid out with the scene, so it still shows what there was before.
    readonly Node counter = new("counter") { new RewardCounter { Total = () => PartyData.Instance.saveData.heart, Picture = "cast/ui/heart:red" } };
    readonly Node balloons = new("balloons") { new SortGroup { Order = Order } };

    protected override void OnCreate()
    {
        Node.Add(balloons);
        Node.Add(new Node("corner") { new Anchor(Edge.TopRight, -1.2f, -0.68f), counter.Hidden() });
    }

    /// <summary>The hearts come from a place of the scene. They are kept already.</summary>
    public async Flow Play(Vector2 from)
    {
        Sounds.Play("cake_10_particle_02");
        Sounds.Play("cake_10_particle");
        Effects.Celebrate();
        Effects.Play(Cannon(-1), new(-Game.Current.View.Width / 2, -3.4f), Order);
        foreach (var start in starts) balloons.Add(new Node("balloon", start.X, start.Y) { new Balloon { Kind = Dice.Pick(Balloon.Plain) } }.Sized(Dice.Pick(1, 0.88f, 0.66f)));
        using (Run(Earn(from))) await Seconds(Lasts);
    }

    async Flow Earn(Vector2 from)
    {
        await Seconds(HeartsAt);
        counter.Active = true;
        counter.SlideIn(new(Aside, 0));
        await FlyingReward.Earn(Hearts, from, 1.6f);
    }

    /// <summary>Paper shoots up from a corner and comes sailing down, behind all who cheer: no face is covered.</summary>
    public static Emitter Cannon(int side) => new()
    {
        Pictures = [new("cast/things/fx/confetti"), new("cast/things/fx/confetti"), new("cast/things/fx/streamer")], Burst = 70, Life = (2.2f, 3.6f), Angle = side < 0 ? (48, 84) : (96, 132), Speed = (6, 15), Drag = 1.5f,
        Pull = new(0, -4.4f), Size = (0.4f, 0.8f), Spin = (-420, 420), Growth = (1, 1, 1), FadeFrom = 0.85f, Colors = [Paint.Red, Paint.Yellow, Paint.Teal, Paint.Blue, Paint.Violet, Paint.Pink, Paint.Lime],
    };
}
