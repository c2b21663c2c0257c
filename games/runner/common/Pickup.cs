namespace Lumipa.Runner;

/// <summary>Something on the way that can be taken: jelly, or a power. It bobs a little, each a moment after its neighbour, so that a wave runs along a row.</summary>
public sealed class Pickup : Component
{
    const float Radius = 0.25f, Bob = 0.05f, Pull = 9;
    static readonly string[] colors = ["red", "orange", "yellow", "green", "blue", "violet"], friends = ["bimo", "nuva", "wumwum", "diro"];
    static readonly Vector2 inFront = new(0.3f, 0);

    Node? magnet;
    float home;

    public required EItemType myItemType { get; init; }

    /// <summary>Its place in the order in which jelly lies on the way: rows shine like a rainbow.</summary>
    public int Number { get; init; }
    public bool IsJelly => myItemType <= EItemType.JellySmall;

    /// <summary>So much it counts.</summary>
    public int Worth => myItemType switch { EItemType.JellySmall => 1, EItemType.JellyMiddle => 3, EItemType.JellyBig => 8, _ => 0 };

    /// <summary>The kind that a sign in a map stands for.</summary>
    public static EItemType? JellyOf(char sign) => sign switch { 'o' => EItemType.JellySmall, 'O' => EItemType.JellyMiddle, '@' => EItemType.JellyBig, _ => null };

    protected override void OnCreate()
    {
        home = Node.Position.Y;
        var look = new Node("look") { new Sprite(myItemType switch
        {
            EItemType.JellySmall => "runner/common/jelly:" + colors[Number % colors.Length],
            EItemType.JellyMiddle => "runner/common/jelly:" + friends[Number % friends.Length],
            EItemType.JellyBig => "runner/common/jelly:big",
            EItemType.Skill => "runner/common/power:" + HeroLook.NameOf(GameManager.Instance.heroKind),
            _ => "runner/common/power:" + myItemType.ToString().ToLowerInvariant(),
        }) { Order = 3 } };
        Node.Add(look);
        Node.Add(new Circle(IsJelly ? Radius : 2 * Radius));
        if (!IsJelly) look.Breathe(1.12f, 0.5f);
    }

    protected override void OnUpdate()
    {
        if (magnet is not null) Node.WorldPosition += (magnet.WorldPosition + inFront - Node.WorldPosition) * Math.Min(1, Clock.Step * Pull);
        else Node.Position.Y = home + Bob * MathF.Sin(Clock.Time * 4 - Node.WorldPosition.X);
    }

    /// <summary>From now on it flies to somebody.</summary>
    public void OnDragging(Node target) => magnet ??= target;
}
