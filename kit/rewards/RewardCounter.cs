namespace PlayKit;

/// <summary>Shows how many coins, hearts or gems there are. The total is kept elsewhere and saved at once; this only counts up to it.</summary>
public class RewardCounter : Component
{
    /// <summary>The one in sight, if there is any; where one follows the other, it is the later one.</summary>
    public static RewardCounter? Instance => Game.Current.Shown.OfType<RewardCounter>().LastOrDefault();

    readonly Label text = new("0", 0.44f) { Width = 1.05f };
    readonly Node bar = new("bar"), icon = new("icon", -0.72f, 0.02f);
    int shown;

    public required Func<int> Total { get; init; }
    /// <summary>Beyond this number it only tells that there are more.</summary>
    public int Most { get; init; } = int.MaxValue;
    public Picture Picture { get; init; } = "cast/ui/coin";
    public RewardSounds Sound { get; set; } = new();

    /// <summary>Where rewards leave from and arrive at.</summary>
    public Vector2 Place => icon.WorldPosition;
    public int Shown => shown;

    protected override void OnCreate()
    {
        bar.Add(new Sprite("cast/ui/counter") { Group = Layers.Interface });
        icon.Scale = new(0.86f);
        icon.Add(new Sprite(Picture) { Group = Layers.Interface });
        bar.Add(icon);
        text.Group = Layers.Interface;
        bar.Add(new Node("number", 0.2f, 0) { text });
        Node.Add(bar);
        Show(Total());
    }

    /// <summary>Counts one by one to the total, however far that is, in so many seconds; over when it is reached, even if that has moved on meanwhile.</summary>
    public async Flow Count(float seconds)
    {
        float each = seconds / Math.Max(1, Math.Abs(Total() - shown)), owed = 0;
        while (shown != Total())
        {
            await NextFrame;
            for (owed += Clock.Step; owed >= each && shown != Total(); owed -= Math.Max(each, 0.0001f)) Show(shown + Math.Sign(Total() - shown));
        }
    }

    void Show(int number)
    {
        shown = number;
        text.Text = number > Most ? Most + "+" : number.ToString();
    }

    public void Shake(float seconds = 0.25f) => bar.PunchPlace(new(0.1f, 0), seconds);
}

/// <summary>What rewards sound like that pop up, those that then fly to their counter, and one that leaves it.</summary>
public sealed record RewardSounds(string Appear = "contents_coin_appear", string Get = "contents_coin_get", string Spend = "common_use_coin");
