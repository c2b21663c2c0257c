/*
 * Shows one species at one age: level runs from InEgg over 0 to Herd.TopLevel, and the stage holds
 * either the egg or a puppet. A touch starts GetOlder, which raises level and then leaves the rest
 * to Hatch or Grow. Both call Wear to put the new look on the stage. Begin leads back to the egg,
 * after a head is chosen or after one more touch at the top level.
 */
using Shell;
namespace Lumipa.Dinosaur;

/// <summary>Any of the ten from its egg to its crown, for whoever has drawn one or has a new movement.</summary>
public sealed class AgesCorner : Corner
{
    /// <summary>
    /// One below the baby's 0, so the first level++ gives 0 and means hatching.
    /// </summary>
    const int InEgg = -1;
    static readonly (string Sign, string Move)[] moves = [("strike", "hit"), ("shield", "hold"), ("trick", "spirit")];

    readonly HeadsRow heads = new();
    readonly Halo halo = new();
    readonly UserInput touch = new() { useClick = true };
    readonly Node stage = new("stage", 0, -1.7f);
    Species kind;
    Egg? egg;
    Puppet? puppet;
    int level = InEgg;

    public override string Title => "Egg, DinosaurData";
    public override string Task => "Choose a head; each touch makes it older";
    public override string Sheet => Road.Laboratory;

    protected override void Build()
    {
        Add(new Node("heads", 0, -2.35f) { heads });
        Add(new Node("halo", 0, 0) { halo });
        Add(stage);
        Add(new Node("older", 0, -0.2f) { touch, new Circle(1.5f) });
        // The rows stand at 1.4, 0.2 and -1. While the egg is there puppet is null, and these
        // buttons do nothing.
        foreach (var (i, (sign, move)) in moves.Index())
            Add(Buttons.Make("dinosaur/arena/button:" + sign, new Circle(1), () => puppet?.Play(move)).Moved(4.6f, 1.4f - 1.2f * i).Sized(0.5f));
        heads.Chosen += Begin;
        touch.onPress += _ => DoNow(GetOlder());
        Begin(kind);
    }

    void Begin(Species who)
    {
        (kind, level, puppet) = (who, InEgg, null);
        stage.Clear();
        stage.Add(new Node("egg") { (egg = new(who) { Warmth = 0.6f, Rocking = (3, 2) }) });
    }

    async Flow GetOlder()
    {
        if (level == Herd.TopLevel) { Begin(kind); return; }
        level++;
        if (level == 0) await Hatch();
        else await Grow();
    }

    async Flow Hatch()
    {
        foreach (string cracks in (string[])["one", "two", "open"])
        {
            egg!.Cracks = cracks;
            await Seconds(0.4f);
        }
        Sounds.Play("lab_7_egg_boom");
        // The burst needs the egg's Middle, so it comes before Wear clears the stage.
        Effects.Play(Splotch.Of(kind.Coat(), 1.5f, 36), egg!.Middle);
        Wear();
        Sounds.Play($"lab_7_{kind}_roar");
        await puppet!.Play("roar");
    }

    async Flow Grow()
    {
        // The level is already raised, but the younger puppet is still on the stage: it has to
        // finish this movement before Wear replaces it.
        if (level == 1) await puppet!.Play("change");
        Dusk.Flash(0.4f);
        halo.Come(size: 1.4f);
        Wear();
        Effects.Play(Effects.Sparkle(size: 3), stage.WorldPosition + new Vector2(0, 1.5f));
        // This is another puppet than above, the one Wear has just made.
        await puppet!.Play(level == 1 ? "surprise" : "upgrade");
        await halo.Leave();
    }

    /// <summary>As it is at this age.</summary>
    void Wear()
    {
        stage.Clear();
        stage.Add(new Node("who") { (puppet = new DinosaurData { dinosaur = kind, level = level }.Puppet()) });
    }

    public override void Try(Play play)
    {
        play.Tap(heads.PlaceOf(Species.ptera));
        for (int age = 0; age <= Herd.TopLevel; age++)
        {
            play.Tap(touch);
            play.Wait(3.5f);
            play.Picture($"sandbox_age_{age}");
            Check(puppet?.Skin == SpeciesTraits.SkinAt(age), $"it looks as old as {age}");
        }
        // The loop has left it at the top level, where a touch does not count on but calls Begin,
        // which sets puppet to null.
        play.Tap(touch);
        Check(puppet is null, "it begins with the egg again");
    }
}
