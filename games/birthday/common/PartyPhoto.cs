namespace Lumipa.Birthday;

/// <summary>A party photo in its white print, the photo's middle on the node.</summary>
public sealed class PartyPhoto(Picture photo) : Component
{
    /// <summary>It fills the hole of its print.</summary>
    const float Fits = 1.045f;

    protected override void OnCreate() => Node.Add(new Node("print") { new Sprite("birthday/common/print") }, new Node("photo") { new Sprite(photo) }.Sized(Fits));
}
