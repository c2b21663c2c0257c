namespace Purlo.Module;

/// <summary>The internet is needed, but not there: a grown-up is told. The one button ends the program; what was won is kept.</summary>
public static class NoInternet
{
    static string Text(string key) => LocalizeResourceManager.GetStringByKey(key);

    public static PopupBase Tell()
    {
        var popup = PopupManager.Instance.Extension.CreateInternetExceptionOrNull(Text("internet_error"), Text("confirm"), _ => Game.Current.WantsToClose = true);
        popup.SetActiveExitButton(false);
        return popup;
    }

    /// <summary>Waits as long as there is none, unless none is needed. Once it is back, play goes on by itself.</summary>
    public static async Flow IsOver()
    {
        if (ServerManager.IsBuiltIn || NativeManager.NativeBridge.IsInternetConnect()) return;
        var popup = Game.Current.Shown.OfType<ExceptionPopup>().FirstOrDefault() ?? Tell();
        await Until(NativeManager.NativeBridge.IsInternetConnect);
        PopupManager.Instance.Close(popup);
    }
}
