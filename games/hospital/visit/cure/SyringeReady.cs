namespace Lumipa.Hospital;

/// <summary>diro explains; then the child draws the medicine out of the bottle.</summary>
public sealed class SyringeReady : Component
{
    const float Above = 5.5f;
    static readonly Vector2 bottlePlace = new(-1.7f, -1.25f), needlePlace = new(-1.7f, -0.6f), besideBottle = new(0.3f, -1.75f);
    readonly CloseUp popup = Aids.CloseUp();
    readonly Puppet diro = new("diro") { Skin = "doctor", Height = 4.4f };
    readonly SyringeBody syringe = new(isFull: false, pusher: "cure_pusher", noise: "cure_syringe_pull");
    readonly Node bottle = new("bottle", bottlePlace.X, bottlePlace.Y), needle = new("syringe", needlePlace.X, needlePlace.Y + Above);

    protected override void OnCreate()
    {
        bottle.Add(new Sprite("hospital/common/tools/medicine").ShowIn(popup.Mask));
        needle.Add(syringe);
        popup.Inside.Add(new Node("diro", 2.6f, -3) { diro.ShowIn(popup.Mask) });
        Aids.Tickle(diro, "diro");
        popup.Inside.Add(Aids.Table(popup));
        popup.Inside.Add(needle.Sized(0.56f).Hidden());
        popup.Inside.Add(bottle.Sized(0.85f).Hidden());
        Node.Add(new Node("popup") { popup });
    }

    public async Flow Play()
    {
        await popup.Come();
        Sounds.Play("cure_syringe_ready");
        bottle.Active = needle.Active = true;
        await All(bottle.SlideIn(new(8, 0), 0.7f), needle.Animate().Wait(0.3f).MoveTo(needlePlace, 0.5f));
        Effects.Play(Effects.Sparkle(), needle.WorldPosition);
        bottle.Squash(0.05f);
        var wish = Run(diro.Say("cure_diro_talk"));
        await syringe.Plunger.Node.Beckon(new(0, 0.1f), 0.6f);
        syringe.Plunger.Enabled = true;
        await Until(() => syringe.Plunger.IsReached);
        Effects.Play(Effects.Sparkle(), needle.WorldPosition + new Vector2(0, 1.5f));
        await bottle.Squash();
        wish.Stop();
        var praise = Run(diro.Say("cure_diro_end_talk"));
        Sounds.Play("cure_syringe_pull_out");
        await needle.JumpTo(besideBottle, 0.8f, 0.5f);
        await praise;
        diro.Play("happy", loop: true);
        await popup.Leave();
    }
}
