namespace Lumipa.Farm;

/// <summary>A hen. She drinks, pecks, bathes in sand and, when she is dirty, sits down until somebody sweeps her.</summary>
public sealed class Hen : FarmAnimal
{
    const string Art = ChickenScene.Art;
    const float Size = 1.9f;
    static readonly Vector2 atBeak = new(1.05f, 0.05f), overBeak = new(0.75f, 1.5f), overBack = new(-0.2f, 2.4f);
    static readonly Color sand = Color.FromHex("#F6D394");
    static readonly string[] dirt = ["none", "dirt_1", "dirt_2", "dirt"];
    Puppet? puppet;
    Node? thing;
    int dirty;

    protected override Puppet Puppet => puppet ??= new("cast/farm/chicken") { Skin = ChickenScene.Skins[AnimalKind.Variant(Slot)], Height = Size };

    protected override void OnCreate()
    {
        base.OnCreate();
        Puppet.On("sip", () => { Sounds.Play("hen_sip"); Spray(Effects.Splash(size: 0.7f) with { Duration = 0.1f, Rate = 60 }, atBeak + new Vector2(0, 0.4f)); });
        Puppet.On("gulp", () => Sounds.Play("hen_gulp"));
        Puppet.On("peck", () => { Sounds.Play("hen_peck"); thing?.ScaleTo(thing.Scale * 0.88f, 0.06f); Spray(Grains(2), atBeak + new Vector2(-0.1f, 0.15f)); });
        Puppet.On("toss", () => Run(Toss()));
        Puppet.On("sand", () => { Sounds.Play("hen_sand"); Spray(Sand(9), new(0.9f, 0.3f)); Spray(Sand(9), new(-0.9f, 0.3f)); });
        Puppet.On("shake", () => { Sounds.Play("hen_shake"); Spray(Sand(34), new(0, 0.8f)); Lose(3); });
        Puppet.On("sneeze", () => { Sounds.Play("hen_sneeze"); Lose(2); });
        Puppet.On("sweep", () => { Sounds.Play("hen_sweep"); Spray(Effects.Dust(Paint.Brown, 0.9f), new(0, 0.8f)); Dirty(Math.Max(1, dirty - 1)); });
        Puppet.On("fresh", () => { Dirty(0); Sounds.Play("hen_joy"); Spray(Effects.Sparkle(size: 0.8f), new(0, 1)); });
    }

    // ---- what flies about

    void Lose(int feathers) => Spray(Feathers(feathers), new(0, 1));

    static Emitter Feathers(int count) => new()
    {
        Pictures = [Art + "feather"], Burst = count, Life = (1.1f, 1.9f), Spread = new(0.9f, 0.5f), Angle = (20, 160), Speed = (1, 2.4f), Pull = new(0, -1.6f), Drag = 1.6f, Size = (0.35f, 0.6f), Spin = (-150, 150), Growth = (0.6f, 1, 0.9f),
    };
    static Emitter Grains(int count) => new()
    {
        Pictures = [Art + "grain"], Burst = count, Life = (0.3f, 0.5f), Angle = (40, 140), Speed = (1.5f, 3), Pull = new(0, -10),
        Size = (0.35f, 0.55f), Spin = (-200, 200), Growth = (1, 1, 0.8f),
    };
    static Emitter Sand(int count) => Scatter(sand, count);

    protected override void OnTaken() => Lose(3);

    /// <summary>The lid flies off her egg; she shakes her feathers in the lower half and leaps out of it.</summary>
    protected override async Flow Hatch()
    {
        var below = new Node("shell", 0, -0.05f) { new Sprite(Art + "shell_bottom") };
        var lid = new Node("lid", 0, 1.2f) { new Sprite(Art + "shell_top") };
        Node.Add(below);
        Node.Add(lid);
        lid.TurnBy(-400, 1).Ease(Linear);
        lid.FadeTo(0, 1).Ease(InQuad);
        lid.JumpTo(new(-1.9f, 0.2f), 1.8f, 1).OnDone(lid.Destroy);
        below.Animate().Wait(1.6f).ScaleTo(0, 0.3f).Ease(InBack).OnDone(below.Destroy);         // also if she is lifted out of it
        Lose(7);
        await Puppet.Play("land");
        await Puppet.Play("01_care/joy");
    }

    // ---- dirt

    void Dirty(int much)
    {
        dirty = much;
        Puppet.Slot("dirt").Look = dirt[much];
        Puppet.Slot("flies").Look = much > 1 ? "flies" : "none";
    }

    protected override async Flow BePinned()
    {
        Dirty(3);
        Sounds.Play("chicken_1_dirty_chicken");
        await Puppet.Play("01_care/down");
        Puppet.Play("01_care/whisk", loop: true);
        await Until(() => false);
    }

    // ---- care

    protected override Flow Care(int work, Vector2 from) => work switch { 0 => Drink(from), 1 => Eat(from), 2 => Bathe(from), _ => BeSwept(from) };

    async Flow Drink(Vector2 from)
    {
        Sounds.Play("chicken_1_chicken_drink");
        thing = Take(new Vessel(Art + "bowl"), from);
        thing.ScaleTo(0.62f, 0.35f);
        // Between the bowl's back and its wall there is room for a beak.
        thing.JumpTo(atBeak + new Vector2(0.05f, 0.42f), 0.5f, 0.35f).OnDone(() => thing.Index = 0);
        await Puppet.Play("01_care/drink");
        Vanish(thing);
    }

    async Flow Eat(Vector2 from)
    {
        Sounds.Play("chicken_1_chicken_feed");
        thing = new Node("grains", atBeak.X, atBeak.Y) { new Sprite(Art + "grains") };
        Body.Add(thing);
        thing.PopIn(0.75f, 0.5f);
        Run(Pour("feed", from, overBeak + new Vector2(0.6f, 0), 125, Grains(0) with { Rate = 40, Angle = (250, 280), Speed = (0.5f, 1.5f), Life = (0.3f, 0.4f) }));
        await Puppet.Play("01_care/eat");
        Vanish(thing);
    }

    /// <summary>The tool flies over its goal, tips over and is empty.</summary>
    async Flow Pour(string tool, Vector2 from, Vector2 to, float degrees, Emitter what)
    {
        var full = Take(new Sprite(Art + tool), from);
        full.TurnTo(degrees, 0.25f);
        await full.MoveTo(to, 0.2f);
        Spray(what with { Duration = 0.5f }, to + new Vector2(-0.35f, -0.1f));
        await full.Animate().Shake(0.08f, 0.45f);
        Vanish(full);
    }

    /// <summary>The last grain goes up and comes down into the beak.</summary>
    async Flow Toss()
    {
        if (thing is null) return;
        thing.Active = false;
        var last = new Node("grain", atBeak.X - 0.2f, 0.4f) { new Sprite(Art + "grain") };
        Body.Add(last);
        last.TurnBy(700, 0.78f).Ease(Linear);
        var chick = ((ChickenScene)Yard).Chick;
        if (chick.IsHungry)
        {
            last.JumpTo(new(0.75f, 1.75f), 1.3f, 0.78f);
            chick.Run(chick.Snatch(Body.ToWorld(new(0.4f, 2.9f)), Puppet.Bone("hat")));
            await Seconds(0.45f);
            last.Destroy();
            Puppet.Mood("wide", "oh");
            await Seconds(1.3f);
            Puppet.Mood();
            return;
        }
        await last.JumpTo(new(0.75f, 1.75f), 1.3f, 0.78f);
        last.Destroy();
        Sounds.Play("hen_snap");
        Spray(Effects.Sparkle(Paint.Yellow, 0.5f), new(0.75f, 1.7f));
    }

    async Flow Bathe(Vector2 from)
    {
        Sounds.Play("chicken_1_chicken_sand");
        var heap = new Node("sand") { new Vessel(Art + "heap_back", Art + "heap_front") };
        Body.Add(heap);
        heap.Index = 0;
        heap.PopIn(0.85f, 0.5f);
        Run(Pour("sand", from, overBack, 140, Sand(0) with { Rate = 60, Angle = (255, 285), Life = (0.4f, 0.6f) }));
        await Puppet.Play("01_care/shower");
        Vanish(heap);
    }

    async Flow BeSwept(Vector2 from)
    {
        Sounds.Play("chicken_1_chicken_clean");
        var broom = Take(new Sprite(Art + "broom"), from);
        broom.TurnTo(20, 0.2f);
        await Any(Puppet.Play("01_care/clean"), Sweep(broom));
        Vanish(broom);
        await Until(() => Puppet.Clip != "clean");
    }

    static async Flow Sweep(Node broom)
    {
        await broom.MoveTo(-0.8f, 1, 0.25f);
        for (int i = 0; i < 4; i++)
        {
            float side = i % 2 == 0 ? 1 : -1;
            broom.TurnTo(30 * side, 0.4f).Ease(InOutQuad);
            await broom.JumpTo(new(0.8f * side, 1), -0.35f, 0.4f);
        }
    }
}
