/*
 * Throws sweets into the view, lets them bounce and lie, then sends them to Goal. Burst and Rain
 * only fill the list; OnAnimate moves each sweet with Fall until its Gone is above zero, then with
 * Fly until it arrives, is removed and raises Came. Collect waits for toCome to reach 0, hands out
 * departure times and ends when the list is empty. Start Rain before it, as sweets added after the
 * times are set lie there until touched.
 */
namespace Lumipa.Runner;

/// <summary>Sweets that burst out of something and rain over the whole view. They hop, lie about, and at last fly to where they are counted; one that a finger touches is off at once.</summary>
public sealed class JellyRain : Renderer
{
    struct Sweet
    {
        public Vector2 Place, Speed, From;
        /// <summary>
        /// Gone is 0 until take-off, then counts the seconds of flight. Wait is -1 until Collect
        /// sets it, then runs down to take-off.
        /// </summary>
        public float Turn, Spin, Size, Squash, Gone, Wait;
        public int Look;
    }

    const float Gravity = 13, Floor = 0.35f, Bounces = 0.52f, Flies = 0.55f, Finger = 0.75f;
    static readonly Picture[] looks = [.. "red orange yellow green blue violet nuva diro bimo wumwum big".Split(' ').Select(skin => new Picture("runner/common/jelly:" + skin))];

    readonly List<Sweet> all = [];

    /// <summary>Where they are wanted.</summary>
    public required Func<Vector2> Goal { get; init; }

    /// <summary>One has arrived.</summary>
    public event Action? Came;
    public override Rect Area => Camera.Area;

    /// <summary>So many fly out to all sides, most of them upwards.</summary>
    public void Burst(Vector2 from, int count)
    {
        for (int i = 0; i < count; i++)
        {
            float angle = Dice.Between(20f, 178f) * MathF.PI / 180, speed = Dice.Between(4f, 12.5f);
            // The burst leans to the left: the sideways factor runs from about -1.5 to 0.73.
            all.Add(Make(from + Dice.Inside(0.7f), new Vector2(MathF.Cos(angle) * 1.15f - 0.35f, MathF.Sin(angle)) * speed));
        }
    }

    /// <summary>And they rain from the sky.</summary>
    public async Flow Rain(int count, float seconds)
    {
        float owed = 0;
        for (toCome = count; toCome > 0;)
        {
            await NextFrame;
            // owed carries the fractions over: 30 sweets in 2 seconds at 60 frames a second add
            // 0.25 a frame, so one drops about every fourth frame.
            for (owed += count / seconds * Clock.Step; owed >= 1 && toCome > 0; owed--, toCome--)
                all.Add(Make(new(Dice.Between(Camera.Area.X, Camera.Area.Right), Camera.Area.Top + 0.6f), new(Dice.Between(-0.6f, 0.6f), Dice.Between(-3f, 0f))));
        }
    }
    int toCome;

    static Sweet Make(Vector2 place, Vector2 speed)
    {
        // Folding 16 outcomes onto 11 looks makes five of them twice as likely.
        int look = Dice.Roll(looks.Length + 5) % looks.Length;
        return new() { Place = place, Speed = speed, Turn = Dice.Between(-40f, 40f), Spin = Dice.Between(-320f, 320f), Size = look < 6 ? Dice.Between(0.95f, 1.3f) : Dice.Between(0.75f, 0.95f), Look = look, Wait = -1 };
    }

    /// <summary>When the rain is over, all fly to their goal, one after the other; over when the last has arrived.</summary>
    public async Flow Collect(float seconds)
    {
        await Until(() => toCome == 0);
        var order = Enumerable.Range(0, all.Count).OrderBy(i => all[i].Place.X).ToArray();
        foreach (var (n, i) in order.Index())
        {
            var sweet = all[i];
            // Ten sweets over 2 seconds leave at 0, 0.2 and so on up to 1.8, from left to right.
            // Those already flying keep their course.
            if (sweet.Gone == 0) sweet.Wait = seconds * n / all.Count;
            all[i] = sweet;
        }
        await Until(() => all.Count == 0);
    }

    protected override void OnAnimate()
    {
        float floor = Camera.Area.Y + Floor;
        // Backwards, so that removing one does not make the loop skip another.
        for (int i = all.Count - 1; i >= 0; i--)
        {
            var s = all[i];
            if (s.Gone > 0) { if (!Fly(ref s)) { all.RemoveAt(i); Came?.Invoke(); continue; } }
            else Fall(ref s, floor);
            all[i] = s;
        }
    }

    void Fall(ref Sweet s, float floor)
    {
        s.Speed.Y -= Gravity * Clock.Step;
        s.Place += s.Speed * Clock.Step;
        s.Turn += s.Spin * Clock.Step;
        s.Squash *= 0.84f;
        if (s.Place.Y < floor && s.Speed.Y < 0)
        {
            // Landing at 5 sends it up again at 2.6; the next landing gives about 1.35, and the
            // one after is below 1.4, so it lies still and turns upright.
            float hard = -s.Speed.Y;
            s.Place.Y = floor;
            s.Squash = Math.Min(0.42f, hard * 0.05f);
            (s.Speed, s.Spin) = hard > 1.4f ? (new Vector2(s.Speed.X * 0.7f, hard * Bounces), s.Spin * 0.5f) : (Vector2.Zero, 0f);
            if (s.Spin == 0) s.Turn *= 0.7f;
        }
        // The speed is pointed inwards rather than flipped, so a sweet still beyond the edge
        // cannot jitter there. This takes the view to be centred on x = 0.
        if (MathF.Abs(s.Place.X) > Camera.Area.Width / 2 - 0.2f) s.Speed.X = -MathF.CopySign(MathF.Abs(s.Speed.X), s.Place.X);
        if (s.Wait > 0) s.Wait -= Clock.Step;
        if (s.Wait is > -1 and <= 0 || Pointer.IsDown && Vector2.Distance(Pointer.Position, s.Place) < Finger) (s.Gone, s.From) = (Clock.Step, s.Place);
    }

    bool Fly(ref Sweet s)
    {
        s.Gone += Clock.Step;
        float t = Math.Min(1, s.Gone / Flies);
        // Goal is asked again each frame, so a moving target is still met. The sine adds a hop of
        // 1.1 halfway and nothing at the end.
        s.Place = Vector2.Lerp(s.From, Goal(), InQuad(t)) + new Vector2(0, 1.1f * MathF.Sin(t * MathF.PI));
        s.Squash = -0.2f * MathF.Sin(t * MathF.PI);
        s.Turn += 500 * Clock.Step;
        return t < 1;
    }

    protected override void Draw(Painter painter)
    {
        foreach (var s in all) painter.Picture(looks[s.Look], s.Place - new Vector2(0, s.Squash * 0.2f), s.Size * (s.Gone > 0 ? 1 - 0.45f * s.Gone / Flies : 1 + 0.3f * s.Squash), s.Turn);
    }

    protected override void Prepare(Rasters rasters)
    {
        foreach (var look in looks) rasters.Need(look, 1.3f);
    }
}
