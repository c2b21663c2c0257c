using System.Net;
using System.Net.Sockets;
using System.Text;
namespace Purlo.Module.Tests;

/// <summary>A small server of our own that answers by path and remembers what it was sent.</summary>
sealed class TestServer : IDisposable
{
    readonly TcpListener listener = new(IPAddress.Loopback, 0);
    public List<string> Requests { get; } = [];
    public Dictionary<string, string> Answers { get; } = [];
    public Dictionary<string, byte[]> Files { get; } = [];

    public TestServer()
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
            length = text.ToString().Split("Content-Length: ") is [_, var rest] ? int.Parse(rest.Split("\r\n")[0]) : 0;
        }
        string path = text.ToString().Split(' ')[1];
        lock (Requests) Requests.Add(path + " " + text.ToString()[start..]);
        var body = Files.GetValueOrDefault(path) ?? (Answers.TryGetValue(path, out var answer) ? Encoding.UTF8.GetBytes(answer) : null);
        if (body is null) { await Task.Delay(3000); return; }
        string status = body.AsSpan().StartsWith("500"u8) ? "500 Broken" : "200 OK";
        await stream.WriteAsync(Encoding.UTF8.GetBytes($"HTTP/1.1 {status}\r\nContent-Length: {body.Length}\r\nConnection: close\r\n\r\n"));
        await stream.WriteAsync(body);
    }

    public void Dispose() => listener.Dispose();
}

static class Asking
{
    sealed class Asker : Component;

    /// <summary>Waits for the result of a flow as a component would.</summary>
    public static T Ask<T>(this Play play, Func<Flow<T>> request)
    {
        T result = default!;
        async Flow Go() => result = await request();
        var asked = play.Game.Service<Asker>().Run(Go());
        play.Until(() => asked.IsEnded);
        return result;
    }
}
