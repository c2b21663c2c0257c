namespace Lumipa.Birthday;

/// <summary>Up close a potato is pushed through a cutter: it goes hard, and then all at once.</summary>
public sealed class CuttingPopup : Step
{
    public const int Sticks = 10;
    const string Art = "birthday/steak/";
    const float Size = 0.9f, Way = 0.98f, GivesWay = 0.62f, Grid = 1.76f;
    static readonly Vector2 foot = new(-0.2f, -2.25f), below = new(0, 0.2f);

    readonly IngamePopUp popup = new() { Back = new Picture("birthday/cooking/kitchen:steak").Soft(0.14f), AppearSound = "steak_4_popup_open", DisappearSound = "steak_4_popup_close" };
    readonly Node cutter = new("cutter", foot.X, foot.Y), press = new("press"), potato = new("potato", 0, Grid), bowl = new("bowl", below.X, below.Y);
    readonly Sprite face = new(Art + "potato");
    readonly DelayStraightMove pull = new() { Goal = new(0, -Way), Pace = 0.9f, Enabled = false, SelectSound = "steak_4_cutter_select" };
    readonly Node[] sticks = [.. Enumerable.Range(0, Sticks).Select(i => new Node("stick", -0.87f + 0.194f * i, 0.85f) { new Sprite("birthday/common/fry:raw") }.Sized(0.8f).Hidden())];

    protected override void OnCreate()
    {
        Sprite Part(string name) => new Sprite($"{Art}cutter#{name}").ShowIn(popup.Mask);
        press.Add(Part("press"));
        press.Add(pull, new Box(4, 2.4f) { Offset = new(0, 4.1f) });
        potato.Add(face);
        foreach (var (order, part) in new[] { "back", "front" }.Index()) bowl.Add(new Node(part) { new Sprite($"birthday/cooking/dish#{part}:teal") { Order = order }.ShowIn(popup.Mask) });
        cutter.Add(new Node("back") { Part("back") }, bowl.Sized(0.84f).Hidden());
        foreach (var stick in sticks)
        {
            stick.Get<Sprite>()!.ShowIn(popup.Mask);
            cutter.Add(stick);
        }
        cutter.Add(potato, press, new Node("front") { Part("front") });
        popup.Inside.Add(cutter.Sized(Size));
        Add(popup);
        pull.Moved += Squeeze;
    }

    /// <summary>The potato is not pleased.</summary>
    void Squeeze(float share)
    {
        potato.Scale = new(1 + 0.22f * share, 1 - 0.62f * share);
        face.Picture = new Picture(Art + "potato").With("face", share > 0.1f ? "pressed" : "calm");
    }

    public override async Flow Play()
    {
        await popup.Come();
        pull.Enabled = true;
        await Until(() => pull.Share >= GivesWay);
        pull.Enabled = false;
        InputManager.Instance.InputRelease();
        await Cut();
        await Catch();
        await popup.Leave();
    }

    async Flow Cut()
    {
        Sounds.Play("steak_4_cutter");
        potato.Animate().ScaleTo(new Vector2(1.3f, 0), 0.12f).OnDone(() => potato.Active = false);
        await press.MoveY(-Way, 0.12f).Ease(InQuad);
        foreach (var stick in sticks) stick.Active = true;
        foreach (var stick in sticks) stick.SlideIn(new(0, 0.8f), 0.35f);
        Effects.Play(Effects.Splash(Paint.Cream, 0.7f) with { Rate = 0 }, cutter.ToWorld(new(0, 1.3f)));
        cutter.Squash(0.05f);
        await Seconds(0.8f);
    }

    /// <summary>A bowl comes and takes the sticks.</summary>
    async Flow Catch()
    {
        const float Aside = 7, Each = 0.07f;
        bowl.Active = true;
        Sounds.Play("steak_4_bowl_appear");
        await bowl.SlideIn(new(Aside, 0), 0.8f);
        Sounds.Play("steak_4_patato_move");
        foreach (var (i, stick) in sticks.Index())
        {
            stick.TurnTo(-50 + 11 * i, 0.25f);
            stick.MoveTo(new(-0.4f + 0.09f * i, 0.62f + 0.05f * (i % 3)), 0.25f).Ease(InQuad).OnDone(() => stick.MoveInto(bowl));
            await Seconds(Each);
        }
        await Seconds(0.4f);
        bowl.Squash();
        Sounds.Play("steak_4_particle");
        Effects.Play(Effects.Sparkle(size: 1.2f), bowl.WorldPosition + new Vector2(0, 0.5f));
        await Seconds(1.2f);
        Sounds.Play("steak_4_bowl_disappear");
        await bowl.SlideOut(new(Aside, 0), 0.8f);
    }
}
