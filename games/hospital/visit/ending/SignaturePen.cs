namespace Lumipa.Hospital;

/// <summary>Writes on the chart's paper while it is held.</summary>
public sealed class SignaturePen : GrabObjectBase
{
    const float LineWidth = 0.16f;
    Vector2? last;
    float quiet = 1;

    public SignaturePen() => (StaysWhereDropped, Sound) = (true, new() { Appear = "end_pencil_appear", Select = "end_pencil_select" });

    public required Surface Paper { get; init; }

    protected override void OnUpdate()
    {
        quiet += Clock.Step;
        var tip = Node.WorldPosition;
        if (!IsHeld) last = null;
        else
        {
            float before = Paper.Done;
            Paper.Paint(last ?? tip, tip, LineWidth, Paint.Blue);
            if (Paper.Done > before) quiet = 0;
            last = tip;
        }
        Sounds.Loop("end_pencil_sign", quiet < 0.2f);
    }
}
