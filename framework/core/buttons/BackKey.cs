namespace Purlo.Module;

/// <summary>Lets the back key (Escape) complete the button on its node. Of several, the one shown last answers, if a finger could press it too. Who presses key or button while a new scene is still being uncovered is not asked again: it completes as soon as it can.</summary>
public sealed class BackKey : Component
{
    sealed class Shown
    {
        public readonly List<BackKey> Keys = [];
        public long Answered = -1;
    }
    static Shown All => Game.Current.Service<Shown>();

    bool isWanted;

    static bool IsUncovering => ScreenEffectManager.Instance.Extension.IsUncovering;

    protected override void OnEnable()
    {
        All.Keys.Add(this);
        Game.Current.Pointer.Pressed += Remember;
    }

    protected override void OnDisable()
    {
        All.Keys.Remove(this);
        Game.Current.Pointer.Pressed -= Remember;
        isWanted = false;
    }

    void Remember() => isWanted |= IsUncovering && Need<CustomUIButton>().Distance(Pointer.Position) <= 0;

    protected override void OnUpdate()
    {
        if (Game.Current.Keys.WasPressed(Key.Escape) && All.Keys[^1] == this && All.Answered != Game.Current.Ticks)
        {
            All.Answered = Game.Current.Ticks;
            isWanted = true;
        }
        if (!isWanted || IsUncovering) return;
        isWanted = false;
        var button = Need<CustomUIButton>();
        if (InputManager.Instance.CanTouch(button)) button.OnComplete();
    }
}
