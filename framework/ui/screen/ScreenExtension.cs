namespace Purlo.Module;

/// <summary>
/// Covers the screen and uncovers it, each to be awaited; in between nothing can be touched. A change of scene or step does
/// both by itself: see <see cref="SceneChange"/>. By hand it is for a scene that does more than a change behind the cover.
/// </summary>
public sealed class ScreenExtension : Component
{
    readonly Dictionary<Type, Cover> covers = [];
    Cover? front;
    float coveredFor;

    /// <summary>What loading pictures wear, if not what the game has.</summary>
    internal LoadingLook? Look { get; set; }

    internal bool IsCovered => front is not null;
    internal bool IsUncovering { get; private set; }

    /// <summary>To white.</summary>
    public Flow FadeInWithWhite() => Run(Show<Fade>(f => f.IsNight = false));
    /// <summary>To black, slowly.</summary>
    public Flow FadeInWithBlack() => Run(Show<Fade>(f => f.IsNight = true));
    /// <summary>A curtain closes.</summary>
    public Flow ShowLoadingSpine() => Run(Show<LoadingSpine>());
    /// <summary>The game's loading picture, with a bar.</summary>
    public Flow ShowLoadingProgress(bool isBackwards = false) => Run(Show<LoadingProgress>(picture => picture.IsBackwards = isBackwards));
    /// <summary>The game's loading picture.</summary>
    public Flow ShowLoadingSprite() => Run(Show<LoadingSprite>());
    /// <summary>A round window closes over a point of the scene, and rests there as long as somebody's joy lasts. With corners around (0, 0) it is no round one.</summary>
    public Flow ShowFocusMask(Vector2 maskPos, Func<Wait>? joy = null, Vector2[]? corners = null) => Run(Show<FocusMask>(f => (f.MaskPos, f.Joy, f.Corners, f.OpensAt) = (maskPos, joy, corners, null)));

    /// <summary>Something is fetched: <c>using (screen.ShowLoadingSpriteNoBG()) await answer;</c> shows the little star and keeps fingers off, unless it is there at once.</summary>
    public Flow ShowLoadingSpriteNoBG() => Run(Wait());

    /// <summary>
    /// Uncovers the screen, whatever covers it, and ends when all is seen. A scene that has just been opened is uncovered
    /// without it; awaited there, it tells when the child sees the scene.
    /// </summary>
    public Flow FadeOut() => Run(Hide());

    /// <summary>The same where a window has closed over the screen; it opens again, over a point of the scene that is there now.</summary>
    public Flow FocusOut(Vector2 focusPosition)
    {
        (front as FocusMask)?.OpensAt = focusPosition;
        return FadeOut();
    }

    async Flow Wait()
    {
        const float AtOnce = 0.4f;
        await Seconds(AtOnce);
        var star = new Node("waiting") { new LoadingSpriteNoBG() };
        Node.Add(star);
        try { await Until(() => false); }
        finally { star.Destroy(); }
    }

    async Flow Show<T>(Action<T>? prepare = null) where T : Cover, new()
    {
        if (IsUncovering) await Until(() => !IsUncovering);
        if (front is not null) return;
        if (!covers.TryGetValue(typeof(T), out front))
        {
            covers[typeof(T)] = front = new T();
            Node.Add(new Node(typeof(T).Name) { front });
        }
        front.Look = Look ?? LoadingLook.Current;
        prepare?.Invoke((T)front);
        front.Node.Active = true;
        ScreenEffectManager.Instance.Guard();
        await front.Close();
    }

    async Flow Hide()
    {
        var manager = ScreenEffectManager.Instance;
        if (manager.IsChanging || IsUncovering) await Until(() => !manager.IsChanging && !IsUncovering);
        if (front is null) return;
        IsUncovering = true;
        await front.Open();
        front.Node.Active = IsUncovering = false;
        front = null;
        manager.Guard();
    }

    /// <summary>Whoever covered the screen may have gone.</summary>
    protected override void OnUpdate()
    {
        coveredFor = front is null || IsUncovering || ScreenEffectManager.Instance.IsChanging ? 0 : coveredFor + Clock.Step;
        if (coveredFor < ScreenEffectManager.Patience) return;
        Log.Warn("the screen was covered by hand and never uncovered");
        FadeOut();
    }
}
