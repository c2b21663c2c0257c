namespace Lumipa.Hospital;

/// <summary>A lizard with a fever. The large thermometer stays in view from one activity to the next and tells how it gets better.</summary>
[Scene("_hot")]
public sealed class HotScene : TreatmentScene
{
    readonly ThermoGauge thermoGauge = new();

    protected override string Music => "bgm_hot_01";
    protected override IReadOnlyList<ActivityBase> Activities => [new HotRingerActivity(thermoGauge), new HotBathActivity(thermoGauge), new DrinkWaterActivity(thermoGauge)];

    protected override void Build()
    {
        base.Build();
        Add(new Node("gauge", -5, -0.65f) { thermoGauge }.Sized(0.87f).Hidden());
    }
}

/// <summary>The fever is measured, and medicine runs through a drip.</summary>
public sealed class HotRingerActivity(ThermoGauge thermoGauge) : TreatmentActivity
{
    protected override IReadOnlyList<TreatmentStep> Steps
    {
        get
        {
            var steam = new Node("steam", 0, 1.3f) { new Particles(Effects.Steam(Paint.White.Fade(0.7f), 1.1f)) };
            return [new FeverCare(thermoGauge, steam), new RingerPopup(), new InjectionRinger(thermoGauge, steam)];
        }
    }
}

/// <summary>A bath, at first cool, then icy; and warm air after it.</summary>
public sealed class HotBathActivity(ThermoGauge thermoGauge) : TreatmentActivity
{
    public override bool CanAds => true;
    public override string Music => "bgm_hot_02";

    protected override IReadOnlyList<TreatmentStep> Steps
    {
        get
        {
            var bath = new HotBath();
            var chill = new Chill();
            return [new HotShower(thermoGauge, bath), new IceCare(thermoGauge, bath, chill), new HotDryer(thermoGauge, chill)];
        }
    }
}

/// <summary>A bowl of water, and the fever is gone.</summary>
public sealed class DrinkWaterActivity(ThermoGauge thermoGauge) : TreatmentActivity
{
    public override string Music => "bgm_hot_03";
    protected override IReadOnlyList<TreatmentStep> Steps => [new WaterCare(thermoGauge), new HealthCare(thermoGauge)];
}
