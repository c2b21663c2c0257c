namespace Lumipa.Dinosaur;

/// <summary>The first fight begins with its three buttons, each at the moment when it helps: all stands still until the child has found it.</summary>
public sealed class ArenaTutorial(Bout bout, ArenaPanel buttons) : Component
{
    internal const string Key = "arenaTutorial";
    readonly Tutorial lesson = new();

    public static bool IsLearnt() => Saved.Has(Key);

    /// <summary>Everything waits for the child.</summary>
    public bool IsWaiting { get; private set; }

    protected override void OnCreate() => Node.Add(lesson);

    public async Flow Play()
    {
        var (mine, other) = (bout.Mine, bout.Other);
        await Until(() => mine.Touches(other));
        await Seconds(0.3f);
        await Teach(buttons.Strike, lesson.Tap);
        await Until(() => mine.Status is Fighter.Deed.idle or Fighter.Deed.walk && other.Status == Fighter.Deed.idle);
        await Seconds(1);

        mine.IsInvincible = true;
        while (other.Status != Fighter.Deed.skill)
        {
            other.Skill();
            await NextFrame;
        }
        await Teach(buttons.Shield, lesson.Hold);
        await Until(() => other.Status == Fighter.Deed.idle && mine.Status != Fighter.Deed.shield);
        await Seconds(0.8f);

        await Teach(buttons.Trick, lesson.Tap);
        await Until(() => mine.Status == Fighter.Deed.skill);
        await Until(() => mine.Status == Fighter.Deed.idle && other.Status == Fighter.Deed.idle);
        await Seconds(0.6f);
        mine.IsInvincible = false;
        mine.Recover();
        other.Recover();
        Saved.Set(Key, 1);
    }

    /// <summary>Over at the very touch that sets it off.</summary>
    async Flow Teach(ArenaButton button, Func<Node, Func<bool>, Flow> hint)
    {
        int before = button.Count;
        (IsWaiting, button.IsReady) = (true, true);
        await hint(button.Node, () => button.Count > before);
        IsWaiting = false;
        await Until(() => !Pointer.IsDown);
        button.IsReady = false;
    }
}
