namespace Lumipa.Farm;

/// <summary>The lever at the machine: pulled all the way down it presses honey out, and on the way one lamp after another lights up.</summary>
public sealed class HoneyHandle : Component
{
    const float Up = 30, Way = 60, Speed = 80;
    static readonly string[] colours = ["green", "yellow", "orange", "red", "violet"];
    readonly Dial dial = new()
    {
        Goal = Way, TurnsBack = true, SpringsBack = Speed, Notch = Way / colours.Length, HeldSize = 1.06f, SelectSound = "bee_3_stick_select",
        HintSound = "bee_3_stick_guide", TapsToGo = 2,
    };
    readonly List<Sprite> lamps = [];

    protected override void OnCreate()
    {
        Node.Add(new Node("lever", 1.28f, 2.26f) { new Circle(0.62f) { Offset = new(1.2f, 0) }, new Sprite(HoneyScene.Art + "lever") { Order = 2 }, dial }.Turned(Up));
        for (int i = 0; i < colours.Length; i++)
        {
            var lamp = new Sprite(HoneyScene.Art + "lamp") { Order = 1 };
            lamps.Add(lamp);
            Node.Add(new Node("lamp", (i - 2) * 0.42f, 2.84f - 0.02f * (i - 2) * (i - 2)) { lamp }.Sized(0.72f));
        }
        dial.Notched += Light;
    }

    void Light(int count)
    {
        for (int i = 0; i < lamps.Count; i++) lamps[i].Picture = HoneyScene.Art + (i < count ? "lamp:" + colours[i] : "lamp");
        if (count <= 0) return;         // it swings a little too far up
        Sounds.Play($"bee_3_gauge_{count:00}");
        lamps[count - 1].Node.PunchScale(0.4f, 0.3f, 1);
    }

    /// <summary>The child pulls it down; then it goes up again by itself.</summary>
    public async Flow UntilPulled()
    {
        await dial.UntilTurned();
        Sounds.Play("bee_3_stick");
        dial.Node.Animate().Wait(1.4f).OnDone(() => dial.WindBack(Way / Speed).Ease(OutBack));
    }
}
