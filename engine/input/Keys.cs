namespace Toybox;

/// <summary>The few keys a game for small children listens to.</summary>
public enum Key { Escape, Enter, Space, Backspace, Left, Right, Up, Down, F1, F2, F3, F4, F5 }

/// <summary>Keys pressed in this frame, those that are held, and typed text.</summary>
public sealed class Keys
{
    readonly HashSet<Key> pressed = [], held = [];

    public event Action<Key>? Pressed;
    public event Action<string>? Typed;

    /// <summary>Somebody waits for text.</summary>
    internal bool AreTyped => Typed is not null;

    public bool WasPressed(Key key) => pressed.Contains(key);
    public bool IsHeld(Key key) => held.Contains(key);
    public void Press(Key key) { pressed.Add(key); held.Add(key); Tell(Pressed, key); }
    public void Release(Key key) => held.Remove(key);
    internal void ReleaseAll() => held.Clear();
    public void Type(string text) => Tell(Typed, text);

    static void Tell<T>(Action<T>? listeners, T what)
    {
        try { listeners?.Invoke(what); }
        catch (Exception e) { Game.Current.Report($"the key {what}", e); }
    }

    internal void EndFrame() => pressed.Clear();
}
