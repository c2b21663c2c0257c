/*
 * Plays the first step of the bone treatment in a close-up of the leg. The constructor ties leg,
 * popup and ice bag together, OnCreate builds the nodes, and Play runs the story: show the pain,
 * wait for the ice, cool, close the popup, and let nuva explain. Cool drives the swelling and the
 * place of the ice from one falling number, so the two cannot drift apart.
 */
namespace Lumipa.Hospital;

/// <summary>The leg is swollen and hot. The child lays ice on it, the swelling goes down, and nuva promises that all will be well.</summary>
public sealed class LegIcing : TreatmentStep
{
    const float Cooling = 3, Zoomed = 1.2f;
    static readonly Vector2 legPlace = new(-0.5f, -2.3f), dog = new(-0.9f, 0), beside = new(1.45f, 0.1f), onLeg = new(0.95f, 0.05f);
    readonly CloseUp coldPopup = Aids.CloseUp(watching: Visit);
    readonly TalkBalloon nuvaTalkBalloon = new("bone_1_nuva_appear", "nuva");
    readonly IceBag iceBag = new();
    readonly Particles frost = new(Effects.Steam(Paint.Sky.Fade(0.7f), 0.9f)) { IsOpen = false };
    readonly Leg leg;
    readonly GuideLine place;

    /// <summary>
    /// These two are made here because a field initializer cannot use other instance fields, and
    /// they need the popup and the ice bag.
    /// </summary>
    public LegIcing() => (leg, place) = (new(coldPopup, Visit), new(iceBag, "cast/things/fx/flake"));

    protected override void OnCreate()
    {
        Patient.Slot("spot_8").Look = "sore";
        coldPopup.Inside.Add(Aids.Table(coldPopup));
        coldPopup.Inside.Add(new Node("leg", legPlace.X, legPlace.Y) { leg });
        // Place and frost hang on the swelling bone, so they follow it when the leg moves.
        leg.Swelling.Add(new Node("ice place", beside.X, beside.Y) { place, new Circle(0.5f) }.Sized(2), new Node("frost", 0.9f, 0.5f) { frost });
        Node.Add(new Node("popup") { coldPopup });
        Node.Add(new Node("balloon", 2.7f, 0.3f) { nuvaTalkBalloon }.Hidden());
        Node.Add(new Node("ice") { iceBag, new Circle(0.95f), new Sprite(Leg.Art + "ice_bag") }.Hidden());
    }

    public override async Flow Play()
    {
        Voice("bone_1_{0}_sick");
        Patient.Play("ill_bone", loop: true);
        leg.IsSwollen = true;
        leg.Live("sore");
        await Seconds(0.6f);
        Room.Zoom(Zoomed, dog);
        await coldPopup.Come();
        Sounds.Play("narr_vet_59");
        // Nothing cools until the guide line has been filled with the ice bag.
        await place.Fill(supportHand);
        await Cool();
        await coldPopup.Leave();
        Patient.Play("relieved", loop: true);
        await nuvaTalkBalloon.Explain("narr_vet_27");
    }

    /// <summary>At first it is a shock; then the ice sinks with the swelling, and the toes wiggle.</summary>
    async Flow Cool()
    {
        Sounds.Play("bone_1_pack_stick");
        iceBag.Node.Squash(0.16f);
        // Must come before the tween below, whose positions are meant relative to the swelling.
        iceBag.Node.MoveInto(leg.Swelling);
        leg.Live("cold");
        frost.IsOpen = true;
        coldPopup.Face!.BeGlad();
        // The share falls from 1 to 0 in three seconds. At 1 the ice lies at beside, at 0 at
        // onLeg; at 0.5 it is halfway, at (1.2, 0.075), with the swelling at half its way too.
        await iceBag.Node.Value(1, 0, Cooling, share =>
        {
            leg.Swell(share);
            iceBag.Node.Position = Vector2.Lerp(onLeg, beside, share);
        }).Ease(InOutQuad);
        frost.IsOpen = false;
        Aids.Praise("bone_1_particle", iceBag.Node.WorldPosition);
        leg.Live("well");
        // Takes the ice out of the leg again, so that it leaves on its own and not with the popup.
        // Its leaving is not awaited.
        iceBag.Node.MoveInto(Node);
        Run(iceBag.Leave(Away));
        leg.IsSwollen = false;
        Patient.Slot("spot_8").Look = null;
        await Seconds(0.5f);
    }
}

/// <summary>A cool friend for hot places.</summary>
public sealed class IceBag : HospitalTool;
