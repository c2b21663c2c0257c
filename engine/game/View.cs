using System.Numerics;
namespace Toybox;

/// <summary>The part of the scene that is seen: 12.8 × 7.2 units at 16:9, up to 12.8 × 9.6 at 4:3 and 15.6 × 7.2 at 13:6. Other windows get bars.</summary>
public sealed class View
{
    public const float PixelsPerUnit = 100, BaseWidth = 12.8f, BaseHeight = 7.2f;
    /// <summary>Width to height, without bars.</summary>
    public const float Narrowest = 4f / 3, Widest = 13f / 6;

    public float Width { get; private set; } = BaseWidth;
    public float Height { get; private set; } = BaseHeight;
    public Vector2 Size => new(Width, Height);
    /// <summary>What is seen where nothing is drawn.</summary>
    public Color Background { get; set; } = Color.FromHex("#FFF1DC");

    public Rect Area => Rect.Around(Vector2.Zero, Size);

    /// <summary>The window, in its own points.</summary>
    public Vector2 Window { get; private set; } = new(1280, 720);

    /// <summary>The part of the window that is not covered by bars.</summary>
    public Rect Shown { get; private set; } = new(0, 0, 1280, 720);

    /// <summary>Raised after every change of size.</summary>
    public event Action? Resized;

    public void Resize(float width, float height)
    {
        if (width < 1 || height < 1 || Window == new Vector2(width, height)) return;
        Window = new(width, height);
        float aspect = Math.Clamp(width / height, Narrowest, Widest);
        var shown = width / height > aspect ? new Vector2(height * aspect, height) : new Vector2(width, width / aspect);
        Shown = Rect.Around(Window / 2, shown);
        Width = Math.Max(BaseWidth, BaseHeight * aspect);
        Height = Width / aspect;
        Resized?.Invoke();
    }

    /// <summary>A point of the window as a point of the view, whose origin is its middle and whose y goes up.</summary>
    public Vector2 FromWindow(Vector2 point)
    {
        var p = (point - Shown.Center) * (Width / Shown.Width);
        return new(p.X, -p.Y);
    }

    public Vector2 ToWindow(Vector2 point) => new Vector2(point.X, -point.Y) * (Shown.Width / Width) + Shown.Center;
}
