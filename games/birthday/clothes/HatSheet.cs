namespace Lumipa.Birthday;

/// <summary>The paper for the hat, from the sheet on the table to the cone: it stays the same one. The point of the hat lies on the node.</summary>
public sealed class HatSheet : Component
{
    const string Art = "birthday/clothes/sheet";

    /// <summary>The length of its edges, half of the angle between them, and how flat it is seen on the table.</summary>
    const float Edge = 2.98f, Half = 1.327f, Flat = 0.88f;

    /// <summary>Rolled up, half of the cone's angle, and how far it is seen from above.</summary>
    const float Pointed = 0.435f, FromAbove = 0.15f, Tilted = 1.0759f;
    const float AtPoint = 0.8f, Seam = 0.012f;

    /// <summary>Around the hat, from its right corner along the round edge, over the point and back.</summary>
    public static readonly Vector2[] Outline = [.. Enumerable.Range(0, 41).Select(i => On(Edge, Half * (1 - i / 20f))), Vector2.Zero, On(Edge, Half)];

    /// <summary>Small pieces of the hat, tiny ones at its point, where it bends most; those that will be behind come first.</summary>
    static readonly Rect[] cells = [.. Split(new(-3.2f, -3, 6.4f, 3.2f), 32, 16).SelectMany(cell => Polar(cell.Center).Far < AtPoint ? Split(cell, 4, 4) : [cell]).Where(IsPaper).OrderByDescending(cell => MathF.Abs(Polar(cell.Center).Angle))];
    static readonly Rect area = new(-3.4f, -3.4f, 6.8f, 4);

    readonly Sprite whole = new(Art + "#whole"), rest = new(Art + "#rest");
    readonly Node flat = new("flat"), off = new("rest"), piece = new("piece");
    Picture paper = Art + "#piece", inside = Art + "#piece";

    /// <summary>From 0, flat on the table, to 1, a cone.</summary>
    public float Rolled { get; set; }

    /// <summary>Glue lies along its right edge.</summary>
    public Surface Glue { get; } = new(Art + "#glue", hidden: true);

    public Node Strip { get; } = new Node("strip") { new Sprite(Art + "#strip") }.Hidden();

    static Vector2 On(float far, float angle) => far * new Vector2(MathF.Sin(angle), -MathF.Cos(angle) * Flat);
    static (float Far, float Angle) Polar(Vector2 place) => (new Vector2(place.X, place.Y / Flat).Length(), MathF.Atan2(place.X, -place.Y / Flat));

    static IEnumerable<Rect> Split(Rect area, int across, int down)
    {
        var size = area.Size / new Vector2(across, down);
        return from x in Enumerable.Range(0, across) from y in Enumerable.Range(0, down) select new Rect(area.X + x * size.X, area.Y + y * size.Y, size.X, size.Y);
    }

    static bool IsPaper(Rect cell) => Polar(cell.Center) is var at && at.Far < Edge + cell.Width && MathF.Abs(at.Angle) < Half + cell.Width / MathF.Max(at.Far, cell.Width);

    protected override void OnCreate()
    {
        flat.Add(whole);
        off.Add(rest);
        piece.Add(new Drawing(area, DrawPiece));
        Node.Add(flat.Hidden(), off.Hidden(), piece.Hidden(), Strip, new Node("glue") { Glue });
    }

    /// <summary>Another paper comes sailing down from where it was let go, slides a little and lies still.</summary>
    public void Lay(int kind, Vector2 from)
    {
        string name = HatDone.Papers[kind];
        (whole.Picture, rest.Picture, paper) = (Art + "#whole:" + name, Art + "#rest:" + name, Art + "#piece:" + name);
        inside = paper.Silhouette(Paint.Cream);
        flat.Active = true;
        flat.KillTweens();
        (flat.WorldPosition, flat.Scale, flat.Turn) = (from + new Vector2(0, 1), new(0.4f), -26);
        flat.ScaleTo(1, 0.6f).Ease(OutQuad);
        flat.Animate().TurnTo(12, 0.25f).Ease(InOutSine).TurnTo(-4, 0.25f).Ease(InOutSine).TurnTo(0, 0.25f).Ease(OutQuad);
        flat.Animate().MoveTo(new(0.35f, 0.25f), 0.45f).Ease(InOutSine).MoveTo(Vector2.Zero, 0.35f).Ease(OutQuad);
    }

    /// <summary>The hat is free: what is left of the sheet sails off the table, turning over.</summary>
    public async Flow FallApart()
    {
        (flat.Active, off.Active, piece.Active) = (false, true, true);
        piece.Squash(0.04f);
        await Seconds(0.25f);
        off.TurnBy(-150, 1.1f).Ease(InQuad);
        off.ScaleTo(new Vector2(0.9f, -0.7f), 1.1f).Ease(InOutSine);
        await off.Animate().MoveBy(new(-0.6f, 0.7f), 0.3f).Ease(OutQuad).MoveBy(new(-5, -8), 0.8f).Ease(InQuad);
        off.Active = false;
    }

    /// <summary>Springs into its shape; the glue vanishes in the seam.</summary>
    public async Flow RollUp(float seconds)
    {
        Strip.Active = false;
        Glue.Node.FadeTo(0, 0.25f * seconds);
        await Node.Value(0, 1, seconds, r => Rolled = r, this).Ease(InOutQuad);
    }

    /// <summary>Where a point of the flat hat is while it is rolled: a cone that grows more and more pointed, while we look at it from the front more and more.</summary>
    Vector2 Bend(Vector2 place)
    {
        var (far, angle) = Polar(place);
        float open = MathF.PI / 2 + (Pointed - MathF.PI / 2) * Rolled, above = Tilted + (FromAbove - Tilted) * Rolled;
        var (sin, cos) = MathF.SinCos(open);
        var (aside, ahead) = MathF.SinCos(angle / sin);
        return far * new Vector2(sin * aside, -cos * MathF.Cos(above) - sin * ahead * MathF.Sin(above));
    }

    void DrawPiece(Painter painter)
    {
        var (color, sin) = (painter.Color, MathF.Sin(MathF.PI / 2 + (Pointed - MathF.PI / 2) * Rolled));
        if (Rolled == 0) painter.Piece(paper, area, Matrix3x2.Identity);
        else foreach (var cell in cells)
        {
            const float Step = 0.02f;
            var middle = cell.Center;
            float turned = Polar(middle).Angle / sin;
            var (at, right, up) = (Bend(middle), (Bend(middle + new Vector2(Step, 0)) - Bend(middle)) / Step, (Bend(middle + new Vector2(0, Step)) - Bend(middle)) / Step);
            bool isBehind = MathF.Abs(turned) > MathF.PI / 2;
            painter.Color = Color.Mix(color, Paint.Plum, 0.3f * (1 - MathF.Cos(turned - 0.35f * Rolled)) / 2);
            painter.Piece(isBehind ? inside : paper, cell.Grow(Seam), Matrix3x2.CreateTranslation(-middle) * new Matrix3x2(right.X, right.Y, up.X, up.Y, at.X, at.Y));
        }
        painter.Color = color;
    }
}
