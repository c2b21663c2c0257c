namespace Lumipa.Runner;

/// <summary>
/// A round window into one of the worlds. A cloud sleeps in it until somebody there calls for help: then it bursts, a lamp lights up,
/// and the child can send the heroes through.
/// </summary>
public sealed class MapButton : Component
{
    const float Reach = 1, Caller = 0.66f;

    /// <summary>Where the bubble is, and how large; when all six call, there is less room for each.</summary>
    static readonly (Vector2 At, float Size) besides = (new(0.78f, 0.74f), 1), crowded = (new(0.7f, 0.79f), 0.78f);

    static readonly Color moonlit = Color.FromHex("#D6CEFC");

    readonly Sprite frame = new("runner/hub/porthole:calm");
    readonly Node view = new("view"), cloud = new("cloud"), bubble = new("bubble"), caller = new("caller");
    readonly CustomUIButton button = new() { activeSize = 0.9f };
    readonly IdleHint calls, shows;
    readonly Picture asleep, awake;
    readonly Sprite sleeper;
    bool isCalling;

    public MapButton(HeroWorld world)
    {
        World = world;
        asleep = "runner/hub/cloud:" + world.Name;
        awake = asleep.With("face", "open");
        sleeper = new(asleep) { Color = GameManager.Instance.IsHard ? moonlit : Color.White };
        calls = new() { Show = Call, Enabled = false };
        shows = new() { First = 7.5f, Show = Call, TapsAt = new(0, -0.2f), Enabled = false };
        button.onComplete += () => Chosen?.Invoke();
    }

    public HeroWorld World { get; }

    /// <summary>The child sends the heroes here.</summary>
    public event Action? Chosen;

    /// <summary>It reminds the child of itself.</summary>
    public event Action? Called;

    /// <summary>Help is wanted here.</summary>
    public bool IsWanted => GameManager.IsCalling(World);

    bool IsWon => GameManager.GetClearMapIndex() >= (int)World.Kind && !IsWanted;

    /// <summary>At the right the bubble lies on the other side.</summary>
    float Side => Node.Position.X > 0 ? -1 : 1;

    static (Vector2 At, float Size) Room => HeroWorld.All.All(GameManager.IsCalling) ? crowded : besides;

    protected override void OnCreate()
    {
        view.Add(new Sprite(World.Window));
        var doze = new Ticklish("contents_cloud");
        doze.Tickled += () => Run(Blink());
        cloud.Add(sleeper, new Circle(Reach), doze);
        Node.Add(new SortGroup { Order = IsWanted ? 2 : 1 });
        Node.Add(view, cloud, new Node("frame") { frame });
        cloud.Breathe(1.03f, 2.2f + 0.17f * (int)World.Kind);
        cloud.Active = !IsWon;
        Node.Add(new Circle(Reach), button, calls, shows);
        button.Enabled = false;
        AddBubble(World.Stages[0].Fans[0]);
    }

    /// <summary>Who calls is the first of those who will watch the heroes run.</summary>
    void AddBubble(string fan)
    {
        var face = new Picture($"cast/people/{fan}#head").Trimmed();
        var head = new Sprite(face.With("eyes", "sad").With("mouth", "sad")) { Pivot = new(0.5f) };
        Chosen += () => head.Picture = face.With("eyes", "happy").With("mouth", "laugh");
        caller.Add(new Node("head", 0, 0.06f) { head }.Sized(Caller / head.Size.Y));
        bubble.Position = Room.At * new Vector2(Side, 1);
        bubble.Add(new Node("paper") { new Sprite("cast/ui/balloon") { FlipX = Side < 0, Pivot = new(0.5f) } }.Sized(0.46f));
        bubble.Add(caller);
        Node.Add(bubble.Hidden());
    }

    /// <summary>Whoever sleeps only blinks when he is touched.</summary>
    async Flow Blink()
    {
        sleeper.Picture = awake;
        await Seconds(0.9f);
        if (!isCalling) sleeper.Picture = asleep;
    }

    /// <summary>The cloud wakes, takes a deep breath and is gone; behind it somebody needs help.</summary>
    public async Flow PlayBreakFlow()
    {
        isCalling = true;
        sleeper.Picture = awake;
        await cloud.ScaleTo(0.9f, 0.25f).Ease(OutQuad);
        await cloud.ScaleTo(1.25f, 0.3f).Ease(InQuad);
        Sounds.Play("contents_warn_02");
        Sounds.Play("contents_" + World.Name);
        cloud.Active = false;
        Effects.Play(Effects.Puff(size: 1.6f), Node.WorldPosition, Shelf.Near);
        Effects.Play(Effects.Ring(Color.White, 1.6f), Node.WorldPosition, Shelf.Near);
        frame.Picture = "runner/hub/porthole:alarm";
        Node.Squash(0.14f);
        bubble.Active = true;
        await bubble.PopIn(Room.Size, 0.45f);
        bubble.Bob(0.08f, 1.6f);
    }

    /// <summary>From now on it can be pressed; the little hand shows the next one.</summary>
    public void ActiveButton(bool isNext) => (button.Enabled, calls.Enabled, shows.Enabled) = (true, true, isNext);

    /// <summary>The heroes are on their way: whoever has called them rejoices, all the others wait.</summary>
    public void DeActiveButton(bool isChosen)
    {
        button.Enabled = calls.Enabled = shows.Enabled = false;
        if (isChosen) caller.PulseTwice(1.3f);
        else if (bubble.Active) bubble.PopAway(0.3f);
    }

    Tween Call()
    {
        Called?.Invoke();
        Sounds.Play("contents_warn_04");
        Sounds.Play("contents_warn_03");
        Node.Squash(0.05f);
        return caller.PulseTwice(1.25f);
    }
}
