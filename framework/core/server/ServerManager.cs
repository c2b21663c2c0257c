namespace Purlo.Module;

/// <summary>
/// The one client of the maker's server. Without an address in the setting "server" the answers come from files of the program,
/// so that everything works offline. A request that fails gives null and one line in the log.
/// </summary>
public sealed class ServerManager : IDisposable
{
    const string BuiltIn = "builtin";
    const int LargestAnswer = 4 << 20;

    readonly HttpClient client = new() { Timeout = Timeout.InfiniteTimeSpan, MaxResponseContentBufferSize = LargestAnswer };
    long answeredAt;

    public static ServerManager Instance => Game.Current.Service<ServerManager>();

    /// <summary>The last start-up answer, or null.</summary>
    public InitResponse? initResponse { get; private set; }

    /// <summary>The last page of the list of other apps, or null.</summary>
    public MoreAppResponse? moreAppResponse { get; private set; }

    /// <summary>A request ends after this time at the latest.</summary>
    public TimeSpan Patience { get; set; } = TimeSpan.FromSeconds(15);

    /// <summary>Writes requests, answers and fetched pictures to the log too, not only errors.</summary>
    public bool ShowLog { get; set; }

    /// <summary>The server's clock, as far as the last start-up answer tells it; otherwise our own.</summary>
    public long CurrentTimeMS => UnixTime.Milliseconds + (initResponse?.data is { } data ? data.time - answeredAt : 0);

    static string Setting(string name, string otherwise) => Game.Current.Options.Settings.GetValueOrDefault(name, otherwise);
    static string Address => Setting("server", BuiltIn);

    /// <summary>No real server is asked: nothing can be rated or sent.</summary>
    public static bool IsBuiltIn => Address == BuiltIn;

    /// <summary>Where the real server has something, or null without one.</summary>
    public static string? UrlOf(string path) => IsBuiltIn ? null : Address.TrimEnd('/') + path;
    public static string PackageName => Setting("package", "com.lumipa.pack");
    static string Language => Game.Current.Options.Language.ToLowerInvariant();

    /// <summary>Whether there is a way to the internet: any answer of the page that the setting "online" names will do. Without a real server none is needed, and that counts as yes.</summary>
    public async Flow<bool> IsOnline()
    {
        string page = Setting("online", Address);
        if (IsBuiltIn) return true;
        string? fault = await Outside(() => WhyNot(page));
        if (fault is not null) Log.Warn($"{page} does not answer: {fault}");
        return fault is null;
    }

    /// <summary>Why a page does not answer; null if it does.</summary>
    async Task<string?> WhyNot(string url)
    {
        try
        {
            using var request = new HttpRequestMessage(HttpMethod.Head, url);
            using var end = new CancellationTokenSource(Patience);
            using var answer = await client.SendAsync(request, end.Token);
            return null;
        }
        catch (Exception e) when (IsNoAnswer(e)) { return e.Message; }
    }

    /// <summary>Nobody answers there, or the setting is no address at all.</summary>
    static bool IsNoAnswer(Exception e) => e is HttpRequestException or TaskCanceledException or IOException or UriFormatException or InvalidOperationException or NotSupportedException;

    // ---- requests

    public async Flow<InitResponse?> InitRequest()
    {
        var answer = await RequestToServer<InitResponse>("/rpc/mobile/lumipa/main/init/v2/", BaseForm());
        answeredAt = UnixTime.Milliseconds;
        if (IsBuiltIn && answer?.data is { } data) data.time = answeredAt;
        return initResponse = answer;
    }

    /// <summary>One page of the maker's other apps; the first one, or the one after a key.</summary>
    public async Flow<MoreAppResponse?> MoreAppRequest(int count, string lastKey = "0") =>
        moreAppResponse = await RequestToServer<MoreAppResponse>("/rpc/mobile/lumipa/main/more_app/v2/", [.. BaseForm(), ("count", count), ("last_key", lastKey)]);

    public Flow<ReviewResponse?> ReviewRequest(int rateCount, string text) =>
        RequestToServer<ReviewResponse>("/rpc/mobile/lumipa/main/review", [.. BaseForm(), ("rate_count", rateCount), ("text", text)]);

    /// <summary>Tells where another app was shown: 1 for that place, 0 for the others.</summary>
    public Flow<LogResponse?> LogShowRequest(int home, int list, int banner, int popup, string popupPackage) =>
        RequestToServer<LogResponse>("/rpc/mobile/advertise/show", [.. LogForm(), ("home", home), ("list", list), ("banner", banner), ("popup", popup), ("popup_package", popupPackage)]);

    public Flow<LogResponse?> LogClickRequest(int home, int list, int banner, int popup, string clickPackage) =>
        RequestToServer<LogResponse>("/rpc/mobile/advertise/click", [.. LogForm(), ("home", home), ("list", list), ("banner", banner), ("popup", popup), ("click_package", clickPackage)]);

    public Flow<LogResponse?> LogEventRequest(string eventName, string type) =>
        RequestToServer<LogResponse>("/rpc/mobile/advertise/event", [.. LogForm(), ("event_name", eventName), ("type", type)]);

    static (string, object)[] BaseForm() =>
        [("package_name", PackageName), ("os", "android"), ("language", Language), ("version", AppVersion.Name), ("code", NativeManager.NativeBridge.GetVersionCode())];

    static (string, object)[] LogForm() => [("package", PackageName), ("os", "android"), ("country", Language)];

    // ---- one exchange

    async Flow<T?> RequestToServer<T>(string path, (string Name, object Value)[] form) where T : ResponseBase
    {
        if (UrlOf(path) is not { } url) return ServerAnswer.Read<T>(Content.Text($"framework/core/server/builtin/{path.Trim('/').Split('/').Last(p => p != "v2")}.json") ?? """{ "success": "false" }""").Answer;
        if (ShowLog) Log.Info($"<color=blue>Request :</color> url:{url}\n{string.Join('&', form.Select(f => f.Name + "=" + f.Value))}");
        var (body, error) = await Outside(() => Send(url, form));
        T? answer = null;
        if (error is null) (answer, error) = ServerAnswer.Read<T>(body);
        if (answer is null) Log.Warn($"<color=red>Error :</color> {url}: {error}");
        else if (ShowLog) Log.Info($"<color=green>Response :</color> {body}");
        return answer;
    }

    async Task<(string Body, string? Error)> Send(string url, (string Name, object Value)[] form)
    {
        try
        {
            using var content = new FormUrlEncodedContent(form.Select(f => KeyValuePair.Create(f.Name, f.Value.ToString()!)));
            using var end = new CancellationTokenSource(Patience);
            using var answer = await client.PostAsync(url, content, end.Token);
            return (await answer.Content.ReadAsStringAsync(), answer.IsSuccessStatusCode ? null : $"status {(int)answer.StatusCode}");
        }
        catch (Exception e) when (IsNoAnswer(e)) { return ("", e.Message); }
    }

    public void Dispose() => client.Dispose();
}
