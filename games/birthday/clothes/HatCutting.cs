/*
 * Supplies the cutting step with the hat's outline, the look of the tool and what happens once the
 * hat is free.
 */
namespace Lumipa.Birthday;

/// <summary>A little wheel cuts the hat out of its sheet.</summary>
public sealed class HatCutting(HatSheet sheet) : CuttingOut("cloth_1_cutter")
{
    /// <summary>
    /// Way divided by radius gives radians: rolling 0.52 to the right turns the blade back by about
    /// 57 degrees, and a purely vertical way leaves it still.
    /// </summary>
    const float Wheel = 0.52f, Degrees = 180 / MathF.PI;
    readonly Node blade = new("blade") { new Sprite("birthday/clothes/cutter#wheel") };

    protected override (Vector2[] Outline, Color Below) Line => ([.. HatSheet.Outline.Select(sheet.Node.ToWorld)], Color.FromHex("#B3A8CE"));
    protected override Node Look => new("looks") { new Node("handle") { new Sprite("birthday/clothes/cutter#handle") }, blade, new Node("face") { new Sprite("birthday/clothes/cutter#face") } };

    /// <summary>It rolls.</summary>
    protected override void Move(Vector2 way) => blade.Turn -= MathF.Sign(way.X) * way.Length() / Wheel * Degrees;

    protected override async Flow Free()
    {
        Sounds.Play("cloth_1_paper");
        await sheet.FallApart();
    }
}
