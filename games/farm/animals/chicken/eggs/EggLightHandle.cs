namespace Lumipa.Farm;

/// <summary>The heart on the lamp's cord. Pulled down far enough it clicks; let go before, it springs back. Whoever only taps sees it go by itself the second time.</summary>
public sealed class EggLightHandle : Component
{
    public const float Rest = -1.75f;
    const float Pulled = -2.5f, Spring = 0.5f, Tap = 0.1f, Showing = 3;
    readonly UserInput input = new() { useDrag = true, allowXAxis = false, Interactable = false };
    IdleHint hint = null!;
    int taps;

    public bool IsDone { get; private set; }

    public bool IsReady { set => input.Interactable = hint.Enabled = value; }

    protected override void OnCreate()
    {
        Node.Add(input);
        Node from = new("from", 0, -0.4f), to = new("to", 0, Pulled - Rest - 0.7f), hand = new("hand");
        hand.Add(new HandsGuideDrag { startSpot = from, endSpot = to, startDelay = 0 });
        Node.Add(from, to, hand);
        Node.Add(hint = new() { Show = () => Node.Animate().Wait(Showing), Guide = hand, Sound = "chicken_2_light_guide", Enabled = false });
        input.onPress += _ => { Node.KillTweens(); hint.Enabled = false; Sounds.Play("chicken_2_light_select"); };
        input.onDrag += _ => Pull();
        input.Ended += _ => { if (!IsDone) Run(SpringBack()); };
    }

    void Pull()
    {
        Position.Y = Math.Min(Position.Y, Rest);
        if (Position.Y < Pulled) Click();
    }

    void Click()
    {
        IsDone = true;
        IsReady = false;
        Effects.Play(Effects.Sparkle(size: 0.8f), Node.WorldPosition);
        Node.MoveY(Rest, Spring).Ease(OutBack);
    }

    async Flow SpringBack()
    {
        IsReady = false;
        if (Rest - Position.Y < Tap && ++taps > 1)
        {
            await Node.MoveY(Pulled, 0.3f).Ease(InQuad);
            Click();
            return;
        }
        Sounds.Play("chicken_2_light_put");
        await Node.MoveY(Rest, Spring).Ease(OutBack);
        IsReady = true;
    }
}
