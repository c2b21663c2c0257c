namespace Purlo.Module;

/// <summary>Covers the screen, changes what lies behind and always uncovers it again: the one place where scenes change.</summary>
public sealed class ScreenEffectManager : PersistentSingleton<ScreenEffectManager>
{
    /// <summary>Nothing keeps a child before a covered screen longer than this.</summary>
    const float Patience = 20;

    readonly Dictionary<ScreenEffectType, Cover> covers = [];
    readonly Node canvas = new("screen"), shield = new("shield") { new Veil { Group = Layers.Cover, Color = Color.Clear }, new TouchShield() };
    bool isBlocked, isUncovering;
    Scene? left;

    /// <summary>A change has begun and its new scene does not stand yet.</summary>
    public bool IsChanging { get; private set; }

    protected override void OnCreate()
    {
        base.OnCreate();
        Node.IgnoresPause = true;
        canvas.Add(shield);
        shield.Active = false;
        Game.Current.Camera.Add(canvas);
    }

    /// <summary>True lets nothing be touched, false gives touches back.</summary>
    public void SetTouchable(bool enable)
    {
        isBlocked = enable;
        Guard();
    }

    void Guard() => shield.Active = isBlocked || IsChanging || isUncovering;

    /// <summary>Carries out a change; see <see cref="SceneChange"/>. While one is under way, the scene that is left can ask for no other; the new one can, and is served next.</summary>
    public Flow Change(SceneChange change)
    {
        if (change.Scene is { } name && !Scenes.Has(name))
        {
            string message = $"There is no scene \"{name}\". {Nearest.Hint(name, Scenes.Names)}";
            if (Game.Current.IsStrict) throw new ArgumentException(message);
            Log.Warn(message);
            return Run(Nothing());
        }
        if (IsChanging && change.Scene is not null && Scenes.Current == left) return Run(Nothing());
        return Run(CarryOut(change, Scenes.Current));
    }

    static async Flow Nothing() { await Until(() => true); }

    async Flow CarryOut(SceneChange change, Scene? asker)
    {
        if (IsChanging || isUncovering) await Until(() => !IsChanging && !isUncovering);
        if (Scenes.Current != asker) return;
        (IsChanging, left) = (true, asker);
        Guard();
        var cover = change.Cover == ScreenEffectType.None ? null : For(change.Cover);
        try
        {
            if (cover is not null)
            {
                cover.Node.Active = true;
                await cover.Close(change);
            }
            if (change.Scene is not null) Hush();
            await Behind(change);
            (IsChanging, isUncovering) = (false, true);
            if (cover is not null) await cover.Open();
        }
        finally
        {
            IsChanging = isUncovering = false;
            if (cover is not null) cover.Node.Active = false;
            Guard();
        }
    }

    /// <summary>What the old scene still says and does is no longer heard; its music goes on until the next scene has its own.</summary>
    static void Hush()
    {
        var sounds = SoundManager.Instance;
        sounds.Extension.StopAllEffectLoopWithInterval();
        sounds.StopAllEffect();
        sounds.StopAllNarr();
    }

    async Flow Behind(SceneChange change)
    {
        Try(change.Covered);
        if (change.AtLeast > 0) await Seconds(change.AtLeast);
        if (change.Meanwhile is { } meanwhile) await Any(meanwhile(), Seconds(Patience));
        if (change.Scene is { } name)
        {
            Clock.Scale = 1;
            await Any(Scenes.Open(name), Seconds(Patience));
        }
        else await NextFrame;
        Try(change.Loaded);
    }

    void Try(Action? action)
    {
        try { action?.Invoke(); }
        catch (Exception e) when (!Game.Current.IsStrict) { Log.Warn($"behind the covered screen: {e}"); }
    }

    Cover For(ScreenEffectType type)
    {
        if (covers.TryGetValue(type, out var known)) return known;
        Cover cover = type switch
        {
            ScreenEffectType.LoadingSpine => new Curtain(),
            ScreenEffectType.LoadingProgress => new LoadingPicture(hasBar: true),
            ScreenEffectType.LoadingAnimation => new LoadingPicture(hasBar: false),
            ScreenEffectType.Focus => new Iris(),
            _ => new Fade(),
        };
        canvas.Add(new Node(type.ToString()) { cover });
        return covers[type] = cover;
    }
}
