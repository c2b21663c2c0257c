/*
 * Plays the X-ray puzzle in two rounds within one close-up. OnCreate sets up the leg's shape, a
 * home for each loose bone and the crooked toes. Play then lets StartBoneMatch wait for four bones
 * to get home, MoveToNextBoneMatch bring the toes nearer, and waits until they are upright. The
 * close-up leaves before the X-ray handed in from outside is ended.
 */
namespace Lumipa.Hospital;

/// <summary>The leg as the X-ray fish sees it. Four bones float about and want to go home; then three toes stand askew. At last the fish shows that the leg is whole.</summary>
public sealed class BoneMatching(BoneXray xray) : OperationStep
{
    const float Closer = 1.85f;
    static readonly Vector2 legPlace = new(-0.5f, 0), ground = new(0, -2.15f), toes = new(0, -1.4f);

    /// <summary>Each bone with its place in the leg, and where it floats at first.</summary>
    static readonly (string Name, Vector2 Place, Vector2 Floats, float Turn)[] bones =
        [("upper", new(0, 1.6f), new(-3.1f, 1.1f), 24), ("thick", new(-0.38f, 0.16f), new(1.75f, 0.1f), -28), ("thin", new(0.4f, 0.16f), new(-2.5f, -1.1f), -36),
        ("wrist", new(0, -0.82f), new(2.9f, -1.35f), 14)];
    static readonly (Vector2 Place, float Askew)[] toeBones = [(new(-0.78f, -1.5f), 52), (new(0, -1.64f), -46), (new(0.78f, -1.5f), -56)];

    readonly CloseUp boneMatchPopup = CloseUp(Leg.Art + "sea");
    readonly Node leg = new("leg", legPlace.X, legPlace.Y);
    readonly MatchBone[] matchBones = [.. bones.Select(b => new MatchBone(b.Name))];
    readonly RotateBone[] rotateMatchBones = [.. toeBones.Select(t => new RotateBone(t.Askew))];

    protected override void OnCreate()
    {
        var shape = new Picture(Leg.Art + "leg#limb").Dressed(Visit.Skin);
        leg.Add(new Node("shape", ground.X, ground.Y) { new Sprite(shape.Outline(0.07f, Color.FromHex("#7DB9E6"))).ShowIn(boneMatchPopup.Mask),
            new Sprite(shape.Silhouette(Color.FromHex("#3F7FBA"))).ShowIn(boneMatchPopup.Mask) });
        boneMatchPopup.Inside.Add(leg);
        // Relies on matchBones and bones sharing their order. Place counts from the leg, Floats
        // from the window: the home of "upper" at (0, 1.6) lies at (-0.5, 1.6) in the window.
        foreach (var (i, bone) in matchBones.Index())
        {
            leg.Add(new Node("place", bones[i].Place.X, bones[i].Place.Y) { bone.Home });
            boneMatchPopup.Inside.Add(new Node(bones[i].Name, bones[i].Floats.X, bones[i].Floats.Y) { bone }.Turned(bones[i].Turn));
        }
        foreach (var (i, toe) in rotateMatchBones.Index()) leg.Add(new Node("toe", toeBones[i].Place.X, toeBones[i].Place.Y) { toe });
        Node.Add(new Node("popup") { boneMatchPopup });
    }

    public override async Flow Play()
    {
        Sounds.Play("narr_vet_61");
        await boneMatchPopup.Come();
        await StartBoneMatch();
        await MoveToNextBoneMatch();
        // Waits for all toes at once, so they can be turned in any order.
        await All(rotateMatchBones.Select(b => b.UntilUpright()));
        boneMatchPopup.Face!.BeGlad();
        Aids.Praise("bone_5_particle_01", leg.WorldPosition, 2);
        await Seconds(1.4f);
        await boneMatchPopup.Leave();
        Aids.Praise("bone_5_particle_02", Room.Fish.Place, 1.7f);
        await xray.ExitXray("bone_5_xray_display_off", "bone_5_xray_disappear");
    }

    async Flow StartBoneMatch()
    {
        Sounds.Play("bone_4_bone_guide_line");
        // All are made ready before the waiting begins, so that the child may start with whichever
        // bone it likes.
        foreach (var bone in matchBones) bone.IsReady = true;
        await All(matchBones.Select(b => b.UntilHome(leg, boneMatchPopup.Mask)));
        boneMatchPopup.Face!.BeGlad();
        Aids.Praise("bone_4_particle", leg.WorldPosition, 2);
        await Seconds(1.2f);
    }

    /// <summary>Looks at the toes, as near as it goes.</summary>
    async Flow MoveToNextBoneMatch()
    {
        // Scaling would push the toes down to -1.4 * 1.85 = -2.59, so the leg rises by 2.59 and
        // they end at mid-height. Move and scaling both last a second, so awaiting the second
        // covers both.
        leg.MoveTo(legPlace - toes * Closer, 1).Ease(InOutQuad);
        await leg.ScaleTo(Closer, 1).Ease(InOutQuad);
        Sounds.Play("bone_5_bone_guide_line");
    }
}
