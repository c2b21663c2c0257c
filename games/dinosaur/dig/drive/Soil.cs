using SkiaSharp;
namespace Lumipa.Dinosaur;

/// <summary>
/// The ground that is dug through. For a coarse net of points it keeps how far each lies from the nearest wall, and paints the ways
/// from that, tile by tile. So every way that was dug stays open, its walls are smooth, and each frame only the tiles around the drill change.
/// </summary>
public sealed class Soil(Rect area, GroundTones tones) : Renderer
{
    /// <summary>Points of the net in a unit, and in a tile from side to side.</summary>
    const int Fine = 8, Side = 12;
    /// <summary>So far from a wall, in units, a point still knows how far it is; the light falls across so many points.</summary>
    const float Reach = 0.32f;
    /// <summary>Seen from so far away tiles overlap a little.</summary>
    const float Small = 1.5f;
    const int Solid = 0, Open = 255, Levels = 1024, Lights = 64;

    sealed class Tile { public SKImage? Image; public bool IsStale; }

    readonly int columns = (int)(area.Width * Fine) / Side * Side + Side, rows = (int)(area.Height * Fine) / Side * Side + Side;
    byte[] net = [];
    Tile?[] tiles = [];
    uint[] look = [], pixels = [];
    int detail;

    public override Rect Area => area;
    int Across => columns / Side;

    protected override void OnCreate() => (net, tiles) = (new byte[(columns + 1) * (rows + 1)], new Tile?[Across * (rows / Side)]);

    // ---- digging

    /// <summary>Opens a round hole, and tells how much of it was solid: 0 to 1.</summary>
    public float Dig(Vector2 place, float radius)
    {
        var middle = ToNet(place);
        float reach = (radius + Reach) * Fine, taken = 0;
        int left = Math.Max(1, (int)(middle.X - reach)), right = Math.Min(columns, (int)(middle.X + reach) + 1);
        for (int y = Math.Max(1, (int)(middle.Y - reach)); y <= Math.Min(rows, (int)(middle.Y + reach) + 1); y++)
            for (int x = left; x <= right; x++)
            {
                float inside = radius - Vector2.Distance(new(x, y), middle) / Fine + Crumble(x, y);
                ref byte at = ref net[y * (columns + 1) + x];
                byte now = (byte)(Open * Math.Clamp(0.5f + inside / (2 * Reach), 0, 1));
                if (now <= at) continue;
                taken += now - at;
                at = now;
                Touch(x, y);
            }
        return taken / (Open * MathF.PI * reach * reach);
    }

    /// <summary>How open the ground is at a place: from 0 for solid to 1 for a way that was dug.</summary>
    public float OpenAt(Vector2 place)
    {
        var at = ToNet(place);
        return at.X < 0 || at.Y < 0 || at.X > columns || at.Y > rows ? Solid : net[(int)at.Y * (columns + 1) + (int)at.X] / (float)Open;
    }

    /// <summary>No wall is quite smooth.</summary>
    static float Crumble(int x, int y) => ((x * 73 ^ y * 179 ^ x * y * 31) % 17 / 16f - 0.5f) * 0.09f;

    Vector2 ToNet(Vector2 place) => new Vector2(place.X - area.X, area.Top - place.Y) * Fine;

    /// <summary>The tiles around a point are to be painted anew; its light falls into the next ones.</summary>
    void Touch(int x, int y)
    {
        for (int row = Math.Max(0, (y - 1) / Side); row <= Math.Min(rows / Side - 1, (y + 1) / Side); row++)
            for (int column = Math.Max(0, (x - 1) / Side); column <= Math.Min(Across - 1, (x + 1) / Side); column++)
                (tiles[row * Across + column] ??= new()).IsStale = true;
    }

    // ---- showing

    protected override void Draw(Painter painter)
    {
        Sharpen();
        const float Wide = Side / (float)Fine;
        var seen = Camera.Area;
        float pixel = 1f / (Fine * detail), rim = Camera.Node.Scale.X > Small ? 1 : 0;
        for (int i = 0; i < tiles.Length; i++)
        {
            if (tiles[i] is not { } tile) continue;
            var place = new Rect(area.X + i % Across * Wide, area.Top - (i / Across + 1) * Wide, Wide, Wide);
            if (!place.Overlaps(seen)) continue;
            if (tile.IsStale) Paint(tile, i % Across * Side, i / Across * Side);
            painter.Piece(tile.Image!, new(1 - rim, 1 - rim, tile.Image!.Width - 1 + rim, tile.Image.Height - 1 + rim), new(pixel, 0, 0, -pixel, place.X - rim * pixel, place.Top + rim * pixel));
        }
    }

    /// <summary>As many pixels as the window shows.</summary>
    void Sharpen()
    {
        var view = Game.Current.View;
        int wanted = Math.Clamp((int)MathF.Round(view.Shown.Width / view.Width / Fine), 8, 18);
        if (wanted == detail) return;
        detail = wanted;
        pixels = new uint[(Side * detail + 2) * (Side * detail + 2)];
        look = MakeLook();
        foreach (var tile in tiles) tile?.IsStale = true;
    }

    /// <summary>The colour for each distance from the wall and each light.</summary>
    uint[] MakeLook()
    {
        const float Edge = 0.5f, Lip = 0.28f;
        float soft = 0.6f / (2 * Reach * Fine * detail);
        var colors = new uint[Levels * Lights];
        for (int i = 0; i < colors.Length; i++)
        {
            float depth = i / Lights / (float)(Levels - 1), light = (i % Lights - Lights / 2) / (float)(Lights / 2);
            float open = Timing.Rise(Edge - soft, Edge + soft, depth), lip = Timing.Rise(Lip - 2 * soft, Lip + 2 * soft, depth) * (1 - open);
            var inside = Color.Mix(Color.Mix(tones.Back, tones.Lit, Math.Clamp(light * 2.2f, 0, 1)), tones.Shade, Math.Clamp(-light * 1.8f, 0, 1));
            float solid = inside.A * open, rim = lip * Math.Clamp(0.35f + light * 1.6f, 0, 1);
            colors[i] = Premultiplied(inside.R * solid + tones.Edge.R * rim, inside.G * solid + tones.Edge.G * rim, inside.B * solid + tones.Edge.B * rim, solid + rim);
        }
        return colors;
    }

    static uint Premultiplied(float r, float g, float b, float a) =>
        (uint)(r * 255 + 0.5f) | (uint)(g * 255 + 0.5f) << 8 | (uint)(b * 255 + 0.5f) << 16 | (uint)(a * 255 + 0.5f) << 24;

    /// <summary>With a pixel of its neighbours all around, so that no seam is seen.</summary>
    unsafe void Paint(Tile tile, int left, int top)
    {
        int wide = Side * detail + 2;
        for (int y = -1; y <= Side; y++)
            for (int x = -1; x <= Side; x++) PaintCell(left + x, top + y, Span(x), Span(y), 1 + y * detail, 1 + x * detail, wide);
        tile.Image?.Dispose();
        fixed (uint* first = pixels) tile.Image = SKImage.FromPixelCopy(new SKImageInfo(wide, wide, SKColorType.Rgba8888, SKAlphaType.Premul), (nint)first, wide * sizeof(uint));
        tile.IsStale = false;
    }

    (int From, int To) Span(int cell) => (cell < 0 ? detail - 1 : 0, cell == Side ? 1 : detail);

    float At(int x, int y) => net[Math.Clamp(y, 0, rows) * (columns + 1) + Math.Clamp(x, 0, columns)];

    /// <summary>The pixels between four points of the net. Light comes from the upper left: a wall is lit if there it is more open than here.</summary>
    void PaintCell(int x, int y, (int From, int To) across, (int From, int To) down, int row, int column, int wide)
    {
        float a = At(x, y), b = At(x + 1, y), c = At(x, y + 1), d = At(x + 1, y + 1), e = At(x - 1, y - 1), f = At(x, y - 1), g = At(x - 1, y);
        float step = 1f / detail;
        for (int j = down.From; j < down.To; j++)
        {
            float low = (j + 0.5f) * step, here = a + (c - a) * low, there = b + (d - b) * low, shine = e + (g - e) * low, glow = f + (a - f) * low;
            float depth = here * ((Levels - 1f) / Open), more = (there - here) * ((Levels - 1f) / Open) * step;
            float light = (shine - here) * (Lights / 2f / Open) + Lights / 2, change = (glow - shine - there + here) * (Lights / 2f / Open) * step;
            for (int i = across.From, p = (row + j) * wide + column + i; i < across.To; i++, p++)
                pixels[p] = look[(int)(depth + more * (i + 0.5f)) * Lights + Math.Clamp((int)(light + change * (i + 0.5f)), 0, Lights - 1)];
        }
    }

    protected override void OnDestroy()
    {
        foreach (var tile in tiles) tile?.Image?.Dispose();
    }
}
