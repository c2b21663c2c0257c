namespace Purlo.Module;

/// <summary>Lets the back key (Escape) complete the button on its node. Of several, the one shown last answers, if a finger could press it too.</summary>
public sealed class BackKey : Component
{
    sealed class Shown
    {
        public readonly List<BackKey> Keys = [];
        public long Answered = -1;
    }
    static Shown All => Game.Current.Service<Shown>();

    protected override void OnEnable() => All.Keys.Add(this);
    protected override void OnDisable() => All.Keys.Remove(this);

    protected override void OnUpdate()
    {
        if (!Game.Current.Keys.WasPressed(Key.Escape) || All.Keys[^1] != this || All.Answered == Game.Current.Ticks) return;
        All.Answered = Game.Current.Ticks;
        var button = Need<CustomUIButton>();
        if (InputManager.Instance.CanTouch(button)) button.OnComplete();
    }
}
