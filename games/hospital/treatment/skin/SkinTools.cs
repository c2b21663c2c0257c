namespace Lumipa.Hospital;

/// <summary>Most tools of this treatment stay where they are dropped: there is always more to do.</summary>
public abstract class SkinTool : HospitalTool
{
    protected SkinTool(ToolSounds sound) : base(stays: true) => Sound = sound;
}

public sealed class Tissue() : SkinTool(ToolSounds.Of("skin_1_tissue") with { Select = "skin_1_tissue_select_01" });
public sealed class Cream() : SkinTool(ToolSounds.Of("skin_2_cream"));
public sealed class Magnifier() : SkinTool(ToolSounds.Of("skin_3_lens") with { Held = "skin_3_bugs" });
public sealed class FleaKiller() : SkinTool(ToolSounds.Of("skin_4_spray") with { Held = "skin_4_spray" });
public sealed class GelSwab() : SkinTool(ToolSounds.Of("skin_5_swab"));
public sealed class FurSpray() : SkinTool(ToolSounds.Of("skin_6_fur") with { Held = "skin_6_spray" });

/// <summary>It has its one place, on the wound that has been sewn.</summary>
public sealed class Pad : HospitalTool
{
    public Pad() => Sound = ToolSounds.Of("skin_8_pad");
}

// ---- what some of them come in

public sealed class TissueCase : ToolCase
{
    protected override void OnCreate()
    {
        Node.Add(new Sprite(SkinStep.Art + "tissue_box_back"));
        Node.Add(new Sprite(SkinStep.Art + "tissue_box_front"));
    }
}

/// <summary>Its lid flies off as soon as it is there.</summary>
public sealed class CreamCase : ToolCase
{
    readonly Node lid = new("lid", 0, 0.85f) { new Sprite(SkinStep.Art + "cream_lid") };

    protected override void OnCreate()
    {
        Node.Add(new Sprite(SkinStep.Art + "cream_jar"));
        Node.Add(lid);
    }

    protected override void StartLinkObject()
    {
        Sounds.Play("skin_2_case_cap");
        lid.Animate().MoveBy(0, 0.6f, 0.3f).MoveBy(8, 1, 0.5f).Ease(InBack);
    }
}
