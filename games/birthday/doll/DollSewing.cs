namespace Lumipa.Birthday;

/// <summary>The doll is sewn shut: the child brings the needle from one side of the opening to the other, the needle does the rest, and the ribbon hangs after it.</summary>
public sealed class DollSewing(DollDone doll, Node stand) : Step
{
    const int Points = 8;
    const float Top = 544, Bottom = 684, Aside = 62, Thick = 0.085f, Drawn = 0.08f, Eye = 1.3f, Back = 0.2f, Through = 0.5f, Pull = 0.67f, Ring = 0.16f;
    static readonly Color thread = Color.FromHex("#FF6F8A"), dark = Color.FromHex("#E5516F");
    static readonly Vector2 away = new(7, 1);

    readonly Node[] points = [.. Enumerable.Range(0, Points).Select(i => Point(i))];
    readonly Node seam = new("seam"), looks = new("needle") { new Sprite("birthday/doll/needle") };
    readonly List<(Line Line, int From, float Side)> stitches = [];
    readonly Line tail = new(Thick, thread);
    readonly Tool needle = new() { Sound = ToolSounds.Of("doll_3_needle"), ShowsWay = true, StaysWhereDropped = true, HeldSize = 1.08f };
    SpotTool sewing = null!;
    float tight = 1;
    int sewn;

    /// <summary>The needle went through the cloth.</summary>
    public event Action<int>? Pierced;

    /// <summary>Even points lie on the left, odd ones on the right.</summary>
    static Node Point(int i)
    {
        var place = DollDone.At(300 + (i % 2 == 0 ? -Aside : Aside), Top + (Bottom - Top) * i / (Points - 1));
        return new("point", place.X, place.Y);
    }

    protected override void OnCreate()
    {
        sewing = new() { Spots = points[1..], Do = Sew, IsInOrder = true, Reach = 0.7f };
        Add(new Node("thread") { new SortGroup { Order = Shelf.Scene + 9 }, tail });
        Add(new Node("needle") { new SortGroup { Order = Shelf.Held }, needle, sewing, looks, new Capsule(new(-1.5f, 0), new(1.5f, 0), 0.5f) }.Hidden());          // whichever way it points
    }

    public override async Flow Play()
    {
        foreach (var point in points)
        {
            seam.Add(point);
            point.Add(new Sprite("cast/things/fx/ring") { Color = thread });
            point.Scale = new(Ring);
        }
        stand.Add(seam);
        needle.Node.WorldPosition = points[0].WorldPosition + new Vector2(0.1f, 0);
        looks.Scale.X = -1;             // it points to the other side
        await needle.Come(away);
        Beckon(1);
        await sewing.UntilFinished();
        await PullTight();
    }

    /// <summary>The needle dips into the cloth, comes out behind the point and turns round; a stitch is left.</summary>
    async Flow Sew(int spot)
    {
        int point = spot + 1, way = point % 2 == 0 ? -1 : 1;
        Sounds.Play("doll_3_needle_particle_01");
        await needle.Node.MoveBy(new(-0.25f * way, 0.05f), Back).Ease(OutQuad);
        sewn = point;
        points[point].ScaleTo(Ring, 0.2f);
        AddStitch(point - 1);
        Sounds.Play("doll_3_needle_particle_02");
        needle.Node.MoveToWorld(points[point].WorldPosition + new Vector2(0.75f * way, -0.1f), Through).Ease(InOutQuad);
        stand.Wobble(0.008f, 0.01f);
        Effects.Play(Effects.Sparkle(size: 0.7f), points[point].WorldPosition);
        Pierced?.Invoke(point);
        Draw(point);
        await Seconds(Through);
        if (point == Points - 1) return;
        Beckon(point + 1);
        await looks.Animate().ScaleX(way, 0.2f);
    }

    /// <summary>Here it goes on.</summary>
    void Beckon(int point)
    {
        points[point].Scale = new(1.5f * Ring);
        points[point].Breathe(2.4f * Ring, 0.45f);
    }

    /// <summary>Each stitch draws the cloth a little closer together.</summary>
    void Draw(int point)
    {
        float before = Drawn * (point - 1), now = Drawn * point;
        Node.Value(before, now, Through, t => doll.Fill(6 + t), doll).Ease(OutQuad);
        foreach (var (i, hole) in points.Index()) hole.MoveX(Point(i).Position.X * (1 - 0.7f * now), Through);
    }

    /// <summary>A cross: it hangs, and is straight after half a second.</summary>
    void AddStitch(int from)
    {
        foreach (int side in new[] { -1, 1 })
        {
            var line = new Line(Thick, side < 0 ? dark : thread);
            seam.Add(new Node("stitch") { line });
            stitches.Add((line, from, side));
        }
        tight = 0;
        Node.Value(0, 1, Through, t => tight = t, seam).Ease(OutQuad);
    }

    /// <summary>Everything is drawn together with a squeak, and nothing is left but a fine seam.</summary>
    async Flow PullTight()
    {
        var leaving = Run(needle.Leave(away));
        Sounds.Play("doll_3_needle_tie");
        await Seconds(0.3f);
        foreach (var point in points) point.MoveX(0, Pull).Ease(InBack);
        await Node.Value(6 + Drawn * (Points - 1), 7, Pull, doll.Fill, doll).Ease(InBack);
        doll.Seam = "sewn";
        doll.Fill(6);
        Sounds.Play("doll_3_particle");
        Effects.Play(Effects.Sparkle(size: 2.4f, rim: new(0, 0.8f)), seam.ToWorld(DollDone.At(300, 604)));
        stand.Squash(0.05f);
        await All(leaving, seam.FadeTo(0, 0.3f));
        stitches.Clear();
        seam.Destroy();
    }

    protected override void OnLateUpdate()
    {
        foreach (var (line, from, side) in stitches)
        {
            Vector2 a = points[from].Position, b = points[from + 1].Position, mirror = new(side, 1);
            line.Hang(a * mirror, b * mirror, from == sewn - 1 ? 0.3f * (1 - tight) : 0);
        }
        bool hasThread = needle.Node.Active && sewn < Points;
        tail.Node.Active = hasThread;
        if (!hasThread) return;
        var eye = Node.ToLocal(looks.ToWorld(new(Eye, 0)));
        var end = Node.ToLocal(points[sewn].WorldPosition);
        tail.Hang(eye, end, Math.Clamp(0.4f * Vector2.Distance(eye, end), 0.25f, 1.5f));
    }
}
