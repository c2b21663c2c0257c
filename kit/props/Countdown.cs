namespace PlayKit;

/// <summary>Three, two, one, and a star that means: go!</summary>
public sealed class Countdown : Component
{
    static readonly Color[] rims = [Paint.Violet, Paint.Orange, Paint.Red];
    readonly Label number = new("", 3) { Group = Layers.Interface, Order = Shelf.Menu, Color = Color.White };
    readonly Node count = new("count"), go = new("go") { new Sprite("cast/ui/star:gold") { Group = Layers.Interface, Order = Shelf.Menu } };

    /// <summary>Seconds from number to number.</summary>
    public float Beat { get; init; } = 0.75f;

    /// <summary>Heard with each number, and with the star.</summary>
    public string CountSound { get; init; } = "";
    public string GoSound { get; init; } = "";

    protected override void OnCreate()
    {
        count.Add(number);
        Node.Add(count.Hidden(), go.Hidden());
    }

    /// <summary>Over when the star is seen.</summary>
    public async Flow Play()
    {
        count.Active = true;
        try
        {
            for (int left = 3; left > 0; left--)
            {
                (number.Text, number.Outline) = (left.ToString(), (0.16f, rims[^left]));
                Sounds.Play(CountSound);
                (count.Alpha, count.Scale) = (1, new(1.7f));
                count.ScaleTo(1, 0.22f).Ease(OutBack);
                await Seconds(Beat * 0.7f);
                count.ScaleTo(0.6f, Beat * 0.3f);
                await count.FadeTo(0, Beat * 0.3f);
            }
        }
        finally { count.Active = false; }
        Sounds.Play(GoSound);
        Effects.Play(Effects.Burst(Paint.Yellow, 2), Node.WorldPosition);
        go.Alpha = 1;
        go.PopIn(3.4f, 0.2f);
        go.Animate().Wait(0.2f).FadeTo(0, 0.15f).OnDone(() => go.Active = false);
    }
}
