using SkiaSharp;
namespace Toybox.Tests;

public class DrawingOnWhiteTests
{
    /// <summary>What a child drew on white paper lies on any ground as if it had been drawn there.</summary>
    [Fact]
    public void Read_without_its_white_only_the_ink_is_left()
    {
        var (size, ground, ink) = (new Vector2(1, 0.6f), Color.FromHex("#202060"), Color.FromHex("#FFD200"));
        byte[] paper = Shots.Draw(size, p => { p.Box(new(0, 0, 1, 1), Color.White); p.Box(new(0.2f, 0.1f, 0.3f, 0.3f), ink); });
        var drawing = Picture.Read(paper, withoutWhite: true)!;
        using var shown = SKBitmap.Decode(Shots.Draw(size, p => { p.Box(new(0, 0, 1, 1), ground); p.Picture(drawing, size / 2); }));
        Assert.Equal(new SKColor(0x20, 0x20, 0x60), shown.GetPixel(80, 30));
        var solid = shown.GetPixel(35, 35);
        Assert.True(Math.Abs(solid.Red - 255) < 4 && Math.Abs(solid.Green - 210) < 4 && solid.Blue < 4, solid.ToString());
    }
}
