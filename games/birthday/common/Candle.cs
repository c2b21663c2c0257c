/*
 * Eases a flame's size between 0 and 1 when IsLit changes, while Flicker turns that size, the
 * clock and Breath into the scale, tilt and visibility of flame and glow on every update.
 */
namespace Lumipa.Birthday;

/// <summary>A candle with a living flame.</summary>
public sealed class Candle : Component
{
    const float Wick = 1.02f, Bends = 70;
    readonly Node flame = new("flame", 0, Wick) { new Sprite("birthday/common/flame") }, glow = new("glow", 0, Wick + 0.25f) { new Sprite("birthday/common/glow") };
    float size, beat;

    public required string Kind { get; init; }

    public bool IsLit
    {
        get;
        set
        {
            // Setting the same value again must not restart the easing or puff smoke twice.
            if (field == value) return;
            field = value;
            flame.Value(size, value ? 1 : 0, value ? 0.4f : 0.12f, s => size = s, this).Ease(value ? OutBack : InQuad);
            if (!value) Effects.Play(Smoke, flame.WorldPosition);
        }
    }

    /// <summary>How strongly somebody blows at it.</summary>
    public float Breath { get; set; }

    static readonly Emitter Smoke = Effects.Steam() with { Rate = 9, Duration = 0.5f, Spread = new(0.05f, 0), Speed = (0.5f, 0.9f), Size = (0.2f, 0.32f), Life = (0.8f, 1.3f) };

    protected override void OnCreate()
    {
        // A random phase keeps candles that share one clock out of step.
        beat = Dice.Between(0, 9f);
        Node.Add(glow, new Node("candle") { new Sprite("birthday/common/candle:" + Kind) }, flame);
        // With size still 0, this hides flame and glow from the start.
        Flicker();
    }

    protected override void OnUpdate() => Flicker();

    /// <summary>Two slow swings and a quick one that never meet: no flame does the same as its neighbour.</summary>
    void Flicker()
    {
        // The weights add up to 1.15, so dance stays within ±1.15.
        float t = Clock.Time + beat, dance = 0.6f * MathF.Sin(t * 5.1f) + 0.3f * MathF.Sin(t * 8.7f) + 0.25f * MathF.Sin(t * 17.3f);
        flame.Scale = size * new Vector2(1 - 0.07f * dance, 1 + 0.12f * dance - 0.4f * Breath);
        // At Breath 1 and dance 0 the tilt is -70, give or take the sway of 5.
        flame.Turn = 5 * MathF.Sin(t * 3.3f) - (Bends + 14 * dance) * Breath;
        glow.Scale = new(size * (1.05f + 0.06f * dance));
        flame.Active = glow.Active = size > 0;
    }
}
