/*
 * Turns the child's drag into the sheet's Rolled value. Play first folds the edge by itself, then
 * opens the input; from then on OnUpdate works out a speed in each frame, moves the roll and lets
 * the grip follow it. At 0.9 it sets isFinished, for which Play is waiting, and Play closes the
 * rest.
 */
namespace Lumipa.Bakery;

/// <summary>The child rolls the sheet up. The roll follows the finger, also back, and runs on a little when it is let go.</summary>
public sealed class RollDecoRoll(RollSheet sheet) : RecipeStep("_rolling")
{
    const float Follow = 14, Friction = 3.5f, Fastest = 1.5f, Done = 0.9f, NearlyDone = 0.7f, Tap = 1.1f;

    /// <summary>How far the roll moves up the screen, from first to last.</summary>
    const float Way = (RollSide.Length - RollSheet.Fold) * RollSide.Flat;

    readonly Node grip = new("roll"), above = new("above");
    readonly UserInput input = new() { useClick = true, Interactable = false };
    IdleHint hint = null!;
    Vector2 pressed;
    float before, speed;
    bool isFinished;

    protected override void OnCreate()
    {
        var way = new Node("way") { new HandsGuideDrag { startSpot = grip, endSpot = above, startDelay = 0 } };
        hint = new() { First = 1, Every = 3, Guide = way, Show = () => grip.Animate().Wait(3), Enabled = false };
        grip.Add(input, new Box(RollSheet.Width + 0.6f, 2.2f), hint);
        Add(grip);
        Add(above);
        Add(way);
        input.onPress += _ => Take();
        input.Ended += _ => LetGo();
    }

    /// <summary>What has not been rolled in yet.</summary>
    int Lying => sheet.Filling.Children.Count(thing => thing.Active);

    public override async Flow Play()
    {
        Sounds.Play("narr_bakery_66");
        Sounds.Play("roll_9_sheet_fold");
        await sheet.Node.Value(-1, 0, 0.7f, share => sheet.Rolled = share).Ease(InOutQuad);
        Place();
        input.Interactable = hint.Enabled = true;
        await Until(() => isFinished);
        (input.Interactable, hint.Enabled) = (false, false);
        Sounds.Loop("roll_9_sheet_roll", false);
        await sheet.Node.Value(sheet.Rolled, 1, 0.2f, share => sheet.Rolled = share);
        Sounds.Play("roll_9_sheet_stick");
        Effects.Play(Effects.Sparkle(rim: new(RollSheet.Width, 1.8f)), sheet.Node.ToWorld(sheet.Roll));
        await sheet.Node.JumpTo(new(0, -1.5f), 0.9f, 0.55f);
        await sheet.Node.Squash(0.07f);
    }

    void Place()
    {
        grip.WorldPosition = sheet.Node.ToWorld(sheet.Roll);
        // The guide's hand ends where the roll would, so its way gets shorter as the roll grows.
        above.WorldPosition = grip.WorldPosition + new Vector2(0, Way * (1 - sheet.Rolled) + 0.4f);
    }

    void Take()
    {
        Sounds.Play("roll_9_sheet_select");
        hint.Enabled = false;
        (pressed, before) = (Pointer.Position, sheet.Rolled);
    }

    /// <summary>Who only taps on it gives it a push.</summary>
    void LetGo()
    {
        // A finger lifted after the end must not switch the hint on again.
        if (isFinished) return;
        hint.Enabled = true;
        // The push of 1.1 dies away by friction after about 0.31 of the way, so some three taps
        // are enough.
        if (Vector2.Distance(Pointer.Position, pressed) < ForSmallHands.Beside / 2 && MathF.Abs(sheet.Rolled - before) < 0.05f) speed = Tap;
    }

    protected override void OnUpdate()
    {
        if (!input.Interactable || isFinished) return;
        // The further the roll is behind the finger, the faster it goes: 0.05 behind gives 0.7 a
        // second, 0.2 would give 2.8 and is held at 1.5. Let go beyond 0.7, it runs to the end by
        // itself.
        if (input.IsClicked) speed = Math.Clamp((before + (Pointer.Position.Y - pressed.Y) / Way - sheet.Rolled) * Follow, -Fastest, Fastest);
        else speed = sheet.Rolled > NearlyDone ? Tap : speed * MathF.Exp(-Friction * Clock.Step);
        int lying = Lying;
        sheet.Rolled = Math.Clamp(sheet.Rolled + speed * Clock.Step, 0, 1);
        if (Lying < lying) Sounds.Play("roll_9_fruit");
        Sounds.Loop("roll_9_sheet_roll", MathF.Abs(speed) > 0.05f && sheet.Rolled is > 0 and < 1);
        Place();
        isFinished = sheet.Rolled >= Done;
    }

    protected override void OnDisable() => Sounds.Loop("roll_9_sheet_roll", false);
}
