/*
 * Offers one dinosaur its next level for gems and reports whether it was bought. Play drives it
 * all: SetUp fills the stage, then the buttons only write wantsIt, which is null while undecided,
 * true for paying and false for closing. After a payment, Grow raises the level first and then
 * plays the flying gems, the curtain and the applause. The popup can be played again, because
 * SetUp replaces the price and stars and restores the buttons, while Play destroys the dinosaur's
 * node at the end.
 */
namespace Lumipa.Dinosaur;

/// <summary>A small stage on which a grown dinosaur becomes stronger: gems fly, a curtain closes, something rumbles, and there it stands with its neckerchief or its crown.</summary>
public sealed class UpgradePopup : Component
{
    const float Tall = 4.2f, Ground = -2.2f, EachGem = 0.1f, Flight = 0.25f, Changes = 2;
    static readonly Vector2 button = new(3.35f, -2.2f), coin = new(-0.42f, 0);

    readonly CloseUp popup = new() { Back = "dinosaur/park/upgrade/stage", AppearSound = "park_2_popup_open", DisappearSound = "park_2_popup_close" };
    readonly Node stage = new("stage"), pay = new("pay", button.X, button.Y), close, plate = new("plate", -2.75f, 1.9f);
    Label price = null!;
    readonly Halo halo = new() { Order = 1 };
    readonly Curtain curtain;
    readonly IdleHint hint = new() { Every = 3, TapsAt = Vector2.Zero, Sound = "park_2_jewel_guide", Enabled = false }, wayOut = new() { TapsAt = Vector2.Zero, Enabled = false };
    bool? wantsIt;

    public required GemCounter Gems { get; init; }

    /// <summary>
    /// The curtain needs the popup's mask and the close button writes wantsIt, so neither can be
    /// made in a field initializer.
    /// </summary>
    public UpgradePopup()
    {
        curtain = new(popup.Mask);
        close = Buttons.Make("cast/ui/button:close", new Circle(0.55f), () => wantsIt = false, Layers.World);
    }

    protected override void OnCreate()
    {
        Node.Add(new SortGroup { Order = Shelf.Menu });
        Node.Add(popup);
        popup.Inside.Add(new Node("halo", 0, -0.3f) { halo });
        popup.Inside.Add(stage, new Node("curtain") { curtain });
        close.Add(wayOut);
        close.Position = new(4, 2.2f);
        // Lifts the button above the curtain, whose sprites use 5 and 6.
        foreach (var sprite in close.All<Sprite>()) sprite.Order = 9;
        var touch = new UserInput { useClick = true };
        touch.onRelease += _ => { if (touch.IsEnter) wantsIt = true; };
        touch.onPress += _ => pay.Squash(0.1f);
        pay.Add(touch, new Circle(0.85f), hint);
        popup.Inside.Add(plate, pay, close);
    }

    Herd Herd => Herd.Instance;

    /// <summary>Over when it has become stronger, or when the child has closed the stage; tells which.</summary>
    public async Flow<bool> Play(DinosaurData who)
    {
        var puppet = SetUp(who);
        Sounds.Play("narr_dino_31");
        Run(Gems.Come());
        await popup.Come();
        // Only one hint is on: towards paying if the gems suffice, otherwise towards the way out.
        hint.Enabled = Herd.CanGrow(who);
        wayOut.Enabled = !hint.Enabled;
        // Cleared after the popup has come, which drops the last visit's answer and any tap made
        // while it was opening.
        wantsIt = null;
        while (wantsIt is null)
        {
            await Until(() => wantsIt is not null);
            // The gems are checked again at the tap. A refused payment becomes undecided again, so
            // the loop goes on; false ends it.
            if (wantsIt is true && !Herd.CanGrow(who)) { wantsIt = null; Refuse(); }
        }
        hint.Enabled = wayOut.Enabled = false;
        bool isPaid = wantsIt.Value;
        if (isPaid) await Grow(who, puppet);
        else Sounds.Play("park_2_popup_x");
        Run(Gems.Leave());
        await popup.Leave();
        // SetUp adds the stage's only child, so index 0 is this visit's dinosaur. It goes after
        // the popup has left, so it does not vanish in view.
        stage.Children[0].Destroy();
        return isPaid;
    }

    Puppet SetUp(DinosaurData who)
    {
        var puppet = new Puppet($"cast/dinosaurs/{who.dinosaur}") { Skin = SpeciesTraits.SkinAt(who.level), Height = who.dinosaur == Species.brachio ? 1.1f * Tall : Tall, Order = 2 }.ShowIn(popup.Mask);
        var node = new Node("who", 0, Ground) { puppet, new Capsule(new(0, 1), new(0, 2.6f), 1), new Ticklish(puppet, $"park_1_{who.dinosaur}_02_select", "roar") };
        stage.Add(node);
        bool canPay = Herd.CanGrow(who);
        // The old face must go before the new one is added under the same name; on the first visit
        // there is none.
        pay.Find("face")?.Destroy();
        price = new(Herd.PriceOf(who.level + 1).ToString(), 0.5f) { Width = 0.8f, Order = 9 };
        pay.Add(new Node("face") { new Sprite($"dinosaur/park/upgrade/button:{(canPay ? "on" : "off")}") { Order = 8 }, new Node("price", 0.42f, 0.04f) { price } });
        plate.Find("stars")?.Destroy();
        plate.Add(new Node("stars") { new Sprite($"dinosaur/park/upgrade/plate:{who.level}") { Order = 8 } });
        (pay.Active, plate.Active, close.Active) = (true, true, true);
        (pay.Scale, plate.Scale, close.Scale) = (Vector2.One, new(0.72f), Vector2.One);
        return puppet;
    }

    /// <summary>Too few gems.</summary>
    void Refuse()
    {
        Sounds.Play("park_2_jewel_fail");
        pay.Rattle(0.1f);
    }

    async Flow Grow(DinosaurData who, Puppet puppet)
    {
        // Read before Herd.Grow, because the price depends on who.level, which everything after
        // that call takes as already raised.
        int cost = Herd.PriceOf(who.level + 1);
        Herd.Grow(who);
        FirebaseManager.Instance.SessionStart($"{who.dinosaur}_Upgrade{who.level - 1}");
        Sounds.Play("park_2_jewel_success");
        Effects.Play(Effects.Burst(Paint.Sky, 1), pay.WorldPosition);
        // PopAway takes these off the stage; SetUp sets Active and Scale back for the next visit.
        close.PopAway(0.4f);
        plate.PopAway(0.4f);
        // The count-down runs beside the flying gems and is disposed when Spend is over. The label
        // is then set to 0, wherever the count had got to.
        using (Run(CountDown(cost))) await FlyingReward.Spend(cost, pay.ToWorld(coin), Flight, EachGem);
        price.Text = "0";
        Sounds.Play("park_2_jewel_purchase");
        Effects.Play(Effects.Sparkle(size: 1.6f), pay.WorldPosition);
        await pay.PopAway(0.5f);
        await ChangeBehindCurtain(who, puppet);
        await BeAdmired(who);
        await halo.Leave();
    }

    /// <summary>
    /// Waits one flight, so the number first drops as the first gem lands. From 5 it shows 4 at
    /// 0.25 s and 0 at 0.65 s; a cost of 0 skips the loop.
    /// </summary>
    async Flow CountDown(int from)
    {
        await Seconds(Flight);
        while (from > 0)
        {
            price.Text = (--from).ToString();
            pay.PunchScale(0.08f, 0.09f);
            Sounds.Play("park_2_jewel_use");
            await Seconds(EachGem);
        }
    }

    async Flow ChangeBehindCurtain(DinosaurData who, Puppet puppet)
    {
        Sounds.Play("park_2_dino_upgrade");
        puppet.Play("surprise");
        await curtain.Close();
        // Changed only once the curtain is fully closed, so the swap is not seen; who.level is
        // already the new one.
        puppet.Skin = SpeciesTraits.SkinAt(who.level);
        await curtain.Bulge(Changes);
        // The last bulge can outlive Bulge by up to 0.22 s, so this pause lets it shrink away
        // before the curtain opens.
        await Seconds(0.35f);
        // Halo and pose start behind the closed curtain, so that they are already there when it
        // parts.
        halo.Come(size: 1.6f);
        puppet.Play("upgrade", loop: true);
        await curtain.Part();
    }

    async Flow BeAdmired(DinosaurData who)
    {
        Sounds.Play($"park_2_{who.dinosaur}_upgrade");
        Sounds.Play("park_2_nuva_wow");
        Sounds.Play("park_2_particle_01");
        Effects.Play(Effects.Sparkle(size: 3), Node.WorldPosition);
        // Judged by the new level, so the richer confetti comes with the step that reaches the
        // top.
        bool isTop = who.level == Herd.TopLevel;
        Node.Add(new Node("confetti", 0, 4) { new Particles(Effects.Confetti() with { Burst = isTop ? 90 : 40, Rate = isTop ? 70 : 30 }) { Order = 20 } });
        await Seconds(0.6f);
        // Waits for the longer of narration and 2.2 s, so the confetti stays at least 2.8 s in
        // all.
        await All(Sounds.Play("narr_dino_29"), Seconds(2.2f));
        Node.Find("confetti")?.Destroy();
    }
}
