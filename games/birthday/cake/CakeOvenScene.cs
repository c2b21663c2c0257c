namespace Lumipa.Birthday;

/// <summary>Three pans go into the oven, and out come three cakes that have pushed each other up.</summary>
[Scene("Birthday_CakeOven")]
public sealed class CakeOvenScene : OvenScene
{
    readonly CakePan[] pans = [.. Enumerable.Range(0, CakePan.Count).Select(i => new CakePan(i))];
    readonly PansInOven loader;

    public CakeOvenScene() : base("cake", "narr_birthday_42", canAds: true) => Oven = For(loader = new(pans), hasTwoRacks: true);

    protected override string Music => "bgm_cake";
    protected override Oven Oven { get; }

    protected override void Build()
    {
        base.Build();
        Oven.Node.Add(new Node("in the oven") { new SortGroup { Order = 1 }, loader });
        foreach (var pan in pans)
        {
            loader.Node.Add(new Node("pan") { pan }.Sized(0));         // each has its size beside the oven
            pan.Fill(1);
        }
    }
}

/// <summary>The pans, each on its place in the oven.</summary>
public sealed class PansInOven(CakePan[] pans) : OvenTins(pans, "cake_5_sieve")
{
    const float Between = 0.35f;

    protected override ToolSounds Sound => base.Sound with { Guide = "cake_5_sieve_object_guide" };

    public override void Roast() { foreach (var (i, pan) in pans.Index()) After(i * Between, () => pan.Run(pan.Rise())); }
}
