namespace Purlo.Module;

/// <summary>Covers the screen, changes what lies behind and always uncovers it again: the one place where scenes change.</summary>
public sealed class ScreenEffectManager : PersistentSingleton<ScreenEffectManager>
{
    /// <summary>Nothing keeps a child before a covered screen longer than this.</summary>
    internal const float Patience = 20;

    readonly Node shield = new("shield") { new Veil { Group = Layers.Cover, Color = Color.Clear }, new TouchShield() };
    bool isBlocked;
    Scene? left;

    /// <summary>Covers and uncovers the screen by hand.</summary>
    public ScreenExtension Extension { get; } = new();

    /// <summary>A change has begun and its new scene does not stand yet.</summary>
    public bool IsChanging { get; private set; }

    protected override void OnCreate()
    {
        base.OnCreate();
        Node.IgnoresPause = true;
        shield.Active = false;
        Game.Current.Camera.Add(new Node("screen") { Extension, shield });
    }

    /// <summary>True lets nothing be touched, false gives touches back.</summary>
    public void SetTouchable(bool enable)
    {
        isBlocked = enable;
        Guard();
    }

    internal void Guard() => shield.Active = isBlocked || IsChanging || Extension.IsCovered;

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
        if (change is { Scene: not null, HasAdvert: true }) await NoInternet.IsOver();
        if (IsChanging || Extension.IsUncovering) await Until(() => !IsChanging && !Extension.IsUncovering);
        if (Scenes.Current != asker) return;
        (IsChanging, left) = (true, asker);
        Guard();
        try
        {
            if (change.Cover != ScreenEffectType.None)
            {
                await Cover(change);
                Effects.EndAll();
            }
            if (change.Scene is not null) Hush();
            if (change.IsSilent || change.HasAdvert) Speaker.Volume = 0;
            await Behind(change);
        }
        finally
        {
            (IsChanging, Speaker.Volume, Extension.Look) = (false, 1, null);
            Guard();
        }
        await Extension.FadeOut();
    }

    Flow Cover(SceneChange change)
    {
        Extension.Look = change.Look;
        return change.Cover switch
        {
            ScreenEffectType.LoadingSpine => Extension.ShowLoadingSpine(),
            ScreenEffectType.LoadingProgress => Extension.ShowLoadingProgress(change.IsBackwards),
            ScreenEffectType.LoadingAnimation => Extension.ShowLoadingSprite(),
            ScreenEffectType.Focus => Extension.ShowFocusMask(change.Focus ?? Camera.Area.Center, change.Joy),
            _ => change.IsNight ? Extension.FadeInWithBlack() : Extension.FadeInWithWhite(),
        };
    }

    /// <summary>What the old scene still says and does is over; its music goes on until the next scene has its own.</summary>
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
        if (change.AtLeast > 0)
        {
            Clock.Scale = 0;            // the scene that is left neither goes on nor makes a sound
            await Seconds(change.AtLeast);
            Clock.Scale = 1;
        }
        if (change.HasAdvert) await Any(AdmobController.Interstitial(), Seconds(Patience));
        if (change.Scene is { } name)
        {
            Clock.Scale = 1;
            await Any(Scenes.Open(name), Seconds(Patience));
        }
        Try(change.Loaded);
        if (change.Scene is null) await NextFrame;          // whatever has come starts
    }

    void Try(Action? action)
    {
        try { action?.Invoke(); }
        catch (Exception e) when (!Game.Current.IsStrict) { Log.Warn($"behind the covered screen: {e}"); }
    }
}
