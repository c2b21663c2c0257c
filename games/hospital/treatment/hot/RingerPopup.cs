namespace Lumipa.Hospital;

/// <summary>diro explains what helps; then the child presses the medicine into the bag of the drip.</summary>
public sealed class RingerPopup : HotStep
{
    const float Above = 5.5f, Little = 0.12f, Aside = 0.6f, BagSize = 0.9f;
    static readonly Vector2 bagPlace = new(-1.5f, -1.35f), needlePlace = bagPlace + DripBag.Port * BagSize;
    readonly TalkBalloon diroTalkBalloon = new("hot_1_diru_appear");
    readonly CloseUp injectionPopup = Aids.CloseUp();
    readonly Puppet popUpDiro = new("diro") { Skin = "doctor", Height = 4.4f };
    readonly SyringeBody hotSyringe = new(isFull: true, pusher: "hot_2_inject", noise: "hot_2_inject_pull");
    readonly DripBag ringer = new() { Level = Little };
    readonly Node bag = new("ringer", bagPlace.X, bagPlace.Y), needle = new("syringe", needlePlace.X, needlePlace.Y + Above);

    protected override void OnCreate()
    {
        bag.Add(ringer);
        needle.Add(hotSyringe);
        injectionPopup.Inside.Add(new Node("diro", 2.2f, -3) { popUpDiro.ShowIn(injectionPopup.Mask) });
        injectionPopup.Inside.Add(Aids.Table(injectionPopup));
        injectionPopup.Inside.Add(needle.Sized(0.53f).Hidden());
        injectionPopup.Inside.Add(bag.Sized(BagSize).Hidden());
        Node.Add(new Node("balloon", 2.7f, 0.3f) { diroTalkBalloon }.Hidden());
        Node.Add(new Node("popup", Aside) { injectionPopup });
        hotSyringe.Plunger.Moved += Fill;
    }

    void Fill(float share)
    {
        ringer.Level = Little + (1 - Little) * share;
        bag.Scale = new(BagSize * (1 + 0.04f * share + 0.012f * MathF.Sin(Clock.Time * 25)), BagSize);
    }

    public override async Flow Play()
    {
        await diroTalkBalloon.Explain("narr_vet_18_hot");
        await injectionPopup.Come();
        Sounds.Play("hot_2_intravenous_appear");
        needle.Active = true;
        await All(bag.PopIn(BagSize, 0.5f), needle.Animate().Wait(0.3f).MoveTo(needlePlace, 0.5f));
        Sounds.Play("hot_2_intravenous_inject");
        Effects.Play(Effects.Ring(Paint.Pink, 0.7f), needle.WorldPosition);
        bag.Squash(0.05f);
        await hotSyringe.Plunger.Node.Beckon(new(0, -0.1f), 0.6f);
        hotSyringe.Plunger.Enabled = true;
        await Until(() => hotSyringe.Plunger.IsReached);

        Sounds.Play("hot_2_intravenous_inject_out");
        needle.MoveBy(0, Above, 0.6f).Ease(InBack);
        Aids.Praise("", bag.WorldPosition);
        await bag.Swell(BagSize);
        Sounds.Play("hot_2_diro_praise");
        popUpDiro.Play("happy", loop: true);
        await Seconds(1);
        await injectionPopup.Leave();
    }
}
