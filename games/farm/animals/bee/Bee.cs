/*
 * Plays one bee of the garden: she hatches, is plagued, is cared for, and carries honey home.
 * BePinned sets her germs or her mite going and never ends by itself; Care picks the flow for the
 * work in hand, and BeSmoked or BeFreed clears the plague away. OnUpdate sets the height of the
 * puppet and the places of the germs, so the flows move Body, Node or a tool instead. Food is
 * shared through meal and crumbs, which Taste reads when the puppet's mouth event comes. BeeScene
 * runs TakeHoney and then GoIn at the end.
 */
namespace Lumipa.Farm;

/// <summary>A bee. She hovers, licks and slurps; germs and a mite keep her where she is until somebody drives them away. At last she fetches honey from her flower.</summary>
public sealed class Bee : FarmAnimal
{
    /// <summary>
    /// Work numbers, and at the same time places in the Tools list of BeeScene.Bees: 0 is the
    /// lollipop, 1 the cup, 2 the smoker, 3 the tongs. Care switches on them, so both must change
    /// together.
    /// </summary>
    internal const int Germs = 2, Mite = 3;
    const string Art = BeeScene.Art;
    const float Tall = 1.95f, Hover = 0.3f;
    static readonly string[] germLooks = ["lime", "violet", "teal"];
    readonly List<Node> germs = [];
    readonly Node mite = new Node("mite") { new Sprite(Art + "mite") }.Sized(0.4f).Hidden();
    /// <summary>
    /// Made on first use, because the skin depends on Slot, which a field initialiser can't read.
    /// </summary>
    Puppet? puppet;
    readonly Node shadow = new Node("shadow") { new Sprite("cast/farm/bee#shadow") }.Sized(0.42f);
    /// <summary>
    /// What she is eating or drinking. It may still point to a destroyed node after a meal, which
    /// is why Taste checks for that.
    /// </summary>
    Node? meal;
    Emitter crumbs = Effects.Crumbs();

    protected override Puppet Puppet => puppet ??= BeeScene.Draw(AnimalKind.Variant(Slot), Tall);

    protected override void OnCreate()
    {
        base.OnCreate();
        Puppet.On("mouth", Taste);
        // The mite hangs on the hat bone, so its hops of 0.22 to either side are measured from
        // there and follow her head.
        Puppet.Bone("hat").Add(mite);
        Body.Add(shadow);
        shadow.Index = 0;
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        Puppet.Node.Position.Y = Hover + 0.07f * MathF.Sin(Clock.Time * 3 + Slot);
        for (int i = 0; i < germs.Count; i++)
        {
            // To and fro over her head, never before her face.
            var (up, side) = MathF.SinCos(MathF.PI / 2 + 1.5f * MathF.Sin(Clock.Time * 1.5f + i * 2));
            // The angle stays within 1.5 radians of straight up, about 4 to 176 degrees, so its
            // sine never falls below 0.07 and a germ stays above the eyes. The shift of i * 2
            // keeps the three apart.
            germs[i].Position = At("eyes") + new Vector2(0.95f * side, 0.75f * up);
        }
    }

    /// <summary>A place of hers, seen from her feet.</summary>
    Vector2 At(string bone, float x = 0, float y = 0) => Body.ToLocal(Puppet.Bone(bone).WorldPosition) + new Vector2(x, y);

    /// <summary>She flies out of the hive, and pollen with her.</summary>
    protected override async Flow Hatch()
    {
        Sounds.Play("bee_1_bee_fly");
        Body.WorldPosition = BeeScene.Hole;
        Puppet.Play("01_care/walk", loop: true);
        await Body.JumpTo(Standing, 0.9f, 1.1f);
        Spray(Pollen(16), new(0, 1));
        await Puppet.Play("01_care/joy");
    }

    /// <summary>
    /// A count above zero gives one burst, as in Hatch; TakeHoney passes 0 and sets a rate instead,
    /// for a steady trickle.
    /// </summary>
    static Emitter Pollen(int count) => new()
    {
        Pictures = [Art + "pollen"], Burst = count, Life = (0.6f, 1.1f), Spread = new(0.5f), Speed = (0.6f, 2), Drag = 1.5f, Pull = new(0, -1.5f),
        Size = (0.3f, 0.7f),
    };

    protected override void OnTaken() => shadow.FadeTo(0, 0.2f);

    /// <summary>Let go, she turns a somersault.</summary>
    protected override void Alight()
    {
        shadow.FadeTo(1, 0.2f);
        Sounds.Play("bee_1_bee_fly");
        Puppet.Play("01_care/joy");
        // The somersault is a relative turn, so an angle left over from before would stay with her
        // afterwards. The sign of the scale makes her roll the other way when she is mirrored.
        Puppet.Node.Turn = 0;
        Puppet.Node.TurnBy(MathF.Sign(Body.Scale.X) * -360, 0.7f).Ease(InOutQuad);
    }

    // ---- what plagues her

    protected override async Flow BePinned()
    {
        bool isIll = Bubble.Need == Germs;
        Sounds.Play(Voice(isIll ? "virus" : "bug"));
        Puppet.Play(isIll ? "01_care/virus" : "01_care/bug", loop: true);
        if (isIll)
        {
            foreach (string look in germLooks) Come(look);
            // Never true: the germs are moved by OnUpdate, and this only keeps the flow open until
            // it is stopped from outside.
            await Until(() => false);
        }
        mite.PopIn(0.4f, 0.4f);
        // Endless as well; the mite hops from 0.22 on one side to 0.22 on the other.
        for (int side = 1; ; side = -side)
        {
            await mite.JumpTo(new(0.22f * side, 0), 0.25f, 0.4f);
            await Seconds(0.6f);
        }
    }

    void Come(string look)
    {
        var germ = new Node("germ") { new Sprite($"{Art}germ:{look}") };
        Body.Add(germ);
        germ.PopIn(0.36f, 0.4f);
        // From now on OnUpdate places it, and BeSmoked counts it.
        germs.Add(germ);
    }

    // ---- care

    protected override Flow Care(int work, Vector2 from) => work switch { 0 => Lick(from), 1 => Drink(from), Germs => BeSmoked(from), _ => BeFreed(from) };

    async Flow Lick(Vector2 from)
    {
        Sounds.Play(Voice("candy"));
        (meal, crumbs) = (Take(new Sprite(Art + "lollipop"), from), Effects.Crumbs(Paint.Pink, 0.8f) with { Burst = 3, Rate = 0 });
        meal.ScaleTo(0.46f, 0.35f);
        await meal.JumpTo(At("mouth", 0.26f, -0.42f), 0.5f, 0.35f);
        await Puppet.Play("01_care/eat");
        var guard = ((BeeScene)Yard).Guard;
        // Reading IsGreedy throws the dice, so it is read once for each lollipop.
        if (guard.IsGreedy)
        {
            var stolen = meal;
            // The guard owns the lollipop now and destroys it at home. Without a meal, Taste does
            // nothing if another mouth event comes.
            meal = null;
            Puppet.Play("surprise");
            await guard.Snatch(stolen);
        }
        else Vanish(meal);
    }

    async Flow Drink(Vector2 from)
    {
        Sounds.Play(Voice("drink"));
        (meal, crumbs) = (Take(new Sprite(Art + "cup"), from), Effects.Splash(Paint.Yellow, 0.6f) with { Burst = 3, Rate = 0 });
        meal.ScaleTo(0.5f, 0.35f);
        await meal.JumpTo(At("mouth", -0.4f, -0.56f), 0.5f, 0.35f);
        await Puppet.Play("01_care/drink");
        Vanish(meal);
        Sounds.Play("bee_burps");
        Spray(Effects.Bubbles(Paint.Yellow, 0.6f) with { Duration = 0.3f }, At("mouth", 0.1f, 0.1f));
        await Puppet.Play("surprise");
    }

    void Taste()
    {
        // Mouth events may come when there is no food, or when it has already gone.
        if (meal is not { IsDestroyed: false } food) return;
        Sounds.Play("bee_licks");
        food.Squash(0.08f);
        Spray(crumbs, food.Position + new Vector2(0, 0.3f));
    }

    /// <summary>Each puff of the smoker drives one of the germs away.</summary>
    async Flow BeSmoked(Vector2 from)
    {
        Sounds.Play(Voice("smoke"));
        var smoker = Take(new Sprite(Art + "smoker"), from);
        await smoker.MoveTo(At("body", 1.25f, 0.35f), 0.3f);
        // Chase takes a germ off the list at once, so the loop ends after as many puffs as there
        // are germs: three take 3 * 0.6 = 1.8 seconds.
        while (germs.Count > 0)
        {
            smoker.Squash(0.14f);
            Sounds.Play("smoker_puffs");
            Spray(Effects.Puff(size: 0.8f), smoker.Position + new Vector2(-0.75f, 0.75f));
            await Seconds(0.15f);
            Chase(germs[^1]);
            await Seconds(0.45f);
        }
        Vanish(smoker);
        await Puppet.Play("01_care/healing");
    }

    void Chase(Node germ)
    {
        // Off the list first, or OnUpdate would pull it back over her head in the middle of its
        // jump.
        germs.Remove(germ);
        Sounds.Play("germ_leaves");
        germ.TurnBy(720, 0.9f).Ease(Linear);
        germ.JumpTo(germ.Position + new Vector2(-2.2f, 1.2f), 0.6f, 0.9f);
        germ.FadeTo(0, 0.9f).Ease(InQuad).OnDone(germ.Destroy);
    }

    /// <summary>The mite hops away from the first grip, and laughs; the second one has it.</summary>
    async Flow BeFreed(Vector2 from)
    {
        Sounds.Play(Voice("tong"));
        var tongs = Take(new Sprite(Art + "tongs"), from);
        tongs.TurnTo(180, 0.3f);
        // Runs twice: with side -1 the mite gets away, with side 1 the loop breaks while the tongs
        // are still closed.
        for (int side = -1; ; side = 1)
        {
            await tongs.MoveTo(Body.ToLocal(mite.WorldPosition) + new Vector2(0, 1.35f), 0.35f);
            // Not awaited, so the mite is already hopping to the other side while the tongs come
            // down on its old place.
            if (side < 0) mite.JumpTo(new(mite.Position.X > 0 ? -0.25f : 0.25f, 0), 0.35f, 0.35f);
            await tongs.MoveBy(new(0, -0.5f), 0.12f).Ease(InQuad);
            tongs.ScaleTo(new Vector2(0.5f, 0.72f), 0.08f);
            Sounds.Play("tongs_snap");
            if (side > 0) break;
            Sounds.Play("mite_laughs");
            await tongs.ScaleTo(0.72f, 0.25f);
        }
        // A second mite for the flight. The tongs are upside down, so 1.1 up in their space is
        // below them on the screen, and the half turn sets the picture upright again.
        var caught = new Node("caught", 0, 1.1f) { new Sprite(Art + "mite") }.Sized(0.55f).Turned(180);
        (mite.Active, mite.Position) = (false, default);
        tongs.Add(caught);
        caught.Shake(0.06f, 0.8f);
        await tongs.MoveBy(new(0.5f, 0.7f), 0.5f);
        Sounds.Play("mite_flies");
        tongs.TurnBy(-50, 0.2f);
        // It must leave the tongs before they vanish, and fly in the space of the yard.
        caught.MoveInto(Node.Parent!);
        caught.TurnBy(-1080, 1.2f).Ease(Linear);
        caught.JumpTo(caught.Position + new Vector2(7, 3), 1.5f, 1.2f).OnDone(caught.Destroy);
        Vanish(tongs);
        await Puppet.Play("01_care/catch");
    }

    // ---- honey

    /// <summary>Sits on her flower, drinks, and comes up with as many drops as she can carry.</summary>
    internal async Flow TakeHoney(BeeFlower flower)
    {
        shadow.FadeTo(0, 0.3f);
        Face(flower.Position);
        Puppet.Play("01_care/walk", loop: true);
        await Node.MoveAtSpeed(flower.Top + new Vector2(0, 0.5f), 4);
        // OnUpdate lifts the puppet by Hover, so Node goes that much lower to set her on the
        // flower's top.
        await Node.MoveTo(flower.Top - new Vector2(0, Hover), 0.5f);
        flower.IsVisited = true;
        Puppet.Play("01_care/sit", loop: true);
        Spray(Pollen(0) with { Rate = 9, Duration = 1.6f }, new(0, 0.5f));
        await Seconds(2);
        flower.IsVisited = false;
        Puppet.Play("01_care/happy", loop: true);
        HoneyDrop.Load(Body, Slot, Hover - 0.1f);
        await Node.MoveBy(new(0, 0.9f), 0.5f);
        Sounds.Play("bee_1_bee_fly");
    }

    /// <summary>One after another they vanish in the hive.</summary>
    internal async Flow GoIn()
    {
        // The bees start together, so the slot spaces them out: slot 0 goes at once, slot 5 after
        // 2.5 seconds.
        await Seconds(0.5f * Slot);
        Face(BeeScene.Hole);
        Puppet.Play("01_care/walk", loop: true);
        Node.ScaleTo(0.3f, 1);
        // Sideways she starts slowly and upwards quickly, which bends her way into a curve. Both
        // take one second, so waiting for the second move covers the first.
        Node.MoveX(BeeScene.Hole.X, 1).Ease(InQuad);
        await Node.MoveY(BeeScene.Hole.Y - 0.3f, 1).Ease(OutQuad);
        Sounds.Play("bee_1_bee_in");
        Effects.Play(Effects.Sparkle(Paint.Yellow, 0.7f), BeeScene.Hole);
        Yard.Cheer();
        Node.Active = false;
    }
}
