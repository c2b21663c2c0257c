namespace Lumipa.Dinosaur;

/// <summary>A coconut that hangs above the table and cooks. A press on its nose, and it shudders, holds back, and spits out the next food: never what one expects.</summary>
public sealed class FoodMachine : Component
{
    const float Away = 8, HoldsBack = 0.55f;
    static readonly Vector2 mouth = new(0, -0.85f), nose = new(0, -0.28f);

    readonly Node body = new("machine", 0, Away), tip = new("nose", nose.X, nose.Y);
    readonly UserInput touch = new() { useClick = true, Interactable = false };
    readonly ThingFace face = new("dinosaur/park/feeding/machine") { Reach = 0.05f };
    IdleHint hint = null!;
    bool isReady;

    /// <summary>Here comes the next one, out of its mouth.</summary>
    public event Action? Spits;

    public Vector2 Mouth => body.ToWorld(mouth);
    public Func<Vector2?> Watches { set => face.Watches = value; }

    /// <summary>It can be pressed.</summary>
    public bool IsReady { set => touch.Interactable = isReady = value; }

    /// <summary>Nothing lies on the table: it asks to be pressed.</summary>
    public bool IsWanted { set => hint.Enabled = value; }

    protected override void OnCreate()
    {
        body.Add(face);
        tip.Add(new Sprite("dinosaur/park/feeding/nose") { Order = 1 });
        tip.Add(new Node("hint") { (hint = new() { Show = () => body.Wiggle(), TapsAt = Vector2.Zero, Sound = "park_3_food_machine_guide", Enabled = false }) });
        body.Add(tip);
        body.Add(touch, new Circle(1.5f));
        Node.Add(body);
        touch.onPress += _ => Press();
        touch.Ended += _ => Run(Cook());
    }

    public async Flow Come() => await body.MoveY(0, 0.9f).Ease(OutBack);

    public async Flow Leave()
    {
        (IsReady, IsWanted) = (false, false);
        await body.MoveY(Away, 0.9f).Ease(InBack);
    }

    void Press()
    {
        IsWanted = false;
        Sounds.Loop("park_3_food_machine_select", true);
        tip.Grow(new Vector2(1.15f, 0.6f), 0.06f);
        face.Feel("wide", "half", 3);
    }

    /// <summary>It rumbles, cheeks full, and then it cannot hold it any longer.</summary>
    async Flow Cook()
    {
        touch.Interactable = false;
        tip.ScaleTo(1, 0.3f).Ease(OutBack);
        face.Feel("closed", "half", 1);
        for (float t = 0; t < HoldsBack; t += Clock.Step)
        {
            float more = t / HoldsBack;
            (body.Scale, body.Turn) = (new(1 + 0.2f * more, 1 + 0.04f * more), 2.4f * more * MathF.Sin(t * 80));
            await NextFrame;
        }
        Sounds.Loop("park_3_food_machine_select", false);
        (body.Scale, body.Turn) = (new(0.92f, 1.1f), 0);
        body.ScaleTo(1, 0.5f).Ease(OutElastic);
        if (!isReady) return;                           // nobody is hungry any more
        Sounds.Play("park_3_food_machine_put");
        face.Feel("ouch", "oh", 0.5f);
        Effects.Play(Effects.Puff(size: 0.7f), Mouth, order: 8);
        touch.Interactable = true;
        Attention.Instance.Acknowledge();
        Spits?.Invoke();
        After(0.5f, () => face.Feel("happy", "laugh", 0.8f));
    }

    protected override void OnDisable() => Sounds.Loop("park_3_food_machine_select", false);
}
