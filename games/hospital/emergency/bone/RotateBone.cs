namespace Lumipa.Hospital;

/// <summary>A toe that stands askew and is turned upright.</summary>
/// <param name="askew">How far it leans, in degrees; to the left, with a minus to the right.</param>
public sealed class RotateBone(float askew) : Component
{
    readonly Sprite sprite = new(MatchBone.Of("toe"));
    readonly Dial dial = new() { Goal = askew, HintSound = "bone_5_bone_guide", SelectSound = "bone_5_bone_select", HeldSize = 1.1f };

    protected override void OnCreate()
    {
        Node.Turn = askew;
        Node.Add(new Circle(0.37f));
        Node.Add(sprite);
        Node.Add(dial);
    }

    public async Flow UntilUpright()
    {
        await dial.UntilTurned();
        sprite.Picture = sprite.Picture.With("face", "happy");
        Sounds.Play("bone_5_bone_stick");
        Effects.Play(Effects.Sparkle(size: 0.8f), Node.WorldPosition);
        await Node.Squash(0.12f);
    }
}
