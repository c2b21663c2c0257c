namespace Lumipa.Birthday;

/// <summary>Up close a potato is pushed into a press: it goes hard, the press puffs its cheeks, and then all at once its mouth is full of chips.</summary>
public sealed class CuttingPopup : Step
{
    public const int Sticks = 10;
    const string Art = "birthday/steak/";
    const float Size = 0.91f, Raised = -0.52f, Pressed = -1.75f, GivesWay = 0.75f, Funnel = 2.34f, Fits = 0.78f, Mouth = 0.86f;
    static readonly Vector2 foot = new(-0.2f, -1.82f), below = new(0, -0.24f);

    readonly CloseUp popup = new() { Back = new Picture("birthday/cooking/kitchen:steak").Soft(0.14f), AppearSound = "steak_4_popup_open", DisappearSound = "steak_4_popup_close" };
    readonly Node cutter = new("cutter", foot.X, foot.Y), press = new("press", 0, Raised), potato = new("potato", 0, Funnel), bowl = new("bowl", below.X, below.Y), inBowl = new("chips");
    readonly Sprite front = new(Art + "cutter#front");
    readonly Plunger pull = new() { Goal = new(0, Pressed), Pace = 0.9f, Enabled = false, SelectSound = "steak_4_cutter_select" };
    readonly Node[] sticks = [.. Enumerable.Range(0, Sticks).Select(i => new Node("stick", -0.78f + 0.173f * i, Mouth) { new Sprite("birthday/common/fry:raw") { Order = 1 } }.Sized(0.6f).Hidden())];

    protected override void OnCreate()
    {
        Sprite Part(string name) => new Sprite($"{Art}cutter#{name}").ShowIn(popup.Mask);
        press.Add(Part("press"));
        press.Add(pull, new Box(4, 2.4f) { Offset = new(0, 4.1f) });
        potato.Add(new Sprite(Art + "potato").ShowIn(popup.Mask));
        Node Dish(string part, int order) => new(part) { new Sprite($"birthday/cooking/dish#{part}:teal") { Order = order }.ShowIn(popup.Mask) };
        bowl.Add(Dish("back", 0), inBowl, Dish("front", 2));
        cutter.Add(new Node("back") { Part("back") }, potato.Sized(Fits), press, new Node("front") { front.ShowIn(popup.Mask) });
        foreach (var stick in sticks)
        {
            stick.Get<Sprite>()!.ShowIn(popup.Mask);
            cutter.Add(stick);
        }
        cutter.Add(bowl.Sized(0.76f).Hidden());
        popup.Inside.Add(cutter.Sized(Size));
        Add(popup);
        pull.Moved += Squeeze;
    }

    string Mood { set => front.Picture = new Picture(Art + "cutter#front").With("mood", value); }

    void Squeeze(float share)
    {
        potato.Scale = Fits * new Vector2(1 + 0.12f * share, 1 - share);
        cutter.Scale = Size * new Vector2(1 + 0.05f * share, 1 - 0.03f * share);
        if (share > 0.12f) Mood = "puffed";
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
        potato.Active = false;
        await press.MoveY(Pressed, 0.12f).Ease(InQuad);
        Mood = "glad";
        foreach (var stick in sticks)
        {
            stick.Active = true;
            stick.PopIn(0.6f, 0.35f);
        }
        Effects.Play(Effects.Splash(Paint.Cream, 0.7f) with { Rate = 0 }, cutter.ToWorld(new(0, Mouth)));
        cutter.Scale = new(Size);
        cutter.Squash(0.08f);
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
            Run(Spit(stick, i));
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

    async Flow Spit(Node stick, int number)
    {
        const float High = 0.9f, Flies = 0.4f;
        stick.TurnTo(-50 + 11 * number, Flies);
        await stick.ArcTo(new(-0.5f + 0.11f * number, below.Y + 0.5f + 0.06f * (number % 3)), High, Flies);
        stick.MoveInto(inBowl);
    }
}
