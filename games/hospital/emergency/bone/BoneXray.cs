/*
 * Frames the base x-ray search with a sound before it and praise after it, and switches both slots
 * together, so a whole bone never shows an ouch.
 */
namespace Lumipa.Hospital;

/// <summary>Where is the leg broken?</summary>
public sealed class BoneXray : XrayBase
{
    protected override string Bone => "elbow_r";
    protected override void Show(bool isWell) => (Inside.Slot("lower_r").Look, Inside.Slot("ouch").Look) = isWell ? ("whole", "none") : ("broken", "ouch");

    public override async Flow Play()
    {
        Sounds.Play("bone_3_xray_appear");
        await base.Play();
        Aids.Praise("bone_3_xray_stick", Room.Fish.Place, 1.7f);
        await Seconds(1.6f);
    }
}
