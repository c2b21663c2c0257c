using System.Numerics;
namespace Toybox;

/// <summary>
/// A character or thing that moves: <c>new Puppet("nuva") { Skin = "doctor", Height = 4 }</c>. It stands on its node. While nothing is played it lives by itself.
/// </summary>
public sealed partial class Puppet : Renderer
{
    /// <summary>Seconds in which one movement passes into the next.</summary>
    public const float MixTime = 0.2f;
    const string Idle = "idle";

    readonly string name;
    readonly List<ClipLayer> layers = [];
    readonly Dictionary<string, PuppetSlot> slots = [];
    Pose? pose;
    Matrix3x2[] places = [];
    float[] shades = [];
    readonly Sway sway = new();
    bool isStale = true;

    /// <param name="name">The drawing: "farm/cow/cow", or the last part alone where only one is called so.</param>
    public Puppet(string name)
    {
        this.name = PuppetName.Full(name);
        LayerAt(0);
    }

    /// <summary>Who it is: the last part of its drawing's name.</summary>
    public string Name => name[(name.LastIndexOf('/') + 1)..];

    Rig? rig;
    string? skin;

    /// <summary>Read when it is first needed: by then the skin is known.</summary>
    internal Rig Rig => rig ??= Read();

    Rig Read()
    {
        var found = Rig.Of(name, skin);
        if (found.Fault is null || skin is null || Rig.Of(name, null) is not { Fault: null } plain) return found;
        Log.Missing("skin", $"{name}:{skin}", Nearest.Hint(skin, plain.Skins));
        skin = null;
        return plain;
    }

    /// <summary>All clips it can play and the names games have for them.</summary>
    public Library Library => Library.For(Rig);

    /// <summary>What it wears; null is the first skin of the drawing.</summary>
    public string? Skin
    {
        get => skin;
        set
        {
            if (skin == value) return;
            (skin, rig, pose, isStale) = (value, null, null, true);
            foreach (var layer in layers) layer.Forget();
        }
    }

    /// <summary>All it can wear.</summary>
    public IReadOnlyList<string> Skins => Rig.Skins;

    /// <summary>Its height in units when it stands; without it, 100 pixels of the drawing are 1 unit.</summary>
    public float? Height { get; set; }

    /// <summary>The height it is drawn at, in units.</summary>
    public float Tall => Rig.Height / View.PixelsPerUnit;

    /// <summary>1 is its normal pace, 0 holds it.</summary>
    public float Speed { get; set; } = 1;

    /// <summary>What it does while nothing is played; null holds its last pose, as things do.</summary>
    public string? Rest { get; set; } = Idle;

    // ---- playing

    /// <summary>Plays a clip once or again and again. Higher layers lie over lower ones: a wave over a walk. An unknown clip plays the nearest one.</summary>
    public Playing Play(string clip, bool loop = false, int layer = 0)
    {
        var playing = new Playing(this, Find(clip), loop);
        LayerAt(layer).Start(playing);
        isStale = true;
        return playing;
    }

    /// <summary>Plays a clip after the present one, or after the present round of a repeated one.</summary>
    public Playing Queue(string clip, bool loop = false, int layer = 0)
    {
        var playing = new Playing(this, Find(clip), loop);
        LayerAt(layer).Queue(playing);
        return playing;
    }

    /// <summary>Holds a clip at one moment, for movement that follows the hand. Events on the way there happen.</summary>
    public void Pose(string clip, float time, int layer = 0)
    {
        if (Find(clip) is not { } found) return;
        var on = LayerAt(layer);
        if (on.Now is not { IsHeld: true } held || held.Clip != found) on.Start(held = new(this, found, false) { IsHeld = true });
        held.MoveTo(time);
        isStale = true;
    }

    /// <summary>Ends what a layer plays.</summary>
    public void Stop(int layer = 0) => LayerAt(layer).Start(null);

    public bool Has(string clip) => Library.Find(clip) is not null;

    /// <summary>How long a clip takes, in seconds.</summary>
    public float LengthOf(string clip) => Find(clip)?.Length ?? 0;

    /// <summary>The clip that plays now, by the library's name, or "".</summary>
    public string Clip => LayerAt(0).Now?.Name ?? "";

    /// <summary>Nothing is played: it lives on by itself.</summary>
    public bool IsResting => Clip == "" || Clip == Rest;

    Clip? Find(string clip)
    {
        if (Library.Find(clip) is { } found) return found;
        if (Rig.Fault is null) Log.Missing("clip", $"{name}/{clip}", Nearest.Hint(clip, Library.Clips.Select(c => c.Name)));
        return Library.Near(clip);
    }

    ClipLayer LayerAt(int number)
    {
        int i = layers.FindIndex(l => l.Number >= number);
        if (i >= 0 && layers[i].Number == number) return layers[i];
        var made = new ClipLayer(this, number);
        layers.Insert(i < 0 ? layers.Count : i, made);
        return made;
    }

    // ---- events

    readonly List<(string Name, Action Then)> listeners = [];
    readonly Dictionary<string, int> raised = [];

    /// <summary>Calls back each time a clip comes to this event.</summary>
    public void On(string what, Action then) => listeners.Add((what, then));

    /// <summary>For a flow that waits until the present clip comes to this event; over at once if nothing that plays has it.</summary>
    public Wait Event(string what) => new EventWait(this, what);

    sealed class EventWait(Puppet puppet, string what) : Wait
    {
        readonly int before = puppet.raised.GetValueOrDefault(what);
        protected internal override bool IsOver(Flow flow) => puppet.raised.GetValueOrDefault(what) != before || !puppet.IsOn && flow.Waited > 0 || !puppet.Expects(what);
    }

    bool Expects(string what)
    {
        foreach (var layer in layers) if (layer.Expects(what)) return true;
        return false;
    }

    internal void Raise(Clip.Mark mark)
    {
        if (!IsOn) return;
        if (mark.Sound is not null) Game.Current.Service<ClipSounds>().Play?.Invoke(mark.Sound);
        raised[mark.Event] = raised.GetValueOrDefault(mark.Event) + 1;
        for (int i = 0; i < listeners.Count; i++) if (listeners[i].Name == mark.Event) Tell(listeners[i].Then, mark.Event);
    }

    /// <summary>Whoever fails at an event must not make the puppet vanish.</summary>
    void Tell(Action listener, string what)
    {
        try { listener(); }
        catch (Exception e) { Game.Current.Report($"the event \"{what}\" of {this}", e); }
    }

    // ---- living

    protected override void OnCreate()
    {
        if (Rig.Fault is { } fault) Log.Missing("puppet", name, fault);
    }

    protected override void OnAnimate()
    {
        float pace = Pace(LayerAt(0).Now?.Clip);
        for (int i = 0; i < layers.Count; i++)
            if (layers[i].Advance(layers[i].Number == 0 ? pace : Speed)) Rested(layers[i]);
        isStale = true;
        PlaceNodes();
    }

    /// <summary>Where it was while it walks.</summary>
    Vector2? stood;

    /// <summary>Feet do not slide: whoever walks steps as fast as he is moved. In one place he has the clip's own pace.</summary>
    float Pace(Clip? clip)
    {
        const float Slowest = 0.5f, Fastest = 2.2f;
        var before = stood;
        stood = clip is { Way: > 0 } ? Node.WorldPosition : null;
        if (Speed == 0 || before is null || stood is null || before == stood) return Speed;
        float way = Vector2.Distance(before.Value, stood.Value) * Clock.Rate, height = (Height ?? Tall) * Node.World.Growth();
        return Math.Clamp(way / (height * clip!.Way), Slowest, Fastest);
    }

    /// <summary>A layer has nothing more to do: the lowest one lives on, the others give way.</summary>
    void Rested(ClipLayer layer)
    {
        if (layer.Number != 0) { if (layer.Now is not null) layer.Start(null); return; }
        if (Rest is null || Library.Find(Rest) is not { } idle) return;
        var playing = new Playing(this, idle, true);
        playing.Shift(Phase % idle.Length);
        layer.Start(playing);
    }

    /// <summary>Friends do not breathe in step.</summary>
    float Phase => Math.Abs(Node.Name.Aggregate(7, (sum, c) => sum * 31 + c) % 97 + Node.WorldPosition.X * 0.37f);

    /// <summary>Brings all bones to where the clips put them at this moment.</summary>
    ReadOnlySpan<Matrix3x2> Places()
    {
        if (!isStale) return places;
        isStale = false;
        pose ??= new(Rig);
        pose.Clear();
        foreach (var layer in layers) layer.AddTo(pose);
        foreach (var slot in slots.Values) if (slot.Look is { } look) pose.Look(slot.Name, look);
        if (places.Length != Rig.Bones.Length) (places, shades) = (new Matrix3x2[Rig.Bones.Length], new float[Rig.Bones.Length]);
        var loose = HasNode ? Rig.LooseParts : [];
        if (loose.Length > 0) sway.Begin(loose.Length);
        var toWorld = loose.Length > 0 ? ToNode * Node.World : default;
        for (int i = 0, next = 0; i < places.Length; i++)
        {
            var (pivot, leader) = (Rig.Bones[i].Pivot, Rig.Bones[i].Leader);
            places[i] = leader < 0 ? pose.Step(i) : pose.Step(i) * places[leader];
            shades[i] = Math.Max(pose.ShadeOf(i), leader < 0 ? 0 : shades[leader]);
            if (next < loose.Length && loose[next].Bone == i) places[i] = sway.Turn(next, loose[next++], pivot, places[i], toWorld);
        }
        return places;
    }
}
