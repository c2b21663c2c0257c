namespace Lumipa.Hospital;

public sealed class SignaturePen : HospitalTool
{
    public SignaturePen() => (StaysWhereDropped, Sound) = (true, new() { Appear = "end_pencil_appear", Select = "end_pencil_select" });
}
