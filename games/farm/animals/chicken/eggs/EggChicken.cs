namespace Lumipa.Farm;

/// <summary>A hen for the night: she is carried to a nest, cannot sleep as long as the lamp shines, and lays in the dark.</summary>
public sealed class EggChicken : Tool
{
    const float Height = 1.75f, Press = 1.1f;
    readonly Node body = new("body");
    Puppet puppet = null!;

    public EggChicken() => Sound = ToolSounds.Of("chicken_2_chicken");

    /// <summary>The slot in the yard, which tells her colour and how much she lays.</summary>
    public required int Index { get; init; }

    /// <summary>All that is seen of her in the dark.</summary>
    public required NightEyes Eyes { get; init; }

    /// <summary>The largest one sits higher.</summary>
    public float Rises => Index == 5 ? 0.15f : 0.05f;

    protected override void OnCreate()
    {
        base.OnCreate();
        body.Add(puppet = new Puppet("cast/farm/chicken") { Skin = ChickenScene.Skins[AnimalKind.Variant(Index)], Height = Height });
        body.Scale = new(-1, 1);
        Node.Add(body);
        Eyes.Face = puppet.Bone("face");
        puppet.Play("02_egg/idle_01", loop: true);
        Taken += () => { Sounds.Play("chicken_2_chicken_touch"); puppet.Play("02_egg/fly", loop: true); };
        Dropped += () => Run(CalmDown());
    }

    /// <summary>Back in the hand she folds her wings.</summary>
    async Flow CalmDown()
    {
        await NextFrame;
        await Until(() => IsReady || LiesOn is not null);
        if (!IsHeld && LiesOn is null) puppet.Play("02_egg/idle_01", loop: true);
    }

    public void Sit(bool looksLeft)
    {
        body.Scale = new(looksLeft ? -1 : 1, 1);
        puppet.Play("02_egg/idle_02", loop: true);
    }

    /// <summary>Who can sleep in such a light?</summary>
    public void SetLight() => puppet.Play("02_egg/idle_03", loop: true);

    public void Relax() => puppet.Play("02_egg/idle_02", loop: true);

    public void PlayGood() => puppet.Play("02_egg/good", loop: true);

    /// <summary>She shuts her eyes, presses, and plop!</summary>
    public async Flow MakeEgg(Harvest harvest)
    {
        Eyes.Look = "press";
        puppet.Play("02_egg/lay");
        Eyes.Node.Shake(0.03f, Press);
        await Seconds(Press);
        Eyes.Look = "happy";
        Sounds.Play("chicken_2_chicken_egg");
        await harvest.Give(body.ToWorld(new(-0.7f, 0.3f)), Node.WorldPosition + new Vector2(0, 0.1f), [.. Eggs(Index)]);
        Eyes.Look = "open";
        Relax();
    }

    static IEnumerable<Picture> Eggs(int index)
    {
        int count = AnimalKind.YieldOf(index);
        for (int i = 0; i < count; i++) yield return EggScene.Art + (i > 0 && i == count - 1 ? "egg:brown" : "egg");
    }
}
