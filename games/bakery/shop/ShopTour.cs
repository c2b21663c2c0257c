namespace Lumipa.Bakery;

/// <summary>What a new child is told: where the gold is, and where the shop is decorated with it.</summary>
/// <param name="button">Opens the decorating.</param>
public sealed class ShopTour(ShopRoom shop, Node button) : Component
{
    readonly Halo light = new() { Order = -1, Group = Layers.Interface };
    readonly Tutorial lesson = new();
    readonly IdleHint reminder = new() { First = 1, Every = 2, TapsAt = Vector2.Zero, Enabled = false };

    protected override void OnCreate()
    {
        Node.Add(new Node("lesson") { lesson }, new Node("light") { light });
        button.Add(reminder);
    }

    /// <summary>Only the button can be touched.</summary>
    public bool IsTeaching => lesson.IsShown;

    public async Flow ShowAround()
    {
        await Seconds(0.5f);
        Sounds.Play("contents_guide_particle_01");
        await PointAt(GoldCounter.GoldPosition, "tutorial_01", "narr_bakery_03");
        Sounds.Play("contents_guide_particle_02");
        await PointAt(button.WorldPosition, "tutorial_02", "narr_bakery_04");
    }

    async Flow PointAt(Vector2 place, string clip, string line)
    {
        light.Come(place, 0.55f);
        shop.ShowHearts();
        using (Run(Ring(place))) await All(shop.Nuva.Play(clip), Sounds.Play(line));
        await light.Leave();
    }

    static async Flow Ring(Vector2 place)
    {
        while (true)
        {
            Effects.Play(Effects.Ring(Paint.Orange), place, group: Layers.Interface);
            await Seconds(0.7f);
        }
    }

    /// <summary>There is gold for the first time: a hand taps on the button until the child does.</summary>
    public async Flow TeachDecorating(Func<bool> isDone)
    {
        Sounds.Play("narr_bakery_04");
        using (button.Breathe(1.15f, 0.5f)) await lesson.Tap(button, until: isDone);
    }

    /// <summary>Reminds of the button. Nobody loses patience meanwhile.</summary>
    public bool IsReminding { get; private set; }

    /// <summary>After some sales there is gold for something new: the mascot points at the button, and a hand taps on it for a while.</summary>
    public async Flow Remind(Func<bool> canBuy)
    {
        const int Sales = 2;
        const float RemindSeconds = 10;
        if (ShopDay.Today.Sales < Sales || Sale.IsOpen || !canBuy()) return;
        ShopDay.Today.Sales = 0;
        IsReminding = reminder.Enabled = true;
        shop.Nuva.Play("tutorial_02");
        try { await Seconds(RemindSeconds); }
        finally { IsReminding = reminder.Enabled = false; }
    }
}
