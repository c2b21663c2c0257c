namespace Lumipa.Runner;

/// <summary>One of four friends who are always on holiday exactly where something happens, and dressed for it.</summary>
public sealed class Tourist(string who, string line) : Component
{
    const float Tall = 2.75f, HatSize = 1.8f;
    const int Order = 12;

    /// <summary>Who they are, what each says, and where he stands.</summary>
    public static readonly (string Who, string Line, float X)[] All = [("tovu", "narr_brisko_80", -5.5f), ("brunk", "narr_brisko_81", -4.15f), ("qern", "narr_brisko_82", 4.15f), ("marro", "narr_brisko_83", 5.5f)];

    readonly Puppet body = new(who) { Height = Tall, Order = Order };

    public required HeroWorld World { get; init; }

    protected override void OnCreate()
    {
        Node.Add(body);
        Dress(body, World);
        Node.Add(new Box(1.2f, Tall) { Offset = new(0, Tall / 2) }, new Ticklish(body, $"end_{who}_touch") { Pastime = "marvel" });
        body.Play("marvel", loop: true);
    }

    /// <summary>He wears what one wears there.</summary>
    public static void Dress(Puppet tourist, HeroWorld world) => tourist.Hold("hat", new("runner/thanks/hat:" + world.Name), HatSize);

    /// <summary>He hops to the front, so that everybody sees who speaks.</summary>
    public async Flow Thank()
    {
        var place = Node.Position;
        body.Order = Order + 1;
        Node.JumpTo(place - new Vector2(0.3f * MathF.Sign(place.X), 0.45f), 0.5f, 0.4f);
        body.Play("thank");
        body.Queue(who switch { "tovu" => "laugh", "brunk" => "relieved_2", "qern" => "shy", _ => "glad" }, loop: true);
        await body.Speak(Sounds.Play(line));
        Node.JumpTo(place, 0.3f, 0.35f).OnDone(() => body.Order = Order);
    }

    public void Cheer() => body.Play(who is "brunk" or "marro" ? "clap" : "cheer", loop: true);
}
