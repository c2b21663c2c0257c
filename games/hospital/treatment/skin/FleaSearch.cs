namespace Lumipa.Hospital;

/// <summary>Somewhere in the fur sits a flea. It is only seen through the magnifier.</summary>
public sealed class FleaSearch : SkinStep
{
    const int Places = 10;
    readonly Magnifier magnifier = new();
    readonly Mask lens = Mask.Circle(0.7f);
    readonly DabSpot found = new();
    Node flea = null!;

    protected override void OnCreate()
    {
        flea = new Node("flea") { found, new Circle(0.3f), new Sprite(Art + "flea:red").ShowIn(lens) }.Sized(0.6f).Hidden();
        Patient.Bone($"spot_{Dice.Between(0, Places)}").Add(flea);
        Node.Add(new Node("magnifier") { magnifier, new Circle(1), new Dab { Tip = new Circle(0.3f), Spots = [found] }, new Node("lens") { lens },
            new Sprite(Art + "magnifier") }.Hidden());
    }

    public override async Flow Play()
    {
        Patient.Play("nervous", loop: true);
        Meow("skin_2_cat_{0}_scream");
        flea.Active = true;
        flea.Rattle(0.05f).Loop();
        await supportHand.In(magnifier);
        await Until(() => found.IsFinished);
        magnifier.IsReady = false;
        Aids.Praise("skin_3_lens_stick", flea.WorldPosition, 1);
        Sounds.Play("narr_vet_16_01");
        await magnifier.Node.MoveToWorld(flea.WorldPosition, 0.3f);
        await Seconds(1.5f);
        await magnifier.Leave(Away);
        flea.Active = false;
    }
}
