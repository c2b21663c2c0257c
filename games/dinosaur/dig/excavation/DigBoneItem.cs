namespace Lumipa.Dinosaur;

/// <summary>A bone in the ground, over its own hole. Once nothing lies on it, it shines and leaps into the box.</summary>
public sealed class DigBoneItem(DigBone bone, BatchGridData place) : Component
{
    const float Shines = 0.7f;
    readonly Node body = new("bone"), halo = new("halo", 0, 0);

    public BatchGridData Place => place;

    public Picture Look => new Picture("dinosaur/dig/excavation/bones" + bone.Part).Trimmed();

    protected override void OnCreate()
    {
        Node.Turn = place.Angle;
        Node.Add(new Node("hole", 0.03f, -0.03f) { new Sprite(Look.Silhouette(Color.FromHex("#33203C"))) { Order = -2 } });
        halo.Add(new Sprite(Look.Outline(0.08f, Paint.Yellow)) { Order = -1 });
        body.Add(halo.Hidden(), new Node("picture") { new Sprite(Look) { Order = -1 } });
        Node.Add(body);
    }

    /// <summary>Over when it lies in the box.</summary>
    public async Flow OnGetItem(DigBox box)
    {
        Sounds.Play("volcano_4_particle_01");
        halo.Active = true;
        foreach (var sprite in body.All<Sprite>()) sprite.Order = 7;
        Effects.Play(Effects.Sparkle(size: 2), Node.WorldPosition);
        await body.ScaleTo(1.15f, 0.3f).Ease(OutBack);
        await Seconds(Shines);
        await box.InputItem(body);
    }
}
