namespace Lumipa.Hospital;

/// <summary>A sore spot. The first touch of the swab lays gel on it, the second lets that soak in, and it smiles and is gone.</summary>
public sealed class HurtGel : DabSpot
{
    readonly Sprite face = new("hospital/common/tools/sore");
    readonly Node sore = new("sore"), gel = new Node("gel") { new Sprite("hospital/common/tools/gel") }.Sized(0);
    readonly string spread, soak;

    /// <param name="spread">What is heard when the gel is laid on.</param>
    /// <param name="soak">What is heard when it heals.</param>
    public HurtGel(string spread, string soak)
    {
        (this.spread, this.soak) = (spread, soak);
        Times = 2;
        Touched += count => { if (count == 1) SpreadGel(); else SoakIn(); };
    }

    protected override void OnCreate()
    {
        Node.Add(new Circle(0.3f));
        sore.Add(face);
        Node.Add(sore);
        Node.Add(gel);
    }

    void SpreadGel()
    {
        Sounds.Play(spread);
        Effects.Play(Effects.Ring(Paint.Teal, 0.6f), Node.WorldPosition);
        gel.ScaleTo(1, 0.2f).Ease(OutBack);
        sore.Animate().Wait(0.2f).ScaleTo(0.5f, 0.3f);
    }

    void SoakIn()
    {
        Sounds.Play(soak);
        Effects.Play(Effects.Sparkle(size: 0.6f), Node.WorldPosition);
        face.Picture = face.Picture.With("mouth", "happy");
        gel.PopOut(0.2f);
        Node.Animate().ScaleTo(Node.Scale * 1.2f, 0.3f).Ease(OutBack).ScaleTo(0, 0.3f).Ease(InBack);
    }
}

/// <summary>What the gel comes in, with its swab.</summary>
public class GelBottle : ToolCase
{
    protected override void OnCreate() => Node.Add(new Sprite("hospital/common/tools/gel_bottle"));
}
