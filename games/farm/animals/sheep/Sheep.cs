/*
 * Gives a grazing animal the looks, the voice and the little scenes of a sheep. The puppet is made
 * when first asked for and then kept, and all the flows here play on it. Care turns a work number
 * into a flow: eating and drinking are handed on with a picture, while sleeping and swallowing are
 * staged here. BePinned repeats its signs of sickness without an end of its own, so it has to be
 * stopped from outside.
 */
namespace Lumipa.Farm;

/// <summary>A sheep. It grazes, drinks and counts sheep in its sleep; with a bad tummy it stays where it is until it gets its pill.</summary>
public sealed class Sheep : GrazingAnimal
{
    /// <summary>
    /// Also the place of the pill in the Tools of SheepScene.Flock, and what its Pins name. If the
    /// tools change their order, this number and the cases in Care must follow.
    /// </summary>
    internal const int Pill = 2;
    const string Art = SheepScene.Art;
    const float Tall = 2.45f;
    static readonly Color green = Color.FromHex("#7CCB62");
    Puppet? puppet;

    /// <summary>
    /// The skin is chosen from Slot at the first reading, so Slot has to be set by then; a later
    /// change would not reach the puppet.
    /// </summary>
    protected override Puppet Puppet => puppet ??= new("cast/farm/sheep") { Skin = SheepScene.Skins[AnimalKind.Variant(Slot)], Height = Tall };

    protected override Vector2 Mouth => new(1.3f, 0.1f);
    protected override Color Food => green;

    internal static Emitter Wool(int count) => new()
    {
        Pictures = [Art + "wool"], Burst = count, Life = (0.7f, 1.3f), Spread = new(0.9f, 0.5f), Angle = (0, 360), Speed = (1, 3.2f), Pull = new(0, -1.5f), Drag = 2, Size = (0.4f, 0.9f), Spin = (-90, 90), Growth = (0.8f, 1, 0.5f),
    };

    protected override void OnTaken() => Spray(Wool(3), new(0, 1));

    protected override string Coming => Voice("appear");

    /// <summary>A cloud comes down, has to sneeze, and is a sheep.</summary>
    protected override async Flow Hatch()
    {
        var cloud = new Node("cloud", 0, 3) { new Sprite(Art + "cloud") };
        Node.Add(cloud);
        Puppet.Node.Alpha = 0;
        // The sheep is invisible while the cloud comes down. The finally block shows it and
        // removes the cloud even if a wait in between ends with an exception, so no sheep stays
        // unseen.
        try
        {
            await cloud.MoveY(0.95f, 1.1f).Ease(InOutQuad);
            await cloud.Grow(1.3f, 0.4f);
            Sounds.Play("sheep_sneezes");
        }
        finally
        {
            cloud.Destroy();
            Puppet.Node.Alpha = 1;
            Spray(Wool(24), new(0, 0.9f));
        }
        Sounds.Play(Voice("joy"));
        await Puppet.Play("01_care/joy");
    }

    protected override async Flow BePinned()
    {
        Puppet.Play("01_care/sick", loop: true);
        while (true)
        {
            Sounds.Play(Voice("sick"));
            Spray(Effects.Bubbles(green, 0.5f) with { Duration = 0.4f }, new(0, 0.9f));
            await Seconds(4);
        }
    }

    protected override Flow Care(int work, Vector2 from) => work switch { 0 => Eat(Art + "grass", from), 1 => Sleep(from), Pill => Swallow(from), _ => Drink(Art + "bowl", from) };

    /// <summary>It dreams of sheep that jump over a fence, and counts them.</summary>
    async Flow Sleep(Vector2 from)
    {
        var bed = Take(new Vessel(Art + "bed"), from);
        bed.ScaleTo(1.25f, 0.35f);
        await bed.JumpTo(new(0, 0.15f), 0.5f, 0.35f);
        bed.Index = 0;
        Puppet.Play("01_care/sleep", loop: true);
        Sounds.Play(Voice("sleep"));
        await Seconds(0.6f);
        var dream = new Node("dream", 0.1f, 2.5f) { new Sprite(Art + "dream") };
        Body.Add(dream);
        await dream.PopIn(0.8f, 0.4f);
        // Each jump is awaited, so the lambs come one by one. Only the second can trip, with a
        // chance of 0.4; for the others the dice are not even thrown.
        for (int i = 0; i < 3; i++) await Jump(dream, trips: i == 1 && Dice.Chance(0.4f));
        Vanish(dream);
        Vanish(bed);
        Puppet.Play("wake");
        await Seconds(1.2f);
    }

    /// <summary>One lamb or other bumps into the fence first.</summary>
    static async Flow Jump(Node dream, bool trips)
    {
        const float Ground = -0.42f, Side = 0.85f;
        var lamb = new Node("lamb", -Side, Ground) { new Sprite("cast/farm/sheep:baby") }.Sized(0);
        dream.Add(lamb);
        lamb.ScaleTo(0.1f, 0.1f);
        // The lamb hops to -0.22, bumps, and hops back to its start at -0.85, so the counted jump
        // is the same for all. Tripping costs 0.65 seconds and adds nothing to the count.
        if (trips)
        {
            await lamb.JumpTo(new(-0.22f, Ground), 0.3f, 0.3f);
            Sounds.Play("sheep_bumps");
            await lamb.JumpTo(new(-Side, Ground), 0.2f, 0.35f);
        }
        Sounds.Play("sheep_counted");
        await lamb.JumpTo(new(Side, Ground), 0.75f, 0.6f);
        // Not awaited: the next lamb may set off while this one is still shrinking.
        lamb.PopOut(0.1f);
    }

    /// <summary>The pill works at once: it comes out again as bubbles, one hiccup after the other.</summary>
    async Flow Swallow(Vector2 from)
    {
        var pill = Take(new Sprite(Art + "pill"), from);
        Puppet.Play("01_care/swallow");
        await pill.JumpTo(new(0.95f, 1.4f), 0.6f, 0.4f);
        Vanish(pill);
        Sounds.Play(Voice("drug"));
        await Seconds(0.9f);
        // Three hiccups of five bubbles each, 0.55 seconds apart; the flow ends with the last
        // pause, about 1.65 seconds after the first.
        for (int i = 0; i < 3; i++)
        {
            Sounds.Play("sheep_hiccups");
            Puppet.Play("surprise");
            Spray(Effects.Bubbles(size: 0.9f) with { Burst = 5, Duration = 0.1f }, new(1.05f, 1.5f));
            await Seconds(0.55f);
        }
    }
}
