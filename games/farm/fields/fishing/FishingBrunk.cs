namespace Lumipa.Farm;

/// <summary>Brunk at the water with his rod. He turns to where the float goes, leans back while he is pulled, and is glad of every catch.</summary>
public sealed class FishingBrunk : Component
{
    const float Upright = -16, Back = 42, Out = -52, Farthest = 17, Turning = 0.34f, Patience = 4;
    readonly Node body = new("body"), rodPlace = new("rod");
    readonly Puppet puppet = new("brunk") { Height = 3.1f };
    FishingRod rod = null!;
    Cable line = null!;
    Node hand = null!;
    float strain;

    public required FishingFloat Float { get; init; }

    /// <summary>The end of his rod.</summary>
    public Vector2 Tip => rod.Tip.WorldPosition;

    protected override void OnCreate()
    {
        Node.Add(new SortGroup { Order = Shelf.Scene + 20 });
        rodPlace.Turn = Upright;
        rodPlace.Add(rod = new FishingRod { Towards = Float.Node });
        body.Add(rodPlace);
        body.Add(new Node("puppet") { puppet, new Box(1.5f, 2.5f) { Offset = new(0, 1.25f) }, new Ticklish(puppet, "fish_1_brunk_joy") { Pastime = "angle" } });
        Node.Add(body);
        hand = puppet.Bone("prop_r");
        line = new(0.03f, Paint.White, rod.Tip, Float.Eye) { Order = Shelf.Scene + 17 };       // behind the float's face
        Node.Parent!.Add(new Node("line") { line }.Hidden());
        SetRod();
    }

    protected override void OnLateUpdate() => rodPlace.WorldPosition = hand.WorldPosition;

    /// <summary>Takes the rod that the child has now.</summary>
    public void SetRod(bool isBuying = false)
    {
        int kind = FarmData.Instance.saveData.fishingRod;
        rodPlace.Active = kind >= 0;
        puppet.Rest = kind < 0 ? "idle" : "angle";
        rod.Kind = Math.Max(0, kind);
        if (!isBuying) { PlayIdle(); return; }
        Effects.Play(Effects.Sparkle(), rod.Tip.WorldPosition);
        rodPlace.Squash(0.2f);
        PlayJoy();
    }

    public void PlayIdle() => puppet.Play(puppet.Rest!, loop: true);

    public void PlayJoy()
    {
        Sounds.Play("fish_1_brunk_joy");
        puppet.Play("joy");
    }

    /// <summary>Both paws are up as long as there is something to admire.</summary>
    public void Cheer()
    {
        Sounds.Play("fish_1_brunk_joy");
        puppet.Play("cheer", loop: true);
    }

    public async Flow PlaySurprise()
    {
        Sounds.Play("fish_1_brunk_surprise");
        await puppet.Play("surprise");
        PlayIdle();
    }

    /// <summary>If nobody goes on fishing, he looks to the other side.</summary>
    public async Flow LookRound()
    {
        await Seconds(Patience);
        await TurnTo(-body.Scale.X);
    }

    async Flow TurnTo(float side)
    {
        if (body.Scale.X == side) return;
        Sounds.Play("fish_1_brunk_turn");
        puppet.Play("spin");
        await body.ScaleTo(new Vector2(side, 1), Turning);
        PlayIdle();
    }

    // ---- he fishes

    public async Flow ThrowFloat(Vector2 place)
    {
        await TurnTo(place.X < -0.4f ? -1 : 1);
        Sounds.Play("fish_1_fishing");
        puppet.Play("throw");
        await rodPlace.Animate().TurnTo(Back, 0.36f).TurnTo(Out, 0.16f).Ease(InQuad);
        line.Node.Active = true;
        line.Sag = 0.2f;
        rodPlace.TurnTo(Upright - 14, 0.9f).Ease(OutBack);
        await Float.ThrowFloat(Tip, place);
        line.Sag = 0.45f;
        PlayIdle();
    }

    /// <summary>Something pulls.</summary>
    public void Hold()
    {
        Sounds.Play("fish_1_brunk_strength");
        line.Sag = 0;
        rodPlace.TurnTo(Upright, 0.3f);
        Node.Value(0, 0.7f, 0.3f, b => rod.Bend = b).Ease(OutBack);
        puppet.Play("fishing_01", loop: true);
    }

    /// <param name="share">How near the fish is: so far he leans back.</param>
    /// <param name="pulls">The child turns the crank.</param>
    public void Wind(float share, bool pulls)
    {
        string clip = pulls ? "fishing_02" : "fishing_01";
        if (puppet.Clip != clip) puppet.Play(clip, loop: true);
        float lean = Farthest * share + (pulls ? 2 : 0);
        body.Turn += (lean * body.Scale.X - body.Turn) * 0.1f;
        rod.Bend += ((pulls ? 1 : 0.7f) - rod.Bend) * 0.1f;
        if (!pulls || (strain -= Clock.Step) > 0) return;
        strain = 0.5f;
        Effects.Play(Effects.Rays(Paint.Yellow.Fade(0.6f)) with { Burst = 8 + 3 * rod.Kind, Rate = 0, Ring = 1, Size = (1.5f, 2.1f) }, Position + new Vector2(0, 1.6f), Shelf.Scene + 19);
    }

    /// <summary>Pulls the float out of the water, with what hangs on it.</summary>
    public async Flow PullOut(Picture? caught = null)
    {
        Sounds.Play("fish_1_brunk_strength");
        Sounds.Play(caught is null ? "fish_1_float_out" : "fish_1_hit");
        puppet.Play("pull");
        rodPlace.Animate().TurnTo(Back / 2, 0.3f).Ease(OutBack).Wait(0.5f).TurnTo(Upright, 0.4f);
        body.TurnTo(0, 0.6f).Ease(OutBack);
        Node.Value(rod.Bend, 0, 0.5f, b => rod.Bend = b).Ease(OutElastic);
        await Float.PullFloat(Position + new Vector2(0, 1), caught);
        line.Node.Active = false;
        PlayIdle();
    }
}
