/*
 * Lets the child spread glue along the edge of the sheet: Play shows the strip, brings in the
 * stick, waits until the painting is finished and takes the stick away. It paints on the sheet's
 * own Glue surface, which HatSheet.RollUp later fades out.
 */
namespace Lumipa.Birthday;

/// <summary>Glue goes on the edge of the paper, fat and shiny; then it rolls itself up.</summary>
public sealed class HatGluing(HatSheet sheet) : Step
{
    static readonly Vector2 aside = new(6, 0);

    readonly Tool stick = new() { Sound = ToolSounds.Of("cloth_1_glue"), ShowsWay = true, HeldSize = 1.1f };
    readonly Node blob = new Node("blob") { new Particles(Blobs) }.Hidden();
    /// <summary>
    /// Made in OnCreate, as a field initializer cannot reach blob; Play relies on it being there.
    /// </summary>
    Painting painting = null!;

    protected override void OnCreate()
    {
        painting = new() { Sheets = [sheet.Glue], Width = 0.8f, eraseCompleteProgress = 0.95f, Noise = "cloth_1_glue", Splash = blob };
        Add(new Node("glue", 3.1f, -2.6f) { new SortGroup { Order = Shelf.Held }, stick, painting, new Sprite("birthday/clothes/glue"), new Capsule(new(0.1f, 0.1f), new(1, 1.2f), 0.5f) }.Hidden());
    }

    public override async Flow Play()
    {
        sheet.Strip.Active = true;
        // Full strength first, so the swinging fade runs between 1 and 0.35; the strip is put away
        // only by HatSheet.RollUp.
        sheet.Strip.Alpha = 1;
        sheet.Strip.FadeTo(0.35f, 0.6f).Swings();
        await stick.Come(aside);
        await painting.UntilFinished();
        Sounds.Play("cloth_2_particle");
        Effects.Play(Effects.Sparkle(size: 1.4f), sheet.Node.ToWorld(new(1.4f, -0.5f)));
        await stick.Leave(aside);
    }

    static Emitter Blobs => new() { Pictures = [new("cast/things/fx/bubble")], Rate = 6, Life = (0.3f, 0.6f), Speed = (0.2f, 0.7f), Angle = (40, 140), Size = (0.12f, 0.26f), Growth = (0.4f, 1, 0.3f) };
}
