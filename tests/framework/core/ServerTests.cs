namespace Purlo.Module.Tests;

public sealed class ServerTests : IDisposable
{
    const string Init = "/rpc/mobile/lumipa/main/init/v2/";
    readonly TestServer server = new();
    readonly List<string> log = [];
    public void Dispose() => server.Dispose();

    Play Start(string? address = null) => new(new Game(new()
    {
        Language = "French", Write = log.Add, Settings = new Dictionary<string, string> { ["server"] = address ?? server.Address, ["package"] = "our.games" },
    }));

    [Fact]
    public void A_start_up_answer_is_read_by_the_names_of_its_members()
    {
        server.Answers[Init] = """{ "success": true, "extra": [1], "data": { "time": "5000", "apps": null, "init": { "maintenance": "1", "maintenance_info": { "end_date": 9007199254740993 } }, "localpush": [null, { "tbl_key": 0 }] } }""";
        using var play = Start();
        var answer = play.Ask(ServerManager.Instance.InitRequest)!;
        Assert.Equal(("true", 9007199254740993, "0"), (answer.success, answer.data!.init!.maintenance_info!.end_date, answer.data.localpush[0].tbl_key));
        Assert.Empty(answer.data.apps);
        Assert.Equal($"{Init} package_name=our.games&os=android&language=french&version={AppVersion.Name}&code={NativeManager.NativeBridge.GetVersionCode()}", server.Requests[0]);
        play.Wait(2);
        Assert.InRange(ServerManager.Instance.CurrentTimeMS, 6900, 7100);
    }

    [Fact]
    public void The_first_page_of_other_apps_and_log_entries_have_forms_of_their_own()
    {
        using var play = Start();
        server.Answers["/rpc/mobile/lumipa/main/more_app/v2/"] = server.Answers["/rpc/mobile/advertise/event"] = """{ "success": "true" }""";
        Assert.NotNull(play.Ask(() => ServerManager.Instance.MoreAppRequest(20)));
        Assert.NotNull(play.Ask(() => ServerManager.Instance.LogEventRequest("fair & fun", "show")));
        Assert.EndsWith("&count=20&last_key=0", server.Requests[0]);
        Assert.Equal("/rpc/mobile/advertise/event package=our.games&os=android&country=french&event_name=fair+%26+fun&type=show", server.Requests[1]);
    }

    [Theory]
    [InlineData("500 sorry", null)]
    [InlineData("<html>", null)]
    [InlineData("[]", null)]
    [InlineData(null, null)]                        // never answers
    [InlineData("{}", "http://127.0.0.1:1")]        // refused
    [InlineData("{}", "no address")]
    [InlineData("{}", "localhost:2021")]            // "http://" is missing
    public void A_request_that_fails_gives_nothing_forgets_the_last_answer_and_is_logged_once(string? answer, string? address)
    {
        using var play = Start(address);
        if (address is null)
        {
            server.Answers[Init] = """{ "success": "true" }""";
            Assert.NotNull(play.Ask(ServerManager.Instance.InitRequest));
        }
        if (answer is null)
        {
            server.Answers.Clear();
            ServerManager.Instance.Patience = TimeSpan.FromSeconds(0.5);
        }
        else server.Answers[Init] = answer;
        Assert.Null(play.Ask(ServerManager.Instance.InitRequest));
        Assert.Null(ServerManager.Instance.initResponse);
        Assert.Contains("Error :", Assert.Single(log));
    }

    [Fact]
    public void Without_a_server_the_program_answers_itself_and_nothing_can_be_sent()
    {
        using var play = Play.Start();
        Assert.Equal(UnixTime.Milliseconds, ServerManager.Instance.CurrentTimeMS);
        var init = play.Ask(ServerManager.Instance.InitRequest)!;
        Assert.Equal(("true", 0), (init.success, init.data!.init!.maintenance));
        Assert.Equal(UnixTime.Milliseconds, ServerManager.Instance.CurrentTimeMS);
        Assert.NotEqual("true", play.Ask(() => ServerManager.Instance.ReviewRequest(2, "hm"))!.success);
    }
}
