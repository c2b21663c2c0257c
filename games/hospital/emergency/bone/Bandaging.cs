/*
 * Plays the close-up in which a leg is splinted and wrapped in five bands. Bandaging.Play calls
 * Wind once per band; Wind lays down a MaskingBand and awaits RollBand.Pull, which lets the child
 * draw the snail across. The band reads the snail's position in each frame and uncovers its cloth
 * up to there, so both hang on the same roll node. Once the last band lies, the snail leaves, and
 * the pin and the patient's own bandage appear.
 */
namespace Lumipa.Hospital;

/// <summary>A splint slides under the leg, and a snail with a bandage for a house is pulled across it, five times, one band above the other.</summary>
public sealed class Bandaging : OperationStep
{
    const int Bands = 5;
    const float Width = 3.1f, Higher = 0.57f, Around = 0.5f, Slanting = 2.5f;
    static readonly Vector2 legPlace = new(-0.45f, -2.3f), lowest = new(-0.45f, -0.84f), outside = new(-7, 0);
    readonly CloseUp bandagePopup = CloseUpOfSleeper();
    readonly Node behind = new("behind"), bands = new("bands");
    readonly Node pin = new Node("pin", lowest.X + 0.1f, lowest.Y + (Bands - 1) * Higher) { new Sprite(Leg.Art + "pin") }.Hidden();
    readonly RollBand rollBand = new();
    readonly Leg leg;

    /// <summary>
    /// The leg needs the close-up, and a field initialiser may not use another instance field.
    /// </summary>
    public Bandaging() => leg = new(bandagePopup, Visit);

    /// <summary>
    /// Left end of a band: band 0 begins at (-2, -0.84), and band 4, the last, 2.28 higher at y
    /// 1.44.
    /// </summary>
    static Vector2 Begin(int band) => lowest + new Vector2(-Width / 2, band * Higher);

    protected override void OnCreate()
    {
        bandagePopup.Inside.Add(Aids.Table(bandagePopup, "sea"));
        // The order makes the layers: behind, then the leg, then the bands. Wind relies on it when
        // it sends the snail round the back.
        bandagePopup.Inside.Add(behind, new Node("leg", legPlace.X, legPlace.Y) { leg }, bands);
        bandagePopup.Inside.Add(new Node("roll", Begin(0).X, Begin(0).Y) { rollBand }.Hidden());
        Node.Add(new Node("popup") { bandagePopup });
    }

    public override async Flow Play()
    {
        await bandagePopup.Come();
        Sounds.Play("bone_6_support_appear");
        await leg.Support();
        Sounds.Play("narr_vet_62");
        rollBand.Node.Active = true;
        await rollBand.Node.SlideIn(outside);
        for (int i = 0; i < Bands; i++) await Wind(i);
        Sounds.Play("bone_6_band_disappear");
        Run(rollBand.Leave());
        await Seconds(0.3f);
        bands.Add(pin);
        await pin.PopIn(1, 0.4f);
        leg.Live("well");
        bandagePopup.Face!.BeGlad();
        Aids.Praise("bone_6_particle_01", bands.WorldPosition, 2.4f);
        Patient.Slot("bandage_r").Look = "bandage";
        await Seconds(1.2f);
        await bandagePopup.Leave();
    }

    /// <summary>One band; then the snail goes round behind the leg and comes up one higher.</summary>
    async Flow Wind(int i)
    {
        var band = new MaskingBand(rollBand.Node);
        bands.Add(new Node("band", lowest.X, Begin(i).Y) { band }.Turned(i % 2 == 0 ? Slanting : -Slanting));
        await rollBand.Pull(Begin(i) + new Vector2(Width, 0));
        // Has to be set before the snail goes back, or the finished band would shrink again along
        // with it.
        band.IsWhole = true;
        Sounds.Play("bone_6_band_stick");
        Effects.Play(Effects.Sparkle(size: 0.6f), rollBand.Node.WorldPosition);
        if (i == Bands - 1) return;
        // Puts the snail in the layer behind the leg for the way back. That node has no offset
        // within Inside, so Begin(i + 1) means the same place in both.
        rollBand.Node.MoveInto(behind);
        await rollBand.Node.MoveTo(Begin(i + 1), Around).Ease(InOutQuad);
        rollBand.Node.MoveInto(bandagePopup.Inside);
    }
}

/// <summary>Shows as far as the roll has come.</summary>
public sealed class MaskingBand(Node roll) : Component
{
    const float Long = 6;
    readonly Node cover = new("cover", -Long);
    readonly Mask shown = Mask.Box(Long, 2);

    public bool IsWhole { get; set; }

    protected override void OnCreate()
    {
        cover.Add(shown);
        Node.Add(cover, new Node("cloth") { new Sprite(Leg.Art + "band").ShowIn(shown) });
    }

    /// <summary>
    /// The mask is 6 wide and centred on cover, so half of that is taken off to put its right edge
    /// on the roll. With the roll at -1.55, cover goes to -4.55; at 0 the whole cloth shows.
    /// </summary>
    protected override void OnUpdate() => cover.Position.X = IsWhole ? 0 : Node.ToLocal(roll.WorldPosition).X - Long / 2;
}

/// <summary>A snail whose house is the roll: the further it creeps, the smaller that gets.</summary>
public sealed class RollBand : Component
{
    const float Round = 0.78f, Thinner = 0.075f;
    readonly Node house = new("house");
    readonly Puppet snail = new(Leg.Art + "snail");
    readonly Plunger way = new() { Goal = Vector2.UnitX, Pace = 9, SelectSound = "bone_6_band_select", GuideSound = "bone_6_band_guide", Enabled = false };
    float last;

    protected override void OnCreate()
    {
        Node.Add(new Circle(0.95f));
        Node.Add(new Node("snail") { snail }, house);
        house.Add(new Sprite(Leg.Art + "roll"));
        Node.Add(way);
    }

    public async Flow Pull(Vector2 goal)
    {
        // Starts the count afresh, so that the way to this band's beginning does not count as
        // creeping.
        last = Node.Position.X;
        await way.GoOn(goal);
        // Five pulls take 0.375 off the house in all.
        house.Grow(house.Scale.X - Thinner);
    }

    public async Flow Leave()
    {
        await Node.MoveBy(7, 0, 1).Ease(InBack);
        Node.Active = false;
    }

    protected override void OnUpdate()
    {
        float crept = Node.Position.X - last;
        last += crept;
        // Way divided by radius gives the angle in radians, here turned into degrees: 0.78 of
        // creeping rolls the house by about 57. Moving right turns it clockwise, and moving left
        // turns it back.
        house.Turn -= crept / Round * 180 / MathF.PI;
        snail.Play(crept > 0 ? "creep" : "idle", loop: true);
    }
}
