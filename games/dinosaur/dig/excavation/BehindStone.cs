namespace Lumipa.Dinosaur;

/// <summary>What a stone beside the bones has hidden: a crystal that stays and glitters, or a worm that looks who has knocked, and ducks again.</summary>
sealed class BehindStone(Site site) : Component
{
    const float Size = 0.55f, Stays = 1.6f;
    static readonly Vector2 floor = new(0, -0.42f);
    readonly Node thing = new("thing", floor.X, floor.Y);

    protected override void OnCreate() => Node.Add(thing.Hidden());
    protected override void OnStart() => Run(Dice.Chance(0.4f) ? Peep() : Glitter());

    async Flow Glitter()
    {
        string[] crystals = [.. site.Buried.Deep.Where(name => name.StartsWith("crystal", StringComparison.Ordinal))];
        Show(Site.Thing("deco#" + Dice.Pick(crystals)));
        Sounds.Play("volcano_4_crystal");
        await thing.PopIn(Size, 0.4f);
        Effects.Play(Effects.Sparkle(size: 0.7f), Node.WorldPosition);
    }

    async Flow Peep()
    {
        Show(Site.Thing("worm"));
        Sounds.Play("volcano_2_worm");
        thing.Scale = new(Size, 0);
        await thing.ScaleTo(Size, 0.35f).Ease(OutBack);
        thing.Wiggle(Dice.Chance(0.5f));
        await Seconds(Stays);
        await thing.ScaleTo(new Vector2(Size, 0), 0.2f).Ease(InBack);
        thing.Active = false;
    }

    /// <summary>It stands on the floor of its hole.</summary>
    void Show(Picture picture)
    {
        thing.Active = true;
        thing.Add(new Node("picture", 0, -picture.Area.Y) { new Sprite(picture) { Order = -2 } });
    }
}
