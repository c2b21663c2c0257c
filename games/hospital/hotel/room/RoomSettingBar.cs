namespace Lumipa.Hospital;

/// <summary>diro greets the child, and three pieces of furniture want to be put up, each where its outline glimmers.</summary>
/// <param name="line">What he says.</param>
/// <param name="sounds">diro comes and goes with these keys; with the last one the guest is glad of each piece.</param>
public sealed class RoomSettingBar(string line, (string Appears, string Disappears, string Voice) sounds) : TreatmentStep
{
    FillBar bar = null!;
    Greeting greeting = null!;

    GuestRoom Hotel => (GuestRoom)Room;

    protected override void OnCreate()
    {
        bar = new()
        {
            Goods = new() { Count = Hotel.Points.Count, Look = item => new Node("piece") { new Sprite(Hotel.Points[item].Look) }.Sized(FurniturePlace.Size) },
            IsUsedUp = true, Frame = "cast/ui/bar:violet",
            Sound = ToolSounds.Of("room_piece") with { Appear = "room_bar_appear", Disappear = "room_bar_disappear" },
            Places = () => Hotel.Points.Select((point, i) => new BarPlace(point.Node, new Box(2.6f, 2.4f)) { Wants = item => item == i }), Preview = Outline, Fill = PutUp,
        };
        greeting = new() { Friend = new("diro") { Skin = "doctor", Height = 4.6f }, IsVeiled = true, AppearSound = sounds.Appears, DisappearSound = sounds.Disappears };
        Node.Add(new Node("bar") { bar, new SortGroup { Order = Shelf.Menu } });
        Node.Add(new Node("greeting", 0, -3.6f) { greeting });
    }

    Node Outline(int item)
    {
        var line = new Node("outline") { new Sprite(Hotel.Points[item].Look.Outline(0.09f, Paint.White)) };
        line.Glimmer();
        return line;
    }

    public override async Flow Play()
    {
        await Seconds(0.3f);
        await greeting.Say(line);
        Run(Hotel.Window.Come());
        await bar.Play();
        await Hotel.Window.Leave();
    }

    async Flow PutUp(Pick pick)
    {
        pick.Thing.Destroy();
        Hotel.Points[pick.Item].PutUp();
        Hotel.Window.BeGlad(sounds.Voice);
        await Seconds(0.9f);
    }
}
