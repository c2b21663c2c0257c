namespace Lumipa.Farm;

/// <summary>A cow. She is brushed, eats hay and drinks; a fly keeps her where she is until somebody swats it.</summary>
public sealed class Cow : GrazingAnimal
{
    internal const int Fly = 1;
    const string Art = CowScene.Art;
    const float Tall = 2.1f;
    static readonly Vector2 overBack = new(-0.75f, 1.45f), atFly = new(0.6f, 2.25f);
    static readonly Color straw = Color.FromHex("#F3CF74");
    Puppet? puppet;
    CheekyFly? fly;

    protected override Puppet Puppet => puppet ??= new("cast/farm/cow") { Skin = CowScene.Skins[AnimalKind.Variant(Slot)], Height = Tall };

    protected override Vector2 Mouth => new(1.15f, 0.1f);
    protected override Color Food => straw;

    /// <summary>She leaps out of a heap of hay.</summary>
    protected override async Flow Hatch()
    {
        Sounds.Play("moo");
        Spray(Straws(26), new(0, 0.6f));
        await Puppet.Play("01_care/joy");
    }

    internal static Emitter Straws(int count) => Scatter(straw, count);

    protected override async Flow BePinned()
    {
        Body.Add(new Node("fly", atFly.X, atFly.Y) { (fly = new()) });
        Puppet.Play("01_care/prick", loop: true);
        await Until(() => false);
    }

    protected override Flow Care(int work, Vector2 from) => work switch { 0 => BeBrushed(from), Fly => Swat(from), 2 => Eat(Art + "hay", from), _ => Drink(Art + "trough", from) };

    async Flow BeBrushed(Vector2 from)
    {
        var brush = Take(new Sprite(Art + "brush"), from);
        Puppet.Play("01_care/brush", loop: true);
        await brush.MoveTo(overBack, 0.25f);
        for (int i = 0; i < 4; i++)
        {
            Sounds.Play("cow_1_cow_brush");
            Spray(Effects.Dust(size: 0.6f), brush.Position);
            brush.TurnTo(i % 2 == 0 ? -8 : 8, 0.3f);
            await brush.JumpTo(overBack + new Vector2(i % 2 == 0 ? 1 : 0, 0), -0.12f, 0.55f);
        }
        Spray(Effects.Sparkle(size: 0.9f), new(-0.2f, 1.2f));
        Vanish(brush);
    }

    /// <summary>The first stroke misses, and the fly laughs; the second one does not.</summary>
    async Flow Swat(Vector2 from)
    {
        var swatter = Take(new Sprite(Art + "swatter"), from);
        fly!.IsCurious = true;
        fly.Node.MoveTo(atFly, 0.25f);
        await swatter.MoveTo(atFly + new Vector2(0.9f, 0.5f), 0.25f);
        for (int i = 0; i < 2; i++)
        {
            await swatter.TurnTo(-40, 0.25f).Ease(OutQuad);
            swatter.MoveTo(atFly + new Vector2(0.25f, 0), 0.1f);
            await swatter.TurnTo(30, 0.1f).Ease(InQuad);
            if (i == 1) break;
            Sounds.Play("swatter_misses");
            Run(fly.Dodge());
            await swatter.MoveTo(atFly + new Vector2(0.9f, 0.5f), 0.3f);
        }
        Sounds.Play("cow_1_cow_fly_hit");
        Spray(Effects.Burst(Paint.Yellow, 1.1f), atFly);
        Run(fly.Tumble());
        swatter.Animate().Shake(0.06f, 0.4f).OnDone(() => Vanish(swatter));
        await Puppet.Play("01_care/shock");
    }
}
