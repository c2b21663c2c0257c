/*
 * Leads from the complete skeleton to the hatched baby, one stage awaited after the other: the
 * button fills the body, BeLaid puts the egg in its place, the lever warms that egg, and Hatching
 * shows the birth. One Egg object passes through the last three. Progress is stored between the
 * warming and the birth, not at the end.
 */
namespace Lumipa.Dinosaur;

/// <summary>The skeleton becomes an egg, the egg is warmed, and the baby comes.</summary>
public sealed class EggStep(LaboratoryScene lab) : Step
{
    readonly Egg egg = new(lab.Dinosaur);
    readonly Vessel nest = new("dinosaur/lab/egg/nest");
    DrinkButton button = null!;
    WarmingLever lever = null!;

    public required BoneShadow Body { get; init; }
    public required Flask Flask { get; init; }

    protected override void OnCreate()
    {
        // The fields button and lever are assigned inside these node initialisers, so Play needs
        // OnCreate to have run.
        Add(new Node("button", 5.18f, -1.85f) { (button = new(lab) { Body = Body, Flask = Flask }), new SortGroup { Order = LaboratoryScene.Desk } }.Sized(0.86f));
        Add(new Node("lever", 5, -1.95f) { (lever = new(lab) { Egg = egg }), new SortGroup { Order = LaboratoryScene.Desk } }.Sized(0.82f));
    }

    public override async Flow Play()
    {
        await button.Play();
        Run(LaboratoryScene.SendOff(Flask));
        await BeLaid();
        await lever.Play();
        FirebaseManager.Instance.SessionStart($"{lab.Dinosaur}_Hatching");
        // Hatched is set only when Hatch returns true; otherwise it keeps its former value.
        if (Herd.Instance.Hatch(lab.Dinosaur)) Journey.Instance.Hatched = lab.Dinosaur;         // now, whatever happens next
        Journey.Instance.DugOut.Remove(lab.Dinosaur);
        // Takes just this body's bones out of Laid; whatever else is in the set stays.
        Journey.Instance.Laid.ExceptWith(Body.Bones.Select(bone => bone.Bone));
        Run(lever.Leave());
        var hatching = new Hatching(lab) { Egg = egg };
        // Order 26: before the nest at 25, still behind the brooder's head at 28.
        lab.Brooder.Stage.Add(new Node("hatching") { hatching, new SortGroup { Order = LaboratoryScene.OnStage + 1 } });
        await hatching.Play();
    }

    /// <summary>The bones whirl up and are an egg, which drops into the straw.</summary>
    async Flow BeLaid()
    {
        const float High = 1.4f;
        lab.Brooder.Effort = 1;
        await Body.Node.ScaleTo(1.08f, 0.2f);
        await Body.WhirlUp(High + 1);
        lab.Brooder.Stage.Add(new Node("nest", 0, 0.08f) { nest, new SortGroup { Order = LaboratoryScene.OnStage } });
        Sounds.Play("lab_5_egg_appear");
        var place = new Node("egg") { egg };
        // The egg has to be in the nest before its world position is read for the splash. It pops
        // up at height 1.4 and then falls to 0.05.
        nest.Hold(place, new(0, High));
        Effects.Play(Splotch.Of(lab.Dinosaur.Coat()), place.WorldPosition);
        nest.Node.PopIn(1, 0.35f);
        await place.PopIn(1, 0.35f);
        await place.MoveTo(new(0, 0.05f), 0.28f).Ease(InQuad);
        Sounds.Play("lab_5_egg_drop");
        Camera.Shake(0.06f, 0.25f);
        place.Squash(0.14f);
        lab.Brooder.Face.Feel("happy", "laugh", 2);
        lab.Brooder.Bends = 0.3f;
        lab.Crew.Diro.Play("joy");
        await lab.Crew.Nuva.Say("narr_dino_22");
    }
}
