namespace Lumipa.Farm;

/// <summary>Eaten in several bites, from the top.</summary>
public sealed class BittenFood : FoodPiece
{
    const int Teeth = 6;
    static readonly Vector2[] bites = [new(-0.36f, 0.42f), new(0.06f, 0.5f), new(0.44f, 0.36f)];
    readonly Node marks = new("marks");
    int count;

    public BittenFood() => HeldSize = 0.72f;

    protected override void OnCreate()
    {
        base.OnCreate();
        Food.Node.Add(marks);
    }

    protected override void EatFood()
    {
        if (count == bites.Length) { base.EatFood(); return; }
        count++;
        var mask = Mask.Circles([.. bites.Take(count).SelectMany(BiteAt)]);
        marks.Add(mask);
        Food.ShowOutside(mask);
    }

    /// <summary>A round mouthful with the marks of teeth along its edge.</summary>
    IEnumerable<(Vector2, float)> BiteAt(Vector2 place)
    {
        var area = Food.Area;
        float size = 0.23f * area.Width;
        var middle = area.Center + place * area.Size;
        yield return (middle, size);
        for (int i = 0; i < Teeth; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.PI * (1 + (i + 0.5f) / Teeth));
            yield return (middle + size * new Vector2(cos, sin), 0.3f * size);
        }
    }
}
