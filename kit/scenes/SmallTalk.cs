namespace PlayKit;

/// <summary>
/// Nobody is silent for long: when no voice has been heard for a while, somebody who is there wonders what the child does, hums or laughs. Every
/// <see cref="PlayScene"/> has it.
/// </summary>
public sealed class SmallTalk : Component
{
    const float Longest = 20, Arriving = 5, LooksEvery = 0.5f, Head = 0.75f;
    static readonly string[] moods = ["curious", "hum", "joy", "laugh"];
    int said;
    float since;

    /// <summary>Who speaks where nobody is seen.</summary>
    public string? Unseen { get; init; }

    /// <summary>Whoever comes out of a long silence soon hears somebody.</summary>
    protected override void OnStart() => since = Clock.Time - Longest + Arriving;

    protected override void OnUpdate()
    {
        if (Clock.Time - Math.Max(since, SoundManager.Instance.VoiceHeardAt) < Longest || ScreenEffectManager.Instance.IsChanging) return;
        since += LooksEvery;                                    // if there is nobody, somebody may come
        if (Friend() is { } friend) Speak(friend);
        else if ((Unseen ?? (Scenes.Current as PlayScene)?.Unseen) is { } name) Say(name);
    }

    /// <summary>A companion first, then whoever is largest; not one who sleeps. Of some only the head is seen.</summary>
    static Puppet? Friend()
    {
        var seen = Camera.Area;
        return Scenes.Current!.Node.All<Puppet>().Where(p => p.IsOn && seen.Contains(p.Node.WorldPosition + new Vector2(0, Head * Size(p))) && !p.Clip.Contains("sleep") && SoundLibrary.IsEffect(p.Name + "_curious"))
            .MaxBy(p => (p.Node.Get<Companion>() is not null, Size(p)));
    }

    static float Size(Puppet puppet) => (puppet.Height ?? puppet.Tall) * puppet.Node.WorldScale.Y;

    void Speak(Puppet friend)
    {
        string mood = Say(friend.Name);
        if (friend.Node.Get<Companion>() is { IsIdle: true } companion && friend.Has(mood)) companion.Do(mood);
        else if (friend.Has("speak")) friend.Play("speak", layer: 1);
    }

    string Say(string name)
    {
        since = Clock.Time;
        string mood = moods[said++ % moods.Length];
        if (!SoundLibrary.IsEffect($"{name}_{mood}")) mood = "curious";
        Sounds.Voice($"{name}_{mood}");
        return mood;
    }
}
