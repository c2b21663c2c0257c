namespace Lumipa.Hospital;

/// <summary>Somewhere in the fur sits a flea. It is only seen through the magnifier.</summary>
public sealed class FleaSearch : SkinStep
{
    const int Places = 10;
    const float Near = 0.5f;
    readonly Tool magnifier = new() { StaysWhereDropped = true };
    readonly Mask lens = Mask.Circle(0.7f);
    Node flea = null!;

    public required Puppet Cat { get; init; }

    protected override void OnCreate()
    {
        flea = new Node("flea") { new Sprite(Art + "flea:red").ShowIn(lens) }.Sized(0.45f);
        Cat.Bone($"spot_{Dice.Between(0, Places)}").Add(flea);
        Node.Add(new Node("magnifier") { magnifier, new Circle(1), new Node("lens") { lens }, new Sprite(Art + "magnifier") }.Hidden());
    }

    public override async Flow Play()
    {
        flea.Rattle(0.05f).Loop();
        await Hand.In(magnifier);
        magnifier.Taken += () => Sounds.Loop("skin_3_bugs", true);
        await Until(() => magnifier.IsHeld && Vector2.Distance(magnifier.Node.WorldPosition, flea.WorldPosition) < Near);
        magnifier.IsReady = false;
        Sounds.Stop("skin_3_bugs");
        Sounds.Play("skin_3_lens_stick");
        Effects.Play(Effects.Sparkle(), flea.WorldPosition);
        await magnifier.Node.MoveToWorld(flea.WorldPosition, 0.3f);
        await Sounds.Play("narr_vet_16_01");
        await Seconds(0.5f);
        flea.Active = false;
        await magnifier.Leave(Away);
    }
}
