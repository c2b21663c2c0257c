/*
 * Works by the car's distance: the hill trembles as the driving car comes near, bursts when a free
 * car is close, and closes once the car has gone. OnUpdate decides and calls Open or Close; Open
 * asks HillFinds what lies here, shows it and hands the car over to OnFind. isOpen tells how it
 * stands now, isDark stays set from the first opening on, and isFinal marks the bones, over which
 * the hill never closes.
 */
namespace Lumipa.Dinosaur;

/// <summary>A lump of earth that shines from within. The car drives it open; when it has gone, the earth closes again over what was found.</summary>
public sealed class EarthHill : Buried
{
    /// <summary>
    /// Closes lies well beyond Opens, so a car that lingers at the rim does not make the hill open
    /// and close in turn: at 3.5 it stays as it is.
    /// </summary>
    const float Opens = 2.75f, Closes = 4.2f, Hollow = 1.6f, Trembles = 4.6f;
    readonly Node glow = new("glow"), lump = new("lump"), shine = new("shine"), find = new Node("find").Hidden();
    readonly Sprite picture = new(Picture.Of(new(1), _ => { }));
    bool isOpen, isDark, isFinal;

    public required HillFinds Finds { get; init; }
    /// <summary>
    /// HillFinds takes it as an index from 0, so it must be below the number of hills, and two
    /// hills with one number would share a find.
    /// </summary>
    public required int Number { get; init; }

    /// <summary>Something has come to light here for the first time.</summary>
    public event Action<int, EarthHill>? Found;

    /// <summary>Nobody has looked into it yet.</summary>
    public bool IsClosed => !isDark;

    static Picture Skull => Journey.Instance.Dinosaur.Bone(Skeleton.Head);

    public override float Interest => isOpen ? 1 : isDark ? 0 : 0.6f;

    protected override void OnCreate()
    {
        glow.Add(new Sprite(Site.Art("hill#glow")));
        lump.Add(new Sprite(Site.Art("hill#lump")));
        shine.Add(new Sprite(Site.Art("hill#shine")));
        lump.Add(shine);
        find.Add(picture);
        Node.Add(glow, lump, find);
    }

    protected override void OnStart()
    {
        glow.Breathe(1.2f, 1.1f);
        Run(Glint());
    }

    async Flow Glint()
    {
        // An opened hill stops glinting, but the one with the bones goes on: Open sets both flags
        // before this is tested again.
        while (!isDark || isFinal)
        {
            await Seconds(Dice.Between(0.5f, 1.6f));
            if (Node.Position is var at && Camera.Area.Contains(at)) Effects.Play(Effects.Sparkle(size: 0.5f) with { Burst = 1 }, at + Dice.Inside(0.8f), order: 1);
        }
    }

    /// <summary>Seen from afar: here I am!</summary>
    public void Wave(float after = 0)
    {
        lump.Animate().Wait(after).ScaleTo(1.7f, 0.3f).Ease(OutBack).ScaleTo(1, 0.5f).Loop(2);
        Effects.Play(Effects.Sparkle(size: 2.4f), Node.Position, order: 7);
    }

    protected override void OnUpdate()
    {
        // The swing is 0 at a distance of 4.6 and reaches 3 at 2.75; halfway, at 3.675, it is 1.5.
        lump.Turn = !isDark && Car.IsDriving && Away < Trembles ? 3 * MathF.Sin(Clock.Time * 40) * (Trembles - Away) / (Trembles - Opens) : 0;
        if (!isOpen && Away < Opens && Car.IsFree) Open();
        else if (isOpen && !isFinal && Away > Closes) Close();
    }

    void Open()
    {
        (isOpen, isDark) = (true, true);
        glow.KillTweens();
        glow.FadeTo(0, 0.3f);
        // A later visit gets the same find with isNew false, so Found is not raised again.
        var (what, isNew) = Finds.Open(Number);
        isFinal = what == HillFinds.Bones;
        Sounds.Play("volcano_2_rock");
        Sounds.Play(Site.SoundOf(what));
        Burst();
        // The hill stays open over the bones, so this branch runs once and no second skull is
        // added.
        if (isFinal) find.Add(Skull.In(new(1.8f), new Sprite(Skull)));
        else picture.Picture = Site.Thing("finds#" + Site.Finds[what]);
        find.KillTweens();
        find.Position.Y = -0.3f;
        find.PopIn(isFinal ? 1.45f : 1.25f, 0.5f).OnDone(() => find.Bob(0.1f, 2.4f));
        find.MoveY(0.25f, 0.5f).Ease(OutBack);
        Effects.Play(what <= Site.Thrilling ? Effects.Sparkle(size: 1.7f) : Effects.Puff(Paint.Steel, 0.5f), Node.Position, order: 3);
        // This makes the car busy, and until it is free again no other hill can open.
        Car.OnFind(what, Node.Position);
        if (isNew) Found?.Invoke(what, this);
    }

    /// <summary>The lump bursts to all sides.</summary>
    void Burst()
    {
        Car.Soil.Dig(Node.Position, Hollow);
        lump.KillTweens();
        lump.Active = false;
        Picture[] chips = [Site.Art("hill#chip_0"), Site.Art("hill#chip_1")];
        Effects.Play(new() { Pictures = chips, Burst = 9, Ring = 0.7f, Speed = (2.5f, 5), Pull = new(0, -11), Life = (0.5f, 0.8f), Size = (0.5f, 1), Spin = (-300, 300), Growth = (1, 1, 0.6f) }, Node.Position, order: 7);
        Effects.Play(Effects.Puff(Site.Earth[0], 0.9f), Node.Position, order: 3);
        Camera.Shake(0.05f, 0.25f);
    }

    void Close()
    {
        isOpen = false;
        find.PopOut(0.3f).OnDone(() => find.Active = false);
        shine.Active = false;
        lump.PopIn(0.86f, 0.5f);
        Effects.Play(Effects.Dust(Site.Earth[0]), Node.Position, order: 3);
    }
}
