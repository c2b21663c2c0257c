namespace Shell;

/// <summary>What the server says: how things stand, and the whole list of other apps, page by page. Without an address the answers come from the program itself.</summary>
public sealed class ServerCorner : Corner
{
    const int Page = 3;
    static ServerManager Server => ServerManager.Instance;
    readonly Label answer = new("", 0.32f) { Width = 9, Height = 2.6f, Color = Paint.Ink };

    public override string Title => "ServerManager";
    public override string Task => "Ask how things stand, or for all other apps";

    protected internal override void Build()
    {
        Add(new Node("answer", 0, 0.4f) { answer });
        Add(WideButton.Make("init", () => Run(Ask()), "blue").Moved(-2, -1.9f));
        Add(WideButton.Make("apps", () => Run(AskForApps()), "blue").Moved(2, -1.9f));
    }

    async Flow Ask() => answer.Text = await Server.InitRequest() is { data.init: { } init } asked
        ? $"success: {asked.success}, maintenance: {init.maintenance}, least version: {init.force_version}, banner: {init.use_admob?.banner}, apps: {asked.data.apps.Count}" : "no answer";

    async Flow AskForApps()
    {
        int pages = 0, apps = 0;
        for (string key = "0"; key != ""; pages++)
        {
            if ((await Server.MoreAppRequest(Page, key))?.data is not { } data) break;
            (key, apps) = (data.last_key, apps + data.apps.Count);
        }
        answer.Text = $"{apps} apps on {pages} pages";
    }

    public override void Try(Play play)
    {
        play.Tap(play.The<WideButton>("init"));
        play.Until(() => answer.Text.StartsWith("success: true", StringComparison.Ordinal), "the server answers");
        play.Tap(play.The<WideButton>("apps"));
        play.Until(() => answer.Text.EndsWith("pages", StringComparison.Ordinal), "the list comes to its end");
    }
}
