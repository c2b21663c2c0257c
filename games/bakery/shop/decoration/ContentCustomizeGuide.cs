namespace Lumipa.Bakery;

/// <summary>A hand leads a new child to decorating, and there to the first part. Each of the two is shown once.</summary>
public sealed class ContentCustomizeGuide : Piece
{
    static readonly string[] keys = ["key_bakery_customizeFirst", "key_bakery_customizeSecond"];
    readonly Node mask = new("mask") { new Veil { Order = 400, Color = Paint.Plum.Fade(0.5f) } }, hand = new("hand") { new HandsGuideTouch() };

    public ContentCustomizeGuide()
    {
        Add(mask);
        Add(hand);
        OffGuide();
    }

    /// <summary>What the hand points at; none while there is no guide.</summary>
    public Node? Target { get; private set; }

    /// <summary>Whether the first (0) or the second guide (1) has been shown.</summary>
    public bool ConfirmTutorial(int index) => Saved.Has(keys[index]);

    /// <summary>Only the button that opens the decoration is bright.</summary>
    public void OnGuideFirst(Node button)
    {
        mask.Active = true;
        Point(0, button);
    }

    public void OnGuideSecond(Node part) => Point(1, part);

    void Point(int index, Node target)
    {
        Saved.Set(keys[index], 1);
        hand.MoveInto(Target = target, keepPlace: false);
        hand.Active = true;
    }

    public void OffGuide()
    {
        Target = null;
        mask.Active = hand.Active = false;
    }
}
