namespace Lumipa.Dinosaur;

/// <summary>The eyes of the stone giant, and of others as large: they follow whatever happens, and now and then they blink. The node is the middle between them.</summary>
public sealed class GiantEyes : Component
{
    const float Apart = 0.76f, Rolls = 0.13f, Soft = 0.15f;
    static readonly Picture pupil = new Picture("dinosaur/common/giant#pupil").Trimmed();
    readonly Node[] pupils = [new("pupil", -Apart), new("pupil", Apart)], lids = [new("lid", -Apart), new("lid", Apart)];

    public int Order { get; init; }

    /// <summary>The stage at which somebody looks on with them: his lids have his own colour.</summary>
    public string Stage { get; init; } = "stadium";

    /// <summary>Where something happens.</summary>
    public Func<Vector2> Looks { get; set; } = () => Vector2.Zero;

    /// <summary>Nothing goes on here yet.</summary>
    public bool IsAsleep { get; set; }

    protected override void OnCreate()
    {
        foreach (var eye in pupils) eye.Add(new Sprite(pupil) { Order = Order, Pivot = new(0.5f) });
        var lid = new Picture("dinosaur/common/giant#lid:" + Stage).Trimmed();
        foreach (var eye in lids) eye.Add(new Sprite(lid) { Order = Order, Pivot = new(0.5f) });
        Node.Add(pupils);
        Node.Add(lids);
    }

    protected override void OnLateUpdate()
    {
        for (int i = 0; i < pupils.Length; i++)
        {
            var eye = lids[i].Position;
            var way = Node.ToLocal(Looks()) - eye;
            pupils[i].Position += (eye + Rolls * way / MathF.Max(1, way.Length()) - pupils[i].Position) * Soft;
            lids[i].Active = IsAsleep || Clock.Time % 4.3f < 0.13f;
        }
    }
}
