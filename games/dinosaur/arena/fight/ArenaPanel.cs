/*
 * Shows the strength of both fighters and passes the child's touches on to the child's own
 * Fighter. ArenaPanel subscribes Attack, Shield and Skill to three ArenaButtons, and in each
 * update tells them from the bout what is ready, lit or worth pressing; the buttons know nothing
 * of fighting and turn those values into glow, hops and a dark slice. ArenaStrength reads its
 * fighter's Hp by itself. Buttons and bars start beyond their edges and are fetched separately by
 * ShowButtons and ShowGauge; IsReady lets the buttons answer.
 */
namespace Lumipa.Dinosaur;

/// <summary>Two bars that show how much strength is left, and three buttons at the left edge: strike, hide, do the great trick.</summary>
public sealed class ArenaPanel(Bout bout, DinosaurData mine, DinosaurData other) : Component
{
    readonly Node panel = new("panel", -3), strip = new("strip", 0, 2);
    readonly ArenaButton strike = new("strike", 0.95f), shield = new("shield", 0.78f), trick = new("trick", 0.78f);
    readonly Node hint = new("hint");

    public ArenaButton Strike => strike;
    public ArenaButton Shield => shield;
    public ArenaButton Trick => trick;

    public bool IsReady { set => strike.IsReady = shield.IsReady = trick.IsReady = hint.Active = value; }

    protected override void OnCreate()
    {
        strike.Pressed += bout.Mine.Attack;
        // Held for as long as the finger is down, whereas the strike answers the press and the
        // trick the release.
        shield.Pressed += () => bout.Mine.Shield(true);
        shield.Released += () => bout.Mine.Shield(false);
        trick.Released += bout.Mine.Skill;
        panel.Add(new Node("strike", 1.2f, 1.2f) { strike }, new Node("shield", 1.05f, 3.12f) { shield }, new Node("trick", 1.05f, 4.86f) { trick });
        Node.Add(new Node("left edge") { new Anchor(Edge.BottomLeft), panel });
        strip.Add(new Node("mine", -2.5f) { new ArenaStrength(bout.Mine, mine, 1) }, new Node("other", 2.5f) { new ArenaStrength(bout.Other, other, -1) });
        Node.Add(new Node("upper edge") { new Anchor(Edge.Top, 0.35f, -0.62f), strip });
        hint.Add(new IdleHint { Every = 2.5f, TapsAt = Vector2.Zero, Show = () => strike.Node.PulseTwice(1.1f) });
        // Hidden until IsReady turns it on along with the buttons.
        strike.Node.Add(hint.Hidden());
    }

    public void ShowButtons() => panel.MoveX(0, 0.7f).Ease(OutBack);
    public void ShowGauge() => strip.MoveY(0, 0.7f).Ease(OutBack);

    public void Leave()
    {
        IsReady = false;
        strip.MoveY(2, 0.7f).Ease(InBack);
        panel.MoveX(-3, 0.7f).Ease(InBack);
    }

    /// <summary>What would help now makes itself noticed.</summary>
    protected override void OnUpdate()
    {
        // With 3 of 12 still to wait this is 0.25, and the button's Draw covers a quarter of the
        // circle.
        trick.Empty = Math.Clamp(bout.Mine.SkillCoolTime / bout.Mine.Row.skill_cooltime, 0, 1);
        trick.IsWanted = bout.Mine.IsSkillReady;
        shield.IsWanted = bout.Other.Status is Fighter.Deed.spirit;
        shield.IsLit = bout.Mine.Status == Fighter.Deed.shield;
    }
}

/// <summary>A button that answers the finger at once, whether that taps or holds.</summary>
public sealed class ArenaButton(string skin, float radius) : Component
{
    const float Picture = 1.04f, Asleep = 0.5f;
    readonly Node face = new("face");
    readonly UserInput touch = new() { useClick = true };
    readonly Sprite glow = new("cast/things/halo") { Group = Layers.Interface, Order = Shelf.Menu };
    float beat, light;

    public event Action? Pressed, Released;

    public bool IsReady { get; set => touch.Interactable = field = value; }

    /// <summary>How often it has done something.</summary>
    public int Count { get; private set; }

    /// <summary>It would help now.</summary>
    public bool IsWanted { get; set; }
    public bool IsLit { get; set; }

    /// <summary>How much of it is still to fill up.</summary>
    public float Empty { get; set; }

    protected override void OnCreate()
    {
        Node.Add(touch, new Circle(radius));
        Node.Add(new Node("glow") { glow }.Sized(radius / 1.6f));
        face.Add(new Sprite("dinosaur/arena/button:" + skin) { Group = Layers.Interface, Order = Shelf.Menu + 1 });
        face.Add(new Drawing(2.2f, 2.2f, Draw) { Group = Layers.Interface, Order = Shelf.Menu + 2 });
        // A radius of 0.78 gives a scale of 0.75; Press and Lift work from the same quotient.
        face.Scale = new(radius / Picture);
        Node.Add(face);
        (touch.Interactable, face.Alpha) = (false, Asleep);
        touch.onPress += _ => Press();
        touch.Ended += _ => Lift();
    }

    void Draw(Painter painter)
    {
        if (Empty > 0) painter.Slice(Vector2.Zero, 0.92f, 90, 360 * Empty, Paint.Plum.Fade(0.5f));
    }

    void Press()
    {
        Sounds.Play("arena_3_button");
        // The spring back from the last Lift may still be running and would pull against the new
        // size.
        face.KillTweens();
        face.Scale = new(radius / Picture * 0.86f);
        Attention.Instance.Acknowledge();
        // Without a subscriber to Pressed the button works on release, so Lift counts instead;
        // each use is counted once either way.
        if (Pressed is null) return;
        Count++;
        Pressed();
    }

    void Lift()
    {
        face.ScaleTo(radius / Picture, 0.3f).Ease(OutBack);
        if (Pressed is null) Count++;
        Released?.Invoke();
    }

    protected override void OnUpdate()
    {
        // A finger on the button ends the calling; beat goes back to 0, so the next hop starts
        // from the ground.
        bool isCalling = IsWanted && IsReady && !touch.IsClicked;
        beat = isCalling ? beat + Clock.Step : 0;
        face.Position.Y = isCalling ? 0.12f * MathF.Abs(MathF.Sin(beat * 5)) : 0;
        // Goes 15% of the remaining way in each update: 0, 0.15, 0.28, so the glow swells and
        // fades softly.
        light += ((IsLit || isCalling ? 1 : 0) - light) * 0.15f;
        glow.Node.Alpha = 0.9f * light;
        face.Alpha += ((IsReady ? 1 : Asleep) - face.Alpha) * 0.2f;
        glow.Node.Turn -= 40 * Clock.Step;
    }
}

/// <summary>How much strength somebody has left; the tube's rim shows his level.</summary>
public sealed class ArenaStrength(Fighter fighter, DinosaurData who, int side) : Component
{
    /// <summary>
    /// Read by level - 1, so a level must be from 1 to 3.
    /// </summary>
    static readonly Color[] rims = [Color.White, Color.FromHex("#9FD3F7"), Color.FromHex("#FFD24D")];
    readonly TubeGauge tube = new(new Picture($"cast/dinosaurs/{who.dinosaur}#skull:{SpeciesTraits.SkinAt(who.level)}").Trimmed())
    {
        Share = 1, Long = 3.3f, High = 0.34f, Color = who.dinosaur.Coat(), RimColor = rims[who.level - 1], IsAtLeft = side > 0, IsMirrored = side < 0,
    };

    protected override void OnCreate() => Node.Add(tube);
    /// <summary>
    /// The cast keeps the fraction: 30 of 40 is 0.75.
    /// </summary>
    protected override void OnUpdate() => tube.Share = fighter.Hp / (float)fighter.Row.hp;
}
