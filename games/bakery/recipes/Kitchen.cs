namespace Lumipa.Bakery;

/// <summary>The kitchen of all recipes, in the colours of this one. Whoever has ordered looks in at the window and is glad about everything the child does.</summary>
public sealed class Kitchen(BakeryRecipe recipe) : Component
{
    static readonly string[] joys = ["clap", "joy_2", "cheer"];
    readonly Puppet guest = new(Guest) { Height = 3.1f, Rest = "wait" };
    readonly Mask window = Mask.Box(2.78f, 2.4f);
    readonly Node shelf = new("shelf", -0.14f, 0.6f);
    int done;

    /// <summary>Who has ordered.</summary>
    public static string Guest => BakeryNames.CustomerNamed(BakeryRecord.Shop.CustomerIndex)!;

    public StandMixer Mixer { get; } = new();

    protected override void OnCreate()
    {
        string look = BakeryNames.NameOf((int)recipe);
        Node.Add(new Backdrop("bakery/recipes/kitchen:" + look));
        shelf.Add(new Sprite("bakery/recipes/shelf#board:" + look));
        shelf.Add(new Node("friend") { new Sprite("bakery/recipes/shelf#friend:" + look), new Box(1, 0.9f) { Offset = new(0, 0.45f) }, new Ticklish("place_touched") });
        Node.Add(shelf);
        Node.Add(new Node("mixer") { Mixer });
        Node.Add(new Node("window", 2.85f, 2.88f) { window, new Node("guest", 0, -2.5f) { guest, new Box(2, 2) { Offset = new(0, 2.1f) }, new Ticklish(guest, $"kitchen_{Guest}_joy", "clap") { Pastime = "wait" } } });
        guest.ShowIn(window);
    }

    public void Cheer()
    {
        guest.Play(joys[done++ % joys.Length]);
        Mixer.Cheer();
        Sounds.Play($"kitchen_{Guest}_joy");
    }

    /// <summary>Nothing looks out behind what is large: the shelf with its friend is gone then, and behind an oven the mixer.</summary>
    public void MakeRoom(bool isLarge, bool isOven) => (shelf.Active, Mixer.Node.Active) = (!isLarge, !isOven);

    /// <summary>The guest goes from the window to the table.</summary>
    public void Vacate() => guest.Node.MoveY(-7, 0.8f).Ease(InBack);
}
