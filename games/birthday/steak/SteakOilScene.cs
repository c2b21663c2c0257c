namespace Lumipa.Birthday;

/// <summary>A potato becomes chips.</summary>
[Scene("Birthday_SteakOil")]
public sealed class SteakOilScene : KitchenScene
{
    readonly CuttingPopup cutting = new();
    readonly FryingStep frying;

    public SteakOilScene() : base("steak") => frying = new(Gauge);

    protected override string Music => "bgm_steak";

    protected override void Build()
    {
        base.Build();
        Add(new Node("fryer") { frying });
        Add(new Node("close-up") { new SortGroup { Order = Shelf.Held }, cutting });
    }

    protected override async Flow Play()
    {
        await Begin("narr_birthday_55", () => Vector2.Zero);
        await DoUpClose(cutting);
        using (Run(Simmer.With("steak_5_oil_boil"))) await Do(frying);
        await GoOn(canAds: true);
    }
}
