namespace Lumipa.Dinosaur;

/// <summary>A bone in the ground, over its own hole. Once nothing lies on it, it shines and leaps into the box; one that is full of earth is brushed before.</summary>
public sealed class BuriedBone(Species dinosaur, DigBone bone, CellGroup place, bool isDirty) : Component
{
    const float Shines = 0.3f, Rim = 0.06f;
    readonly Node body = new("bone"), halo = new("halo");
    readonly Sprite picture = new(dinosaur.Bone(bone.Name, isDirty ? "dirty" : "clean"));

    /// <summary>As it looks in the end.</summary>
    readonly Picture clean = dinosaur.Bone(bone.Name);

    public CellGroup Place => place;

    protected override void OnCreate()
    {
        Node.Turn = place.Angle;
        var down = new Vector2(0, -Rim).Turned(-place.Angle);
        Node.Add(Imprint(Color.White, 0.22f, down), Imprint(Color.FromHex("#1F1229"), 0.5f, default));
        halo.Add(clean.In(bone.Room, new Sprite(clean.Outline(0.14f, Paint.Yellow)) { Order = -1 }));
        body.Add(halo.Hidden(), clean.In(bone.Room, picture));
        picture.Order = -1;
        Node.Add(body);
    }

    /// <summary>What it leaves in the wall: a hollow in its own shape, with some light on its lower rim.</summary>
    Node Imprint(Color color, float strength, Vector2 at)
    {
        var shape = new Node("imprint", at.X, at.Y) { clean.In(bone.Room, new Sprite(clean.Silhouette(color)) { Order = -2 }) };
        shape.Alpha = strength;
        return shape;
    }

    /// <summary>Over when it lies in the box.</summary>
    public async Flow GoInto(DigBox box, BoneCloseUp closeup)
    {
        Sounds.Play("volcano_4_particle_01");
        halo.Active = true;
        Raise(7);
        Effects.Play(Effects.Sparkle(size: 1.6f), Node.WorldPosition);
        await body.ScaleTo(1.15f, 0.3f).Ease(OutBack);
        await Seconds(Shines);
        if (isDirty) await BeBrushed(closeup);
        await box.Swallow(body);
        halo.Active = false;
    }

    /// <summary>Clean, it goes on from there.</summary>
    async Flow BeBrushed(BoneCloseUp closeup)
    {
        body.Active = false;
        await closeup.Brush(picture.Picture, clean);
        picture.Picture = clean;
        (body.Active, body.WorldPosition, body.Turn) = (true, closeup.Node.WorldPosition, -Node.Turn);
        body.Scale = new(clean.SizeIn(BoneCloseUp.Room) / clean.SizeIn(bone.Room));
        Raise(Shelf.Held);
    }

    void Raise(int order) { foreach (var sprite in body.All<Sprite>()) sprite.Order = order; }
}
