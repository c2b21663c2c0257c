namespace Lumipa.Birthday;

/// <summary>A room in which something good to eat is made.</summary>
/// <param name="place">The drawing of the room, as <see cref="Kitchen"/> with a skin.</param>
public abstract class KitchenScene(string place) : WorkScene
{
    protected const string Kitchen = "birthday/cooking/kitchen:";
    const float Clear = 0.5f;

    /// <summary>White plates can be seen on them.</summary>
    protected static readonly Color Cards = Color.FromHex("#BFE3EE");

    protected static SaveData Made => DataMNG.Instance.saveData;

    protected override void Build() => Add(new Node("place") { new Workroom(place) });

    /// <summary>It fills while a tool works.</summary>
    protected static Gauge Gauge() => new() { Marker = "birthday/cooking/marker" };

    /// <summary>A spoon on which more and more of what it stirs is left.</summary>
    protected static Picture[] Spoons(string taste) => [.. new[] { "clean", "some", "full" }.Select(skin => new Picture("birthday/cooking/spoon:" + skin).With("taste", taste))];

    /// <summary>A choice from a bar, of which there is one: what is tried on is shown at once, and kept when the child says yes.</summary>
    /// <param name="look">What a kind looks like there, on the node of the present.</param>
    protected static DecoBar Choice(string[] kinds, Func<int, Node> look, Node present, Shape area, Func<int, Node> show, Action<int> keep, ToolSounds sound, string stickSound)
    {
        int chosen = 0;
        var bar = new DecoBar
        {
            Goods = new() { Count = kinds.Length, Look = look, Cards = Cards }, Sound = sound, StickSound = stickSound, Places = () => [new(present, area)],
            Preview = kind => look(kind).Faded(Clear), Put = pick => Admire(show(chosen = pick.Item)),
        };
        bar.Chosen += () =>
        {
            keep(chosen);
            DataMNG.SaveData();
        };
        return bar;
    }

    /// <summary>Something new sits there, and shines.</summary>
    protected static void Admire(Node part)
    {
        var area = part.All<Sprite>().Where(s => s.Node.IsShown || s.Node == part).Aggregate(Rect.Empty, (all, s) => all.Join(s.Bounds));
        part.Wobble(0.06f, 0.08f);
        Effects.Play(Effects.Sparkle(size: Math.Min(area.Width, area.Height), rim: new(Math.Max(0, area.Width - area.Height), 0)), area.Center);
    }
}
