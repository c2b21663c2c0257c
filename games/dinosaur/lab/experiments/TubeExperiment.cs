/*
 * Mixes the potion from three tubes that the player puts into a machine. Place, in the base class,
 * must have set the flask before Play runs. Play shuffles the colours, lets Offer bring one tube
 * at a time and waits until it sits in a slot, then Work empties them into the flask through Pour.
 * Offer collects the potions in drunk in the same order as the colours, and Work relies on that.
 */
namespace Lumipa.Dinosaur;

/// <summary>Three test tubes, offered one after the other. A machine drinks them, shakes itself and fills the bottle.</summary>
public sealed class TubeExperiment(LaboratoryScene lab) : Experiment(lab)
{
    const float TubeSize = 0.76f, Seat = 0.62f;
    static readonly Vector2 machine = new(-0.75f, -0.75f), offer = new(3.25f, 0.1f);
    /// <summary>
    /// Pour mixes the first two colours by looking the pair up in the base class's table, which
    /// throws if it is missing, so a new colour needs an entry with each of the others. Red, then
    /// yellow, then green gives red at 0.26, orange at 0.52 and the dinosaur's coat at 0.78.
    /// </summary>
    static readonly (string Name, Color Color)[] colours = [("green", Paint.Green), ("red", Paint.Red), ("yellow", Paint.Yellow)];

    readonly Node body = new("machine", machine.X, machine.Y), seats = new("seats"), hand = new("offered");
    readonly ThingFace face = new("dinosaur/lab/experiments/face");
    readonly List<(DropTarget Target, Node Glow)> slots = [];
    /// <summary>
    /// Entry i belongs to the i-th colour offered, not to slot i, as the player may choose any free
    /// slot.
    /// </summary>
    readonly List<Potion> drunk = [];

    protected override Vector2 Mouse => new(3.3f, -2.1f);
    protected override (Vector2, float) Stand => (machine + new Vector2(2.36f, -0.98f), 0.74f);

    protected override void OnCreate()
    {
        body.Add(new Node("slots") { new Sprite("dinosaur/lab/experiments/mixer#slots") });
        // The seats go in between the sprites for the slots and the front, so that a tube moved
        // into one stands inside the machine.
        body.Add(seats);
        body.Add(new Node("front") { new Sprite("dinosaur/lab/experiments/mixer#front") });
        body.Add(new Node("face", -0.45f, -0.28f) { face }.Sized(1.3f));
        for (int i = 0; i < colours.Length; i++)
        {
            var target = new DropTarget { HoldsOne = true, TakesHeldAfter = 0.2f, Reach = 0.5f, TakesAnyPart = true, Spot = new(0, Seat) };
            var glow = new Node("glow", 0, -0.06f) { new Sprite(Picture.Of(new(1.1f, 0.8f), p => p.Frame(Rect.Around(Vector2.Zero, new(0.96f, 0.66f)), 0.09f, Paint.Yellow, 0.24f))) };
            glow.Alpha = 0;
            slots.Add((target, glow));
            seats.Add(new Node($"slot {i}", -1.88f + 1.24f * i, 0.86f) { glow, target, new Box(0.9f, 0.9f) });
        }
        Node.Add(body);
        Node.Add(hand);
        face.Watches = () => Lab.Watched;
    }

    public override async Flow Play()
    {
        // Shuffles a copy, because the static array is shared by all instances.
        var order = colours.ToArray();
        Dice.Shuffle(order);
        foreach (var (name, color) in order) await Offer(name, color);
        await Work([.. order.Select(o => o.Color)]);
    }

    async Flow Offer(string name, Color color)
    {
        var potion = new Potion(0.68f, 2, color) { Level = 0.7f };
        var tool = new Tool { ShowsWay = true, HeldSize = 1.15f, isFloating = true, Sound = new() { Appear = "lab_3_examiner_appear", Select = "lab_3_examiner_select", Put = "lab_3_examiner_put", Guide = "lab_3_examiner_guide", Held = "lab_3_examiner_wave" } };
        var tube = new Node(name, offer.X, offer.Y) { tool, new Capsule(new(0, -0.6f), new(0, 0.6f), 0.5f), new SortGroup { Order = 2 } }.Sized(TubeSize);
        tube.Add(new Node("back") { new Sprite("dinosaur/lab/experiments/tube#back") });
        tube.Add(new Node("potion", 0, -0.1f) { potion });
        tube.Add(new Node("front") { new Sprite("dinosaur/lab/experiments/tube#front") });
        hand.Add(tube);
        tool.Taken += () => { Lab.Watch(tube); Light(true); face.Feel("wide", "oh"); };
        tool.Dropped += () => { Lab.Watch(null); Light(false); face.Feel("open", "smile"); };
        await tool.Come(from: new(4, 0));
        var place = await tool.UntilLanded();
        Light(false);
        Sounds.Play("lab_3_examiner_stick");
        // In the hand the tube is lifted above the rest with order 2; in the slot it has to drop
        // back, or it would cover the machine's front.
        tube.Get<SortGroup>()!.Order = 0;
        tube.MoveInto(place.Node);
        Effects.Play(Splotch.Of(color, 0.5f, 10), place.Node.WorldPosition);
        face.Feel("happy", "chew", 0.9f);
        Lab.Nod();
        drunk.Add(potion);
        await tube.MoveBy(new Vector2(0, -0.3f), 0.3f).Ease(OutBack);
        body.Squash(0.06f);
        await Seconds(0.3f);
    }

    /// <summary>All free slots show themselves.</summary>
    void Light(bool on)
    {
        foreach (var (target, glow) in slots)
        {
            // The glow swings between two strengths, so the running tween has to go before a new
            // one starts, or both would pull at the same alpha.
            glow.KillTweens();
            if (on && target.Held is null) glow.Animate().FadeTo(1, 0.2f).FadeTo(0.4f, 0.5f).Swings();
            else glow.FadeTo(0, 0.15f);
        }
    }

    /// <summary>It gurgles, trembles from its feet to its spout, and out comes one colour after the other.</summary>
    async Flow Work(Color[] order)
    {
        face.Feel("closed", "chew");
        Sounds.Loop("lab_3_examiner_manufacture", true);
        using (body.Animate().TurnTo(1.6f, 0.05f).TurnTo(-1.6f, 0.05f).Loop())
        {
            await Seconds(0.8f);
            foreach (var (i, color) in order.Index())
            {
                // Only the target level changes at once; Potion eases its drawn level towards it,
                // so the tube is seen to drain while the flask fills.
                drunk[i].Level = 0;
                Effects.Play(Splotch.Of(color, 0.4f, 10), Flask.Mouth);
                await Pour(color);
            }
        }
        Sounds.Loop("lab_3_examiner_manufacture", false);
        // The shaking loop stops at any angle up to 1.6 degrees either way, so the body is set
        // upright once the using block has ended it.
        body.TurnTo(0, 0.1f);
        face.Feel("happy", "laugh");
    }
}
