using System.Net;
using System.Net.Sockets;
using System.Text;
using Purlo.Module;
namespace Tests;

public sealed class ServerTests : IDisposable
{
    /// <summary>A small server of our own that answers by path and remembers what it was sent.</summary>
    sealed class Server : IDisposable
    {
        readonly TcpListener listener = new(IPAddress.Loopback, 0);
        public List<string> Requests { get; } = [];
        public Dictionary<string, string> Answers { get; } = [];

        public Server()
        {
            listener.Start();
            Task.Run(async () => { while (true) _ = Answer(await listener.AcceptTcpClientAsync()); });
        }

        public string Address => $"http://{listener.LocalEndpoint}";

        async Task Answer(TcpClient client)
        {
            using var _ = client;
            var stream = client.GetStream();
            var text = new StringBuilder();
            var buffer = new byte[4096];
            int length = -1, start = 0;
            while (length < 0 || text.Length < start + length)
            {
                text.Append(Encoding.UTF8.GetString(buffer, 0, await stream.ReadAsync(buffer)));
                if (length >= 0 || (start = text.ToString().IndexOf("\r\n\r\n") + 4) < 4) continue;
                length = int.Parse(text.ToString().Split("Content-Length: ")[1].Split("\r\n")[0]);
            }
            string path = text.ToString().Split(' ')[1];
            lock (Requests) Requests.Add(path + " " + text.ToString()[start..]);
            if (!Answers.TryGetValue(path, out var answer)) { await Task.Delay(3000); return; }
            string status = answer.StartsWith("500") ? "500 Broken" : "200 OK";
            await stream.WriteAsync(Encoding.UTF8.GetBytes($"HTTP/1.1 {status}\r\nContent-Length: {Encoding.UTF8.GetByteCount(answer)}\r\nConnection: close\r\n\r\n{answer}"));
        }

        public void Dispose() => listener.Dispose();
    }

    const string Init = "/rpc/mobile/lumipa/main/init/v2/";
    readonly Server server = new();
    readonly List<string> log = [];
    public void Dispose() => server.Dispose();

    Play Start(string? address = null) => new(new Game(new()
    {
        Language = "French", Write = log.Add, Settings = new Dictionary<string, string> { ["server"] = address ?? server.Address, ["package"] = "our.games" },
    }));

    static T Ask<T>(Play play, Func<Flow<T>> request)
    {
        var asker = play.Game.Service<Asker>();
        T result = default!;
        async Flow Go() => result = await request();
        var asked = asker.Run(Go());
        play.Until(() => asked.IsEnded);
        return result;
    }
    sealed class Asker : Component;

    [Fact]
    public void A_start_up_answer_is_read_by_the_names_of_its_members()
    {
        server.Answers[Init] = """{ "success": "true", "extra": [1], "data": { "time": 5000, "apps": null, "init": { "maintenance": 1, "maintenance_info": { "end_date": 9007199254740993 } }, "localpush": [{ "tbl_key": "0" }] } }""";
        using var play = Start();
        var answer = Ask(play, ServerManager.Instance.InitRequest)!;
        Assert.Equal(("true", 9007199254740993, "0"), (answer.success, answer.data!.init!.maintenance_info!.end_date, answer.data.localpush[0].tbl_key));
        Assert.Empty(answer.data.apps);
        Assert.Equal($"{Init} package_name=our.games&os=android&language=french&version={AppVersion.Name}&code={AppVersion.Code}", server.Requests[0]);
        play.Wait(2);
        Assert.InRange(ServerManager.Instance.CurrentTimeMS, 6900, 7100);
    }

    [Fact]
    public void The_first_page_of_other_apps_and_log_entries_have_forms_of_their_own()
    {
        using var play = Start();
        server.Answers["/rpc/mobile/lumipa/main/more_app/v2/"] = server.Answers["/rpc/mobile/advertise/event"] = """{ "success": "true" }""";
        Assert.NotNull(Ask(play, () => ServerManager.Instance.MoreAppRequest(20)));
        Assert.NotNull(Ask(play, () => ServerManager.Instance.LogEventRequest("fair & fun", "show")));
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
    public void A_request_that_fails_gives_nothing_forgets_the_last_answer_and_is_logged_once(string? answer, string? address)
    {
        using var play = Start(address);
        ServerManager.Instance.Patience = TimeSpan.FromSeconds(0.5);
        if (address is null)
        {
            server.Answers[Init] = """{ "success": "true" }""";
            Assert.NotNull(Ask(play, ServerManager.Instance.InitRequest));
        }
        if (answer is null) server.Answers.Clear(); else server.Answers[Init] = answer;
        Assert.Null(Ask(play, ServerManager.Instance.InitRequest));
        Assert.Null(ServerManager.Instance.initResponse);
        Assert.Single(log);
    }

    [Fact]
    public void Without_a_server_the_program_answers_itself_and_nothing_can_be_sent()
    {
        using var play = Play.Start();
        var init = Ask(play, ServerManager.Instance.InitRequest)!;
        Assert.Equal(("true", 0), (init.success, init.data!.init!.maintenance));
        Assert.Equal(UnixTime.Milliseconds, ServerManager.Instance.CurrentTimeMS);
        Assert.NotEqual("true", Ask(play, () => ServerManager.Instance.ReviewRequest(2, "hm"))!.success);
    }
}
