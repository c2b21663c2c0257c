namespace Purlo.Module;

/// <summary>The way out of the children's world: a lock that only grown-ups open.</summary>
public static class Parentgate
{
    static string Text(string key) => LocalizeResourceManager.GetStringByKey(key);

    /// <summary>Asks for a grown-up. <paramref name="onClose"/> runs however the lock is left, before <paramref name="onSuccess"/>.</summary>
    public static Kidslock Open(Action onSuccess, Action? onClose = null, int track = -1)
    {
        var popups = PopupManager.Instance;
        var gate = popups.Extension.CreateKidslockOrNull(Text("parents_gate"), Text("yellow"), Text("green"), Text("blue"), _ =>
        {
            popups.DestroyPopup();
            onSuccess();
        }, track);
        Sounds.Play("narr_grownups");
        gate.onDestroyed += onClose;
        return gate;
    }

    /// <summary>Opens a web page for a grown-up; without an address nothing happens.</summary>
    public static void OpenPage(string? url)
    {
        if (!string.IsNullOrEmpty(url)) Open(() => NativeManager.NativeBridge.OpenWebView(url));
    }
}
