/*
 * Each press on the machine fires Spits, Serve puts a new piece on the table, and the guest's Ate
 * event brings the eaten piece to Count. Build wires these callbacks. Play waits for the eaten
 * counter they raise, then grows the baby and leaves for the park. They share the food field,
 * which holds the newest piece and is null once that piece is eaten.
 */
namespace Lumipa.Dinosaur;

/// <summary>A baby sits at the table. After three bites of what it likes it is a baby no longer.</summary>
[Scene(Road.Feeding)]
public sealed class FeedingScene : ContentScene
{
    const int Enough = 3;
    static readonly Vector2 away = new(0, -4), plate = new(2.1f, -1.62f);

    readonly DinosaurData baby = Journey.Instance.Guest ?? new() { dinosaur = Journey.Instance.Dinosaur };
    readonly FoodMachine machine = new();
    /// <summary>
    /// Each bite fills the gauge by 1, so gaugeMax must equal Enough; the marks are literals and
    /// have to change along with it.
    /// </summary>
    readonly Gauge gauge = new() { gaugeMax = Enough, Marks = [1, 2, 3], Order = Shelf.Menu, AppearSound = "park_3_bar_appear", DisappearSound = "park_3_bar_disappear" };
    readonly Node table = new("table", plate.X, plate.Y);
    readonly EatingBaby guest;
    Food? food;
    int eaten;

    /// <summary>
    /// Made here because a field initializer cannot read the instance field baby.
    /// </summary>
    public FeedingScene() => guest = new(baby);

    protected override string Music => "bgm_park_02";
    protected override void Leave() => new SceneChange { Scene = Road.Park, HasAdvert = true }.Start();

    protected override void Build()
    {
        Add(new Node("place") { new Backdrop("dinosaur/park/feeding/corner") { Order = -1 } });
        Add(new Node("baby", -2.2f, -2.65f) { guest });
        table.Add(new Sprite("dinosaur/park/feeding/table") { Order = 4 });
        Add(table);
        Add(new Node("machine", plate.X, 1.2f) { machine }.Sized(0.86f));
        Add(new Node("gauge", -5.45f, -0.5f) { gauge }.Sized(0.8f).Hidden());
        machine.Spits += Serve;
        // Both lambdas read the food field anew at each call, so they follow the current piece and
        // fall back when there is none.
        guest.Smells = () => food?.Node.WorldPosition;
        machine.Watches = () => food is { IsHeld: true } ? food.Node.WorldPosition : guest.Mouth;
        guest.Ate += Count;
    }

    protected override async Flow Play()
    {
        FirebaseManager.Instance.SessionStart($"{baby.dinosaur}_Evolution");
        Sounds.Play("narr_dino_28");
        Run(gauge.Come());
        await machine.Come();
        machine.IsReady = machine.IsWanted = true;
        await Until(() => eaten == Enough);
        Exit.Active = false;                                    // from now on it is grown, whatever happens
        Herd.Instance.Grow(baby);
        Journey.Instance.Returns = baby;
        food?.ThrowAway();
        Run(machine.Leave());
        Run(gauge.Leave());
        table.MoveBy(away, 0.9f).Ease(InBack);
        await guest.Grow();
        Leave();
    }

    /// <summary>Something else each time; whatever still lies there is thrown away in a high arc.</summary>
    void Serve()
    {
        food?.ThrowAway();
        // The old piece is still in the field while the arguments are read, so its number is
        // excluded; -1 excludes none of 0 to 5.
        food = new Food(baby.dinosaur, food?.Number ?? -1) { Guest = guest };
        var node = new Node("food", plate.X, plate.Y + Food.High) { food };
        Add(node);
        // FallFrom takes the node's present position as the landing place, so the node must be
        // placed first.
        food.FallFrom(machine.Mouth, landed: () => table.Squash(0.05f));
        guest.Notice();
    }

    /// <summary>The next one may lie there already.</summary>
    void Count(Food bite)
    {
        if (bite == food) food = null;
        eaten++;
        Sounds.Play("park_3_bar_fill");
        gauge.FillGauge(1);
    }

    /// <summary>
    /// Overrides on each update what Play or the machine's Press has set; after the third bite it
    /// stays false.
    /// </summary>
    protected override void OnUpdate() => machine.IsWanted = food is null && eaten < Enough && !guest.IsEating;
}
