namespace Lumipa.Hospital;

/// <summary>A wound that is sewn shut with four threads, one after the other.</summary>
public sealed class SewnWound : Component
{
    const int Threads = 4;
    readonly Sprite wound = new(SkinStep.Art + "wound:open");
    readonly Stitch[] threads = [.. Enumerable.Range(0, Threads).Select(i => Thread(-1.6f + i * 0.98f))];

    static Stitch Thread(float x) => new(new(x, 0.95f), new(x + 0.25f, -0.95f), SkinStep.Art + "point", Paint.Blue)
    {
        SelectSound = "skin_7_point_select", PutSound = "skin_7_point_put", PullSound = "skin_7_darn", StickSound = "skin_7_point_stick",
        Room = new Box(8.4f, 4.8f),
    };

    protected override void OnCreate()
    {
        Node.Add(new Node("wound") { wound });
        foreach (var (i, thread) in threads.Index()) Node.Add(new Node($"thread {i}") { thread }.Hidden());
    }

    public async Flow Sew()
    {
        foreach (var thread in threads)
        {
            thread.Node.Active = true;
            await Until(() => thread.IsDone);
            await Seconds(0.6f);
        }
        Sounds.Play("skin_7_close");
        wound.Picture = SkinStep.Art + "wound:closed";
        foreach (var thread in threads)
        {
            thread.Tie();
            thread.Node.FadeTo(0, 0.5f);        // the wound bears crosses and a bow now
        }
        await wound.Node.Squash();
    }
}
