using Purlo.Module;
using Purlo.Module.Tests;
namespace Shell.Tests;

/// <summary>What a real server can make of the start and the home.</summary>
public sealed class ServerStartTests : IDisposable
{
    const string Init = "/rpc/mobile/lumipa/main/init/v2/", Review = "/rpc/mobile/lumipa/main/review";
    readonly TestServer server = new();
    readonly List<string> log = [];
    Play? play;
    public void Dispose() { play?.Dispose(); server.Dispose(); }

    Play Start(string init, params (string Key, int Value)[] saved)
    {
        server.Answers["/"] = "online";
        Answer(init);
        foreach (string path in (string[])["show", "click", "event"]) server.Answers["/rpc/mobile/advertise/" + path] = """{ "success": "true" }""";
        play = new(new Game(new() { IsStrict = true, Write = log.Add, Settings = new Dictionary<string, string> { ["server"] = server.Address, ["package"] = "our.games" } })) { AllowsMissing = true };
        foreach (var (key, value) in saved) Saved.Set(key, value);
        play.Game.Scenes.Open("2.Splash");
        return play;
    }

    void Answer(string init, string data = "\"personalInfoGet\": 0") => server.Answers[Init] = $$"""
        { "success": "true", "data": { "privacy_url": "http://127.0.0.1/privacy", "init": { "store_link": "http://127.0.0.1/store?id=our.games", {{init}} }, {{data}} } }
        """;

    void UnlockAsGrownUp()
    {
        play!.Wait(0.6f);
        HomePlay.OpenLock(play, play.The<Kidslock>());
        play.Until(() => !play.Every<Kidslock>().Any());
        play.Wait(0.5f);
    }

    [Theory]
    [InlineData("maintenance", "\"maintenance\": 1, \"maintenance_info\": { \"start_date\": 0, \"end_date\": 4102444800000 }")]
    [InlineData("endless", "\"maintenance\": 1, \"maintenance_info\": { \"end_date\": 9223372036854775807 }")]
    [InlineData("update", "\"force_version\": \"999.0\"")]
    public void The_server_can_stop_the_start(string what, string init)
    {
        var play = Start(init);
        var popup = play.The<PopupBase>();
        play.Wait(3);
        play.Picture("server_" + what);
        Assert.Equal("2.Splash", Scenes.Name);
        play.Tap(popup.Node.Find<WideButton>()!);
        if (what == "update")
        {
            UnlockAsGrownUp();
            Assert.Contains(log, l => l.Contains("http://127.0.0.1/store"));
        }
        play.Wait(0.5f);
        Assert.True(play.Game.WantsToClose);
    }

    [Fact]
    public void A_notice_comes_first_then_the_stars_and_a_letter_counts_only_when_it_was_taken()
    {
        var play = Start("\"notice_info\": { \"tbl_key\": \"7\", \"text\": \"Hello parents\", \"interval\": 1000 }", ("review_count", 3));
        var notice = play.The<WideButton>();
        play.Wait(0.6f);
        play.Picture("server_notice");
        Assert.Empty(play.Every<ReviewStar>());
        play.Tap(notice);

        var stars = play.The<ReviewStar>();
        play.Wait(0.6f);
        play.Picture("server_stars");
        play.Tap(stars.Node.All<CustomUIButton>().Skip(1).First());
        UnlockAsGrownUp();
        play.The<ReviewInput>();
        play.Game.Keys.Type("More dinosaurs");
        play.Wait(0.6f);
        play.Picture("server_letter");
        server.Answers[Review] = """{ "success": "false" }""";
        play.Tap(play.The<WideButton>());
        play.Wait(1);
        Assert.Equal(0, Saved.Get("review_sent", 0));
        Assert.Contains(server.Requests, r => r.StartsWith(Review) && r.Contains("text=More+dinosaurs"));
        Assert.Equal(4, Saved.Get("review_count", 0));

        // Again from the settings, and this time it is taken: the settings close with it.
        server.Answers[Review] = """{ "success": "true" }""";
        play.Tap(play.The<CustomUIButton>("settings"));
        UnlockAsGrownUp();
        play.Picture("server_settings");
        play.Tap(play.The<Setting>().Node.Find<WideButton>()!);
        play.Wait(0.5f);
        play.Tap(play.The<ReviewStar>().Node.All<CustomUIButton>().Skip(1).First());
        play.The<ReviewInput>();
        play.Game.Keys.Type("Thank you");
        play.Wait(0.6f);
        play.Tap(play.The<WideButton>());
        play.Until(() => !play.Every<PopupBase>().Any(), "the settings close");
        Assert.Equal(1, Saved.Get("review_sent", 0));
    }

    [Fact]
    public void News_and_other_apps_come_one_after_another_and_only_when_they_are_due()
    {
        const string Apps = """[{ "package_name": "our.games" }, { "package_name": "b", "view_order": 2, "img_text": "App B" }, { "package_name": "a", "view_order": 1, "img_text": "App A" }]""";
        var play = Start("\"use_popup\": 0");
        string Shown(int news, int round)
        {
            Answer($$"""
                "use_popup": 1, "reset_popup": {{round}}, "event_info": [{ "tbl_key": "1", "btn_text": "Party", "interval": 1000000, "fix_date": {{news}} }]
                """, $"\"popup\": {Apps}");
            play.Go("2.Splash");
            play.UntilOpen("3.Home");
            var seen = new List<string>();
            for (play.Wait(1.5f); play.Every<Advertisement>().FirstOrDefault() is { } popup; play.Wait(1.5f))
            {
                seen.Add(popup.Node.All<Label>().First(l => l.Text != Define.NAME).Text);
                play.Game.Keys.Press(Key.Escape);
            }
            return string.Join(", ", seen);
        }

        Assert.Equal("Party, App A", Shown(news: 1, round: 1));
        Assert.Equal("", Shown(news: 1, round: 1));
        Assert.Equal("App B", Shown(news: 1, round: 2));
        Assert.Equal("Party, App A", Shown(news: 2, round: 3));
    }

    [Fact]
    public void The_page_of_other_apps_grows_as_it_is_pulled_up_and_never_shows_our_own()
    {
        var play = Start("\"use_mores\": { \"more_apps\": 1 }");
        play.UntilOpen("3.Home");
        play.Wait(2);
        string App(int i) => $$"""{ "package_name": "{{(i == 2 ? "our.games" : "app" + i)}}", "view_order": {{i}}, "ad_name": "Another game {{i}}" }""";
        string Page(string key, int from) => $$"""{ "success": "true", "data": { "last_key": "{{key}}", "use_banner": 1, "banners": [{ "package_name": "app1", "img_text": "New" }, { "package_name": "app3", "img_text": "Newer" }], "apps": [{{string.Join(",", Enumerable.Range(from, 10).Select(App))}}] } }""";
        server.Answers["/rpc/mobile/lumipa/main/more_app/v2/"] = Page("10", 0);
        MoreAppPage.Open();
        play.Until(() => play.Every<Label>().Count(l => l.Text.StartsWith("Another")) > 0);
        play.Wait(0.5f);
        play.Picture("server_apps");
        play.Pictures("server_apps");
        server.Answers["/rpc/mobile/lumipa/main/more_app/v2/"] = Page("", 10);
        play.Press(new Vector2(2, -3));
        play.Move(new(2, 3));
        play.Release();
        play.Wait(1);
        var names = play.Every<Label>().Select(l => l.Text).Where(t => t.StartsWith("Another")).ToArray();
        Assert.Equal(19, names.Length);
        Assert.DoesNotContain("Another game 2", names);

        var banners = play.The<LoopBanner>();
        play.Move(new(2, -3));
        play.Press(new Vector2(2, 3));
        play.Move(new(2, -3));
        play.Release();
        play.Wait(1);
        play.Press(banners.Node.WorldPosition + new Vector2(1, 0));
        play.Move(banners.Node.WorldPosition + new Vector2(-4, 0));
        play.Release();
        play.Wait(1);
        Assert.Equal(1, banners.currentPage);
        play.Press(banners.Node.WorldPosition + new Vector2(5, 0));         // the next one, which peeps in at the side
        play.Release();
        Assert.Contains(log, l => l.Contains("id=app1"));
    }
}
