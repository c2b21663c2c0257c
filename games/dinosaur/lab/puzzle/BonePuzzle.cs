namespace Lumipa.Dinosaur;

/// <summary>The bones are brought from the bar onto the dinosaur's shadow. Each sounds a note higher; the last one makes the skeleton dance.</summary>
public sealed class BonePuzzle(LaboratoryScene lab) : Step
{
    const float Smallest = 0.9f, Lag = 2, Most = 16;
    ScienceBone[] bones = [];
    FillBar bar = null!;

    public required BoneShadow Body { get; init; }

    protected override void OnCreate()
    {
        foreach (var bone in Body.Bones.Where(IsLaid)) bone.TakeBone();
        bones = [.. Body.Bones.Where(bone => !IsLaid(bone))];
        Dice.Shuffle(bones);
        bar = new()
        {
            Goods = new() { Count = bones.Length, Look = Look, Cards = Color.FromHex("#8279C4") }, IsUsedUp = true, Frame = "cast/ui/bar:violet",
            Sound = new() { Appear = "lab_2_bar_appear", Disappear = "lab_2_bar_disappear", Select = "lab_2_bone_select", Put = "lab_2_bone_put" }, StickSound = "lab_2_bone_stick",
            Places = () => bones.Select((bone, i) => bone.Place(item => item == i)), Preview = item => bones[item].Glow(), Fill = Stick,
        };
        bar.Refused += ShakeHead;
        Add(new Node("bar") { bar, new SortGroup { Order = Shelf.Menu } });
    }

    static bool IsLaid(ScienceBone bone) => Journey.Instance.Laid.Contains(bone.Bone);

    /// <summary>The skeleton stood here before.</summary>
    public bool IsDone => Body.Bones.All(IsLaid);

    /// <summary>As large as it belongs; a tiny one is larger, so that it can be seen in the hand.</summary>
    Node Look(int item)
    {
        var bone = bones[item].Bone;
        float size = Math.Max(Body.Size, Smallest / Math.Max(bone.Area.Width, bone.Area.Height));
        return new Node("hang") { new Node("bone", -size * bone.Area.Center.X, -size * bone.Area.Center.Y) { new Sprite(bone) }.Sized(size) };
    }

    async Flow Stick(Pick pick)
    {
        pick.Thing.Destroy();
        bones[pick.Item].TakeBone();
        Journey.Instance.Laid.Add(bones[pick.Item].Bone);
        Effects.Play(Effects.Burst(Paint.White, 0.6f), pick.Place.Place);
        lab.Nod();
        await Seconds(0.35f);
    }

    /// <summary>Not there!</summary>
    void ShakeHead()
    {
        Body.Node.Refuse(4);
        lab.Brooder.Face.Feel("closed", "half", 0.6f);
    }

    /// <summary>All eyes are on the bone in the hand. It stays a little behind, swings past and settles.</summary>
    async Flow CarryBones()
    {
        var lean = new Spring(194, 6);
        for (float before = 0; ; await NextFrame)
        {
            lab.Watch(bar.Thing);
            if (bar.Thing is not { } bone) continue;
            float x = bone.Position.X;
            bone.Children[0].Turn = lean.Swing(Math.Clamp((before - x) / Clock.Step * Lag, -Most, Most));
            before = x;
        }
    }

    public override async Flow Play()
    {
        FirebaseManager.Instance.SessionStart($"{lab.Dinosaur}_Puzzle");
        using (Run(CarryBones())) await bar.Play();
        lab.Watch(null);
        lab.Brooder.Face.Feel("happy", "laugh", 2);
        Run(lab.Crew.Feel("clap", "cheer"));
        await Body.Rattle("lab_2_bone_rattle");
        await Body.Rattle("lab_2_bone_rattle");
        Sounds.Play("lab_2_bone_particle");
        Effects.Play(Effects.Sparkle(size: 1.1f, rim: new(3.4f, 2.6f)), Body.Middle);
        await Seconds(0.9f);
    }
}
