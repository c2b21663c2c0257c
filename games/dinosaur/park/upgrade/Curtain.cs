/*
 * Draws two mirrored curtain halves by scaling them sideways, and makes them bulge while closed.
 * Close, Bulge and Part are awaited one after another by the caller, as nothing here checks
 * whether the curtain is shut.
 */
namespace Lumipa.Dinosaur;

/// <summary>Two halves of a curtain before a small stage. Closed, it bulges here and there: somebody is busy behind it.</summary>
sealed class Curtain(Mask frame) : Component
{
    const float Top = 2.5f, Open = 0.13f;
    readonly Node left = new("left", -4.3f, Top), right = new("right", 4.3f, Top), bulges = new("bulges");

    protected override void OnCreate()
    {
        foreach (var (half, side) in new[] { (left, 1), (right, -1) })
        {
            half.Add(new Sprite(new Picture("dinosaur/park/upgrade/curtain#half").Trimmed()) { Order = 5 }.ShowIn(frame));
            // The negative scale mirrors the right half; Draw must keep that sign.
            half.Scale = new(side * Open, 1);
        }
        Node.Add(left, right, bulges);
    }

    public async Flow Close() => await Draw(1, 0.7f);
    public async Flow Part() => await Draw(Open, 0.7f);

    async Flow Draw(float wide, float seconds)
    {
        // Not awaited: both halves take equally long, so waiting for the right one covers both.
        left.ScaleTo(new Vector2(wide, 1), seconds).Ease(InOutQuad);
        await right.ScaleTo(new Vector2(-wide, 1), seconds).Ease(InOutQuad);
    }

    /// <summary>An elbow, a head, a tail …</summary>
    public async Flow Bulge(float seconds)
    {
        // Counts the random pauses, so the last may overshoot: 2 seconds give 7 to 17 bulges.
        for (float t = 0; t < seconds;)
        {
            var bulge = new Node("bulge", Dice.Between(-1.6f, 1.6f), Dice.Between(-1.5f, 0.9f)) { new Sprite(new Picture("dinosaur/park/upgrade/curtain#bulge").Trimmed()) { Order = 6, Pivot = new(0.5f) }.ShowIn(frame) };
            bulges.Add(bulge);
            bulge.Scale = default;
            Sounds.Play("park_2_bump");
            // Each bulge lives 0.34 s, longer than a pause, so several may overlap and each
            // destroys itself.
            bulge.Animate().ScaleTo(Dice.Between(0.7f, 1.15f), 0.14f).Ease(OutBack).ScaleTo(0, 0.2f).OnDone(bulge.Destroy);
            left.PunchPlace(new(0.06f, 0), 0.2f, 2);
            right.PunchPlace(new(-0.06f, 0), 0.2f, 2);
            float pause = Dice.Between(0.12f, 0.3f);
            t += pause;
            await Seconds(pause);
        }
    }
}
