namespace Shell;

/// <summary>The side column for grown-ups: the maker's video channel and one other app. It is empty unless the server fills it.</summary>
public sealed class SideAds : Component
{
    const float Size = 0.95f, Spacing = 1.05f;
    static ServerManager Server => ServerManager.Instance;

    /// <summary>Asks the server once more if the program started without an answer.</summary>
    public async Flow Init()
    {
        if (Server.initResponse?.data is null) await Server.InitRequest();
        if (Server.initResponse?.data is not { init.use_mores: { } uses } data) return;
        if (uses.youtube == 1 && data.youtube is { } channel)
            await Show(0, channel.img, "home_ad_youtube", "youtube", () => NativeManager.NativeBridge.ShowYoutube(channel.link));
        if (uses.home_apps == 1 && data.apps.FirstOrDefault(a => a.package_name != ServerManager.PackageName) is { } app)
            await Show(1, app.img_url, "home_ad_app", app.package_name, () => NativeManager.NativeBridge.MoreApp(app.package_name));
    }

    async Flow Show(int place, string picture, string entry, string package, Action open)
    {
        var found = await WebTextureCache.Instance.GetSprite(picture) ?? "cast/ui/button:more";
        float fit = Size / Math.Max(found.Size.X, found.Size.Y);
        Node.Add(Buttons.Make(found, new Box(Size / fit, Size / fit), () => Parentgate.Open(() =>
        {
            open();
            FirebaseManager.Instance.GameEntry(entry);
            Run(Server.LogClickRequest(1, 0, 0, 0, package));
        })).Sized(fit).Moved(0, -place * Spacing));
    }
}
