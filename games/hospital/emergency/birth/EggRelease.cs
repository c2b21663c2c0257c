/*
 * Runs the step in which three eggs are pushed out one by one. Play takes them in order: Push
 * waits until an egg has slid far enough, then LeapIntoBasket moves it out of the tummy and into
 * the basket. Touches go to Feel, which keeps wasHeld, heldFor, pressedAt and owed; the frame loop
 * in Push reads pressedAt and owed for its step, and OnUpdate times the touch.
 */
namespace Lumipa.Hospital;

/// <summary>The child pushes gently down on the tummy. An egg slides along under the finger, pops out, and hops into the basket; three times.</summary>
public sealed class EggRelease : OperationStep
{
    const int Eggs = 3;
    const float Nearer = 1.3f, Speed = 0.5f, Long = 0.95f, Tapped = 0.3f, Joy = 1, EggSize = 0.5f, Inside = 0.4f, Creaks = 0.15f, Slack = 0.15f, Beside = 2;
    static readonly Vector2 belly = new(-0.9f, -0.9f), onBody = new(0, 1.12f), outside = new(8, 0);

    /// <summary>How they lie inside, and in the basket.</summary>
    static readonly Vector2[] waiting = [new(0, -0.3f), new(-0.31f, 0.2f), new(0.31f, 0.2f)], nest = [new(-0.95f, 0.45f), new(0.95f, 0.45f), new(0, 0.55f)];

    readonly UserInput finger = new() { useClick = true, Interactable = false, Slack = Beside };
    readonly Node push = new("push"), pushMark = new Node("mark") { new Sprite("cast/things/touch_spot") { Order = 4 } }.Sized(0.8f).Hidden(), guideHand = new("hand");
    readonly Node top = new("top", 0, 0.5f), bottom = new("bottom", 0, -0.9f);
    readonly Vessel basket = new(LayEggActivity.Art + "basket") { Order = 6 };
    readonly Node basketPlace = new Node("basket", 3.1f, -2.35f).Sized(0.8f).Hidden();
    readonly Node[] eggs = [.. Enumerable.Range(0, Eggs)
        .Select(i => new Node("egg") { new Sprite($"{LayEggActivity.Art}egg#whole:{LayEggActivity.ColourOf(i)}") { Order = 3 } }.Sized(Inside))];
    readonly Mask tummy = Mask.Oval(1.4f, 1.9f);
    IdleHint hint = null!;
    float way, owed, heldFor, creak, pressedAt;
    bool wasHeld;

    protected override void OnCreate()
    {
        push.Position = onBody;
        push.Add(new Box(2.4f, 2.6f));
        push.Add(finger);
        push.Add(top, bottom, guideHand);
        guideHand.Add(new HandsGuideDrag { startSpot = top, endSpot = bottom, startDelay = 0 });
        push.Add(hint = new() { Every = 3, First = 0.5f, Show = () => push.Animate().Wait(3), Guide = guideHand, Enabled = false });
        push.Add(new Node("tummy") { tummy });
        // Added from last to first, so egg 0, which is pushed out first, comes last among the
        // siblings.
        for (int i = Eggs - 1; i >= 0; i--)
        {
            eggs[i].Position = waiting[i];
            eggs[i].Alpha = 0;
            eggs[i].Find<Sprite>()!.ShowIn(tummy);
            push.Add(eggs[i]);
        }
        // Hangs on the body bone, so that touch area, eggs and mask follow the patient's body;
        // hidden until the close-up is reached.
        Patient.Bone("body").Add(push.Hidden());
        basketPlace.Add(basket);
        Node.Add(basketPlace, pushMark);
        finger.onPress += _ => Feel(true);
        finger.Ended += _ => Feel(false);
    }

    public override async Flow Play()
    {
        await Room.Zoom(Nearer, belly, 1);
        push.Active = true;
        foreach (var egg in eggs) egg.FadeTo(0.75f, 0.6f);
        Sounds.Play("narr_vet_37");
        await Seconds(0.4f);
        for (int i = 0; i < Eggs; i++)
        {
            await Push(eggs[i]);
            await LeapIntoBasket(i);
        }
        push.Active = false;
        Aids.Praise("birth_4_particle", basketPlace.WorldPosition, 2.4f);
        await Seconds(Joy);
        Sounds.Play("birth_4_basket_disappear");
        await basketPlace.SlideOut(outside, 0.8f);
        // Not awaited: it waits for the monitor to lose its calm, and awaiting that here would
        // hold back WakeUp, the step that follows.
        Run(ShowTheMother());
    }

    /// <summary>
    /// Returns once the egg has gone 0.95 down. Holding moves it 0.5 a second, so a steady push
    /// takes about 1.9 seconds.
    /// </summary>
    async Flow Push(Node egg)
    {
        (way, owed, creak) = (0, 0, 0);
        egg.MoveTo(Vector2.Zero, 0.3f);
        egg.ScaleTo(EggSize, 0.3f);
        egg.FadeTo(1, 0.3f);
        finger.Interactable = hint.Enabled = true;
        for (; way < Long; await NextFrame)
        {
            // A held finger pushes at normal speed, or not at all once it is more than 0.15 above
            // where it was pressed. With no finger down, what a tap left owing is paid off at
            // double speed and never beyond the rest of it.
            float step = !finger.IsClicked ? MathF.Min(owed, 2 * Speed * Clock.Step) : IsPulledUp ? 0 : Speed * Clock.Step;
            if (!finger.IsClicked) owed -= step;
            if (step <= 0) continue;
            way += step;
            egg.Position.Y = -way;
            // Sounds a creak after each 0.15 of way, not of time, so a resting egg stays silent.
            if ((creak += step) < Creaks) continue;
            creak = 0;
            Sounds.Play("birth_4_egg_out_01");
        }
        // Must come before Feel(false), which would otherwise switch the hint on again. If that
        // call counts as a tap, the way it leaves owing is wiped when the next Push begins.
        finger.Interactable = hint.Enabled = false;
        Feel(false);
    }

    /// <summary>Against its way the egg does not move.</summary>
    bool IsPulledUp => Pointer.Position.Y > pressedAt + Slack;

    /// <summary>The finger is on the tummy, which gives way; a mere tap pushes a little, too.</summary>
    void Feel(bool isPushed)
    {
        // The end of a touch can be reported twice, by the finger and by Push; the second report
        // must change nothing.
        if (isPushed == wasHeld) return;
        wasHeld = isPushed;
        hint.Enabled = !isPushed && finger.Interactable;
        pushMark.Active = isPushed;
        Patient.Mood(isPushed ? "ouch" : null);
        pressedAt = Pointer.Position.Y;
        if (isPushed) Sounds.Play("birth_4_parrot_select");
        else if (heldFor < Tapped)
        {
            // Set, not added: quick taps do not pile up, each one starts the same share of the way
            // afresh.
            owed = ForSmallHands.Push * Long;
            Attention.Instance.Acknowledge();
        }
        heldFor = 0;
    }

    protected override void OnUpdate()
    {
        if (!wasHeld) return;
        heldFor += Clock.Step;
        pushMark.WorldPosition = Pointer.Position;
    }

    /// <summary>It pops out, waits for the basket, and leaps.</summary>
    async Flow LeapIntoBasket(int i)
    {
        var egg = eggs[i];
        Sounds.Play("birth_4_egg_out_02");
        Effects.Play(Effects.Burst(LayEggActivity.ColourOf(i) == "blue" ? Paint.Sky : Paint.Lime, 0.8f), egg.WorldPosition);
        // Freed from the tummy's mask, or it would vanish on leaving the oval. It also moves out
        // of push, which Play hides after the last egg.
        egg.Find<Sprite>()!.ShowIn(null);
        egg.MoveInto(Node);
        Room.Cheer();
        await egg.Animate().ScaleTo(egg.Scale * 1.25f, 0.15f).ScaleTo(egg.Scale, 0.2f);
        // The basket comes in for the first egg and stays for the others.
        if (i == 0)
        {
            basketPlace.Active = true;
            Sounds.Play("birth_4_basket_appear");
            await basketPlace.SlideIn(outside, 0.8f);
        }
        Sounds.Play("birth_4_egg_stick");
        egg.TurnBy(-360, 0.6f);
        await egg.JumpToWorld(basket.Inside.ToWorld(nest[i]), 2.2f, 0.6f);
        basket.Hold(egg);
        egg.Find<Sprite>()!.Order = 6;
        egg.Turn = 0;
        await basketPlace.Wobble(0.05f, 0.1f);
    }

    /// <summary>Once the parrot is awake, it sees what it has done.</summary>
    async Flow ShowTheMother()
    {
        await Until(() => !Room.Monitor.IsCalm);
        // Takes back the 8 units to the right from sliding out, so that the basket slides in to
        // its old place.
        basketPlace.Position -= outside;
        Sounds.Play("birth_4_basket_appear");
        await basketPlace.SlideIn(outside, 0.8f);
    }
}
