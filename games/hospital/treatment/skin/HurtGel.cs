namespace Lumipa.Hospital;

/// <summary>A wound. The first touch of the swab lays the gel on, the second lets it soak in.</summary>
public sealed class HurtGel : DabSpot
{
    readonly Node sore = new("sore") { new Sprite(SkinStep.Art + "sore") }, gel = new Node("gel") { new Sprite(SkinStep.Art + "gel") }.Sized(0);

    public HurtGel()
    {
        Times = 2;
        Touched += count => { if (count == 1) SpreadGel(); else SoakIn(); };
    }

    protected override void OnCreate()
    {
        Node.Add(new Circle(0.3f));
        Node.Add(sore);
        Node.Add(gel);
    }

    void SpreadGel()
    {
        Sounds.Play("skin_5_gel");
        Effects.Play(Effects.Ring(Paint.Teal, 0.6f), Node.WorldPosition);
        gel.ScaleTo(1, 0.2f).Ease(OutBack);
        sore.Animate().Wait(0.2f).ScaleTo(0.5f, 0.3f);
    }

    void SoakIn()
    {
        Sounds.Play("skin_5_gel_particle_01");
        Effects.Play(Effects.Sparkle(size: 0.6f), Node.WorldPosition);
        Node.FadeTo(0, 0.5f);
    }
}
