namespace Lumipa.Hospital;

/// <summary>The patient's card: the receptionist holds it out, and gets it back when it has been read.</summary>
public sealed class IDCard : HospitalTool
{
    public IDCard() => (ShowsWay, Sound) = (true, new() { Select = "reception_card_select", Put = "reception_card_put" });

    /// <summary>Where it is held: by its left edge.</summary>
    static readonly Vector2 grip = new(1, -0.25f);

    /// <summary>Grows out of the hand that gives it.</summary>
    public async Flow HoldOut(Vector2 hand)
    {
        Sounds.Play("reception_card_appear");
        Node.Position = hand;
        returnPos = hand + grip;
        Node.Active = true;
        Node.PopIn(1, 0.5f);
        await Node.MoveTo(returnPos, 0.5f).Ease(OutBack);
        IsReady = true;
    }

    /// <summary>Leaps back into that hand.</summary>
    public async Flow GoBack()
    {
        Sounds.Play("reception_card_disappear");
        Node.ScaleTo(0, 0.5f).Ease(InQuad);
        await Node.JumpTo(returnPos - grip, 1, 0.5f);
        Node.Active = false;
    }
}
