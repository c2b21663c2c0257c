namespace Lumipa.Hospital;

/// <summary>The place on the patient where the needle goes in and the plaster belongs.</summary>
public sealed class WoundPoint : Component
{
    /// <summary>From the wound along the syringe, which comes from below: it never crosses the eyes.</summary>
    static readonly Vector2 back = new(0.77f, -0.64f);

    readonly DropTarget target = new() { Reach = 0.9f, TakesAnyPart = true, Wants = tool => tool is Syringe or Plaster };
    readonly Node mark = new Node("mark") { new Sprite("hospital/common/spot") }.Sized(0.8f);
    readonly Node hurt = new Node("hurt") { new Sprite("hospital/common/tools/prick") }.Faded(0);
    Tween? blink;

    public Vector2 Place => target.Place;

    /// <summary>A mark blinks there as long as something is to be done.</summary>
    public bool IsMarked
    {
        set
        {
            mark.Active = value;
            if (value) blink = mark.Glimmer();
            else blink?.Undo();
        }
    }

    protected override void OnCreate()
    {
        Node.Add(target);
        Node.Add(hurt);
        Node.Add(mark.Hidden());
    }

    public async Flow TakeNeedle(Syringe syringe)
    {
        await syringe.Node.MoveBy(back * 0.6f, 0.3f);
        Sounds.Play("cure_needle_in");
        await syringe.Node.MoveBy(back * -0.7f, 0.2f).Ease(InQuad);
        Effects.Play(Effects.Ring(Paint.Pink, 0.7f), Place);
    }

    public async Flow LetNeedleGo(Syringe syringe)
    {
        Effects.Play(Effects.Sparkle(), Place);
        Sounds.Play("cure_needle_out");
        hurt.FadeTo(1, 0.5f);
        await syringe.Node.MoveBy(back * 1.2f, 0.3f);
    }

    public void Cover()
    {
        hurt.Active = false;
        Effects.Play(Effects.Hearts(), Place);
    }
}

public sealed class Syringe : HospitalTool
{
    public Syringe() => (Slant, Sound) = (() => -130, new() { Select = "cure_syringe_select", Guide = "cure_syringe_guide" });
}

public sealed class Plaster : HospitalTool
{
    public Plaster() => Sound = new() { Select = "cure_band_select", Guide = "cure_band_guide" };
}
