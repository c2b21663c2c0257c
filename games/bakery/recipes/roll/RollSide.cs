namespace Lumipa.Bakery;

/// <summary>What is rolled up, seen from above and in front: each strip of its round side wears the piece of the stripe that lies there, in its own light.</summary>
public static class RollSide
{
    /// <summary>How much of its length is seen of what lies flat, and how high what stands up seems.</summary>
    public const float Flat = 0.82f, Upright = 0.57f;

    /// <summary>One stripe of the sheet, and after which way its pattern comes again.</summary>
    public const float Width = 1.3f, Length = 4.76f, Period = Length / 5;

    /// <summary>A roll that lies across shows a little of its left end.</summary>
    public const float Aside = 0.2f;

    const int Fewest = 6, Most = 44;
    const float Smallest = 0.3f, Largest = 0.85f, Light = 0.4f, Seam = 0.01f, Fine = 2;
    static readonly float facing = MathF.PI / 2 + MathF.Acos(Upright);
    static readonly Color shade = Color.FromHex("#94606C");

    /// <summary>How thick the roll is once so much of the sheet is in it.</summary>
    public static float RadiusAt(float rolled) => MathF.Sqrt(Smallest * Smallest + (Largest * Largest - Smallest * Smallest) * rolled / Length);

    /// <summary>What it leaves on the table; before it is drawn.</summary>
    public static void Shade(Painter painter, Vector2 at, float width, float radius) => painter.Box(new(at.X, at.Y - radius - 0.1f, width, radius), Paint.Plum.Fade(0.16f), 0.1f);

    /// <param name="at">Its left end, in the middle of its height.</param>
    /// <param name="width">As wide as it is seen.</param>
    /// <param name="bulge">How far its ends are curved, as it turns the left one to us.</param>
    public static void Draw(Painter painter, Picture stripe, Vector2 at, float width, float radius, float rolled, float bulge)
    {
        var tint = painter.Color;
        int strips = Math.Clamp((int)(radius * painter.Scale / Fine), Fewest, Most);
        for (int i = 0; i < strips; i++)
        {
            float from = MathF.PI * (i / (float)strips - 0.5f), to = MathF.PI * ((i + 1f) / strips - 0.5f), middle = (from + to) / 2;
            float front = rolled - radius * (facing + from), back = Math.Max(0, rolled - radius * (facing + to));
            if (front <= back) continue;                // the sheet is not that far round yet
            float low = radius * MathF.Sin(from), high = radius * MathF.Sin(to);
            painter.Color = tint * Color.Mix(shade, Color.White, Math.Clamp(0.25f + 0.85f * MathF.Cos(middle - Light), 0, 1));
            float left = bulge * MathF.Cos(from), right = bulge * MathF.Cos(to);
            Piece(painter, stripe, front, back, new(at.X + (left + right) / 2, at.Y + low, width, high - low), right - left);
        }
        painter.Color = tint;
    }

    /// <summary>A piece of a stripe, from one distance to another from its back edge, over an area. It goes on a little under its neighbours, so that no light shines through.</summary>
    /// <param name="slant">How much farther right its upper edge lies than its lower one.</param>
    public static void Piece(Painter painter, Picture stripe, float front, float back, Rect area, float slant = 0)
    {
        var piece = new Rect(-Width / 2, Length / 2 - front, Width, front - back);
        var (size, middle) = (area.Size / piece.Size, piece.Center);
        float more = Math.Min(Seam / size.Y, 0.05f), top = Math.Min(Length / 2, piece.Top + more), bottom = Math.Max(-Length / 2, piece.Y - more);
        var place = Matrix3x2.CreateTranslation(-middle) * new Matrix3x2(size.X + Seam / Width, 0, slant / piece.Height, size.Y, area.Center.X, area.Center.Y);
        painter.Piece(stripe, piece with { Y = bottom, Height = top - bottom }, place);
    }
}
