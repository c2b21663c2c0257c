namespace Lumipa.Runner;

/// <summary>
/// Red comes first: where something is about to come, a band blinks. The grid picks free rows and columns and shows their bands. A band belongs
/// to the flow that awaits it and goes with it.
/// </summary>
public sealed class WarningGrid : Component
{
    public const int Order = 2;

    /// <summary>Three calm swells; hard flashes of red are bad for some eyes.</summary>
    const int Swells = 3;
    const float Dimmest = 0.45f;

    /// <summary>A child may think for so long before it flies away.</summary>
    const float Thinks = 0.8f, ThinksWhenHard = 0.3f;

    readonly List<Band> shown = [];

    /// <summary>Bands that are taken only if there is no other: so a hero with one heart is left in peace.</summary>
    public Func<Band, bool> Spares { get; set; } = _ => false;

    readonly List<Band> standing = [];

    /// <summary>Something stays on this band until it is given back: nobody can be sent there, or past it.</summary>
    public void Stand(Band band, bool stays)
    {
        if (stays) standing.Add(band); else standing.Remove(band);
    }

    /// <summary>One of the rows and columns, but never the last one that is left to somebody at this place between all that stands.</summary>
    public Band PickFairly(IReadOnlyList<Side> sides, Vector2 place)
    {
        bool IsFair(Band band) => !standing.Exists(band.Meets) && !shown.Exists(band.Meets)
            && Enumerable.Range(0, Band.Most(band.From)).Select(i => new Band(band.From, i)).Any(other => other.Index != band.Index && !standing.Exists(other.Meets) && CanReach(place, band.IsRow ? new(place.X, other.Middle) : new(other.Middle, place.Y)));
        var all = sides.SelectMany(side => Enumerable.Range(0, Band.Most(side)).Select(i => new Band(side, i))).Where(IsFair).ToArray();
        return all.Length > 0 ? Dice.Pick(all) : Pick(sides[0]);
    }

    /// <summary>Nothing that stands lies between two places.</summary>
    bool CanReach(Vector2 from, Vector2 to) => !standing.Exists(b => b.IsRow ? (from.Y - b.Middle) * (to.Y - b.Middle) <= 0 : (from.X - b.Middle) * (to.X - b.Middle) <= 0);

    /// <summary>The bands that blink at this moment.</summary>
    public IReadOnlyList<Band> Shown => shown;

    /// <summary>One of the free rows or columns; if there is none, any.</summary>
    public Band Pick(Side from, int wide = 1) => Pick(wide, [from]).FirstOrDefault() ?? new(from, Dice.Roll(Band.Most(from) - wide + 1), wide);

    /// <summary>One for each of these, side by side but never over each other, and no more than fit.</summary>
    public List<Band> Pick(int wide, IEnumerable<Side> from)
    {
        var picked = new List<Band>();
        foreach (var side in from)
        {
            var free = Enumerable.Range(0, Band.Most(side) - wide + 1).Select(i => new Band(side, i, wide)).Where(b => !shown.Concat(picked).Any(b.Meets)).ToArray();
            if (free.Length > 0) picked.Add(Dice.Pick(free.Any(b => !Spares(b)) ? [.. free.Where(b => !Spares(b))] : free));
        }
        return picked;
    }

    /// <summary>So long a band blinks at least: there is time to think, and then to fly out of it, from wherever one is.</summary>
    static float Shortest(Band band) => (GameManager.Instance.IsHard ? ThinksWhenHard : Thinks) + FlyingPlayer.FlightTime(band.WayOut);

    /// <summary>Blinks for so long, or longer if the way out of it is long, and is over when something may come.</summary>
    public async Flow Warn(Band band, float seconds = 1)
    {
        seconds = Math.Max(seconds, Shortest(band));
        var node = new Node("warning") { new WarningLine(band) { Order = Order } };
        shown.Add(band);
        Node.Add(node);
        Sounds.Play("boss_attack_guide");
        try { await node.Value(0, 1, seconds, t => node.Alpha = Dimmest + (1 - Dimmest) * MathF.Abs(MathF.Sin((t * Swells + 0.15f) * MathF.PI))).Ease(Linear); }
        finally
        {
            shown.Remove(band);
            node.FadeTo(0, 0.12f).OnDone(node.Destroy);
        }
    }

    /// <summary>Whether somebody at this place had better fly away.</summary>
    public bool IsRed(Vector2 place, float radius) => shown.Exists(band => band.Reaches(place, radius));

    /// <summary>The nearest place within an area where no band is; the place itself if there is none anywhere.</summary>
    public Vector2 Free(Vector2 from, Rect within, float radius)
    {
        var rows = Enumerable.Range(0, Band.Rows).Select(i => new Band(Side.Left, i).Middle).Append(from.Y);
        var columns = Enumerable.Range(0, Band.Columns).Select(i => new Band(Side.Up, i).Middle).Append(from.X);
        return rows.SelectMany(y => columns.Select(x => within.Clamp(new(x, y)))).Where(p => !IsRed(p, radius) && !standing.Exists(b => b.Reaches(p, radius)) && CanReach(from, p)).OrderBy(p => Vector2.DistanceSquared(p, from)).FirstOrDefault(from);
    }

    /// <summary>The band itself, with arrows that run the way things will fly.</summary>
    sealed class WarningLine(Band band) : Renderer
    {
        const float Apart = 1.3f, Runs = 4.5f, Edge = 0.08f;
        static readonly Color red = Color.FromHex("#FF2A4A");
        static readonly Picture arrow = "runner/boss/arrow";

        public override Rect Area => band.Area;

        protected override void Draw(Painter painter)
        {
            var area = band.Area;
            painter.Box(area, red.Fade(0.58f));
            foreach (bool isFar in (ReadOnlySpan<bool>)[false, true])
                painter.Box(band.IsRow ? area with { Y = isFar ? area.Top - Edge : area.Y, Height = Edge } : area with { X = isFar ? area.Right - Edge : area.X, Width = Edge }, Color.White.Fade(0.9f));
            float length = band.IsRow ? area.Width : area.Height, turn = band.Way.Angle();
            for (float far = Clock.Time * Runs % Apart; far < length; far += Apart) painter.Picture(arrow, band.Inside(far), band.Wide, turn);
        }

        protected override void Prepare(Rasters rasters) => rasters.Need(arrow, band.Wide);
    }
}
