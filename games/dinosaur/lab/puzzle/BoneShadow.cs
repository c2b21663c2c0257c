namespace Lumipa.Dinosaur;

/// <summary>A dinosaur's shadow with the places of its bones. The far limbs are there from the beginning; once all bones are, it can fill with colour.</summary>
public sealed class BoneShadow(Species dinosaur) : Component
{
    static readonly Vector2 room = new(4.6f, 3.9f);
    static readonly Color shade = Color.FromHex("#747FD6"), gap = Color.FromHex("#D2DCFF");

    readonly Node whole = new("whole"), body = new("body"), tide = new("tide"), glow = new("glow");
    readonly Sprite shadow = new(new Picture($"cast/dinosaurs/{dinosaur}:basic").Silhouette(shade)), colour = new(new Picture($"cast/dinosaurs/{dinosaur}:basic").Silhouette(dinosaur.Coat()));

    /// <summary>One place for each bone, from back to front.</summary>
    public IReadOnlyList<ScienceBone> Bones { get; } = [.. dinosaur.Bones().Select(b => new ScienceBone(dinosaur.Bone(b)) { Gap = gap })];

    /// <summary>How large everything is drawn.</summary>
    public float Size => Math.Min(room.X / Area.Width, room.Y / Area.Height);

    /// <summary>How high it stands, in units.</summary>
    public float Height => Size * Area.Height;

    /// <summary>The middle of it, in the scene.</summary>
    public Vector2 Middle => Node.ToWorld(new(0, Size * Area.Center.Y));

    Rect Area { get; } = new Picture($"cast/dinosaurs/{dinosaur}:basic").Trimmed().Area;

    /// <summary>How high it is filled with potion, 0 to 1.</summary>
    public float Filled { get; set => tide.Position.Y = Area.Y + (field = value) * (Area.Height + 0.3f) - 20; }

    /// <summary>How much it trembles, 0 to 1.</summary>
    public float Trembling { get; set; }

    protected override void OnCreate()
    {
        body.Scale = new(Size);
        whole.Position.Y = Size * Area.Center.Y;
        body.Position = -Size * Area.Center;
        var mask = Mask.Box(40, 40);
        tide.Add(mask);
        glow.Add(new Sprite("dinosaur/lab/glow") { Color = Color.Mix(dinosaur.Coat(), Color.White, 0.45f) });
        (glow.Scale, glow.Alpha) = (new(1.5f), 0);
        body.Add(new Node("shadow") { shadow });
        body.Add(tide);
        body.Add(new Node("colour") { colour.ShowIn(mask) });
        body.Add(new Node(Skeleton.Far) { new Sprite(dinosaur.Bone(Skeleton.Far)) });
        foreach (var bone in Bones) body.Add(new Node("bone") { bone });
        Filled = 0;
        whole.Add(glow, body);
        Node.Add(whole);
    }

    /// <summary>Somebody has put it together already.</summary>
    public void Complete() { foreach (var bone in Bones) bone.TakeBone(); }

    /// <summary>All bones hop, one after the other, as the bars of a xylophone do.</summary>
    public async Flow Rattle(string sound)
    {
        foreach (var bone in Bones)
        {
            Sounds.Play(sound);
            bone.Hop(0.45f);
            await Seconds(0.11f);
        }
        await Seconds(0.35f);
    }

    /// <summary>Whirls up about its middle until nothing is left of it.</summary>
    public async Flow WhirlUp(float high)
    {
        whole.MoveTo(new(0, high), 0.5f).Ease(InBack);
        whole.TurnBy(-540, 0.5f).Ease(InQuad);
        await whole.ScaleTo(0.12f, 0.5f).Ease(InBack);
        Node.Active = false;
    }

    protected override void OnUpdate()
    {
        body.Turn = Trembling * 1.6f * MathF.Sin(41 * Clock.Time);
        glow.Alpha += (Trembling * (0.75f + 0.25f * MathF.Sin(19 * Clock.Time)) - glow.Alpha) * 0.2f;
        body.Scale = new(Size * (1 + Trembling * 0.035f * MathF.Sin(33 * Clock.Time)));
    }
}

/// <summary>Where one bone belongs. Empty it is a pale gap; it glows for whoever has taken its bone before.</summary>
public sealed class ScienceBone(Picture bone) : Component
{
    const float Faint = 0.6f;
    readonly Node look = new("look");
    readonly Sprite sprite = new(bone);
    int caught;

    public required Color Gap { get; init; }

    public Picture Bone => bone;

    protected override void OnCreate()
    {
        sprite.Picture = bone.Silhouette(Gap);
        look.Add(sprite);
        look.Alpha = Faint;
        Node.Add(look);
    }

    /// <summary>Takes the bone that belongs here, also out of the hand.</summary>
    public BarPlace Place(Func<int, bool> wants)
    {
        var area = bone.Area;
        return new(Node, new Circle(Math.Clamp(0.3f * Math.Min(area.Width, area.Height), 0.3f, 0.6f) + 0.25f) { Offset = area.Center }) { Wants = wants, TakesHeldAfter = 0.1f };
    }

    /// <summary>Somebody takes the bone; from the second time on the place shows itself.</summary>
    public Node Glow()
    {
        var glow = new Node("glow");
        if (++caught == 1) return glow;
        glow.Add(new Sprite(bone.Outline(0.12f, Paint.Yellow)));
        glow.Alpha = 0;
        glow.FadeTo(1, 0.4f).Swings();
        return glow;
    }

    /// <summary>The bone is here.</summary>
    public void TakeBone()
    {
        (sprite.Picture, look.Alpha) = (bone, 1);
        Hop(0.14f);
    }

    public void Hop(float height) => look.Animate().MoveTo(new(0, height), 0.1f).MoveTo(Vector2.Zero, 0.16f).Ease(InQuad);
}
