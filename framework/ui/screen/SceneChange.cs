namespace Purlo.Module;

/// <summary>What covers the screen during a change.</summary>
public enum ScreenEffectType { None = -1, Fade = 0, LoadingSpine = 1, LoadingProgress = 2, LoadingAnimation = 3, Focus = 4 }

/// <summary>
/// A change of scene, or of a step within one: the screen is covered, the change happens, the screen is uncovered.
/// Until the new scene stands no other change is taken.
/// </summary>
public sealed record SceneChange
{
    /// <summary>The scene to open; none for a change within the present one.</summary>
    public string? Scene { get; init; }

    public ScreenEffectType Cover { get; init; } = ScreenEffectType.Fade;

    /// <summary>What the loading picture looks like, if not as the game has it.</summary>
    public LoadingLook? Look { get; init; }

    /// <summary>The friend on the loading bar runs back to the left: the child comes home.</summary>
    public bool IsBackwards { get; init; }

    /// <summary>A fade turns black instead of white, and slowly: it is meant to be a night.</summary>
    public bool IsNight { get; init; }

    /// <summary>The point of the scene that stays visible longest when the cover closes round it; by itself the middle of the screen.</summary>
    public Vector2? Focus { get; init; }

    /// <summary>The round window rests on that point as long as this lasts: <c>Joy = () => mascot.Play("joy")</c>.</summary>
    public Func<Wait>? Joy { get; init; }

    /// <summary>How long the screen stays covered at least, so that a loading picture can be enjoyed.</summary>
    public float AtLeast { get; init; }

    /// <summary>Nothing is heard while the screen is covered.</summary>
    public bool IsSilent { get; init; }

    /// <summary>A full-screen advertisement comes while the screen is covered, if one is due; then only that is heard. A program that has a server does not go on here without the internet.</summary>
    public bool HasAdvert { get; init; }

    /// <summary>Happens as soon as the screen is covered, while the old scene is still there.</summary>
    public Action? Covered { get; init; }

    /// <summary>Happens when the new scene stands, before it is seen. What changes within a scene does so here.</summary>
    public Action? Loaded { get; init; }

    /// <summary>Starts the change. Await it or let it go: it ends when the screen is uncovered, or at once if another change is running.</summary>
    public Flow Start() => ScreenEffectManager.Instance.Change(this);

    /// <summary>Goes to another scene.</summary>
    public static Flow To(string scene, ScreenEffectType cover = ScreenEffectType.Fade) => new SceneChange { Scene = scene, Cover = cover }.Start();

    /// <summary>Out of the game to the home screen. The statistics learn how long it was played.</summary>
    public static Flow Home() => new SceneChange { Scene = "3.Home", Covered = FirebaseManager.Instance.GamePlaytime }.Start();

    /// <summary>Swaps something within the scene behind the cover.</summary>
    public static Flow Within(Action swap, ScreenEffectType cover = ScreenEffectType.Fade) => new SceneChange { Loaded = swap, Cover = cover }.Start();
}
