namespace Purlo.Module;

/// <summary>
/// Keeps the open popups, the front one on top; only that one can be touched. They lie in front of every scene and outlive it.
/// Popups of one track replace each other on the screen: closing one brings back the nearest earlier one that can rewind.
/// </summary>
public sealed class PopupManager : PersistentSingleton<PopupManager>
{
    const float Opening = 0.25f;
    readonly Stack<PopupBase> open = [];
    readonly Node canvas = new("popups"), toasts = new("toasts");
    readonly Veil dim = new();
    readonly Node dark;

    public PopupManager()
    {
        dark = new("dark") { dim, new TouchShield() };
        dark.Active = false;
    }

    /// <summary>The popups that everybody uses.</summary>
    public PopupExtension Extension { get; } = new();

    /// <summary>How many are open, hidden ones included.</summary>
    public int ActiveCount => open.Count;

    protected override void OnCreate()
    {
        base.OnCreate();
        canvas.Add(new SortGroup { Group = Layers.Popup });
        canvas.Add(dark);
        canvas.Add(toasts);
        Game.Current.Camera.Add(canvas);
    }

    static PopupBase? Make(EType type) => type switch
    {
        EType.SimpleOneButton => new SimpleOneButton(),
        EType.Exception => new ExceptionPopup(),
        EType.Advertisement => new Advertisement(),
        EType.Affiliate => new Affiliate(),
        EType.ReviewStar => new ReviewStar(),
        EType.ReviewInput => new ReviewInput(),
        EType.Kidslock => new Kidslock(),
        EType.Setting => new Setting(),
        EType.Home => new Home(),
        EType.Image4Button => new Image4Button(columns: 2),
        EType.Image6Button => new Image4Button(columns: 3),
        EType.PrivacyPolicy => new PrivacyPolicy(),
        _ => null,
    };

    /// <summary>Opens a popup in front of the others; null if there is none of this type.</summary>
    /// <param name="endCallback">Gets it before it is seen, to fill it.</param>
    public PopupBase? CreatePopup(EType type, Action<PopupBase>? endCallback = null, int track = -1, bool canRewind = false)
    {
        if (Make(type) is not { } popup)
        {
            Log.Warn("유효하지 않는 팝업 타입입니다. 팝업이 생성되지 않습니다.");
            return null;
        }
        (popup.trackNumber, popup.canRewind) = (track, canRewind);
        if (track != -1 && open.TryPeek(out var top) && top.trackNumber == track) top.Node.Active = false;
        open.Push(popup);
        var node = popup.Build(type.ToString());
        canvas.Add(node);
        endCallback?.Invoke(popup);
        node.Value(0, 1, Opening, opened => popup.Opened = opened).Ease(OutBack);
        Arrange();
        return popup;
    }

    /// <summary>Closes the front popup, and with it the hidden ones of its track back to one that can rewind.</summary>
    public void DestroyPopup()
    {
        if (!open.TryPop(out var closed))
        {
            Log.Warn("삭제할 팝업이 없습니다.");
            return;
        }
        while (closed.trackNumber != -1 && open.TryPeek(out var hidden) && hidden.trackNumber == closed.trackNumber)
        {
            if (hidden.canRewind)
            {
                hidden.Node.Active = true;
                break;
            }
            open.Pop().Node.Destroy();
        }
        closed.Node.Destroy();
        Arrange();
        closed.onDestroyed?.Invoke();
    }

    /// <summary>Closes this popup if it is the front one.</summary>
    public void Close(PopupBase popup)
    {
        if (open.TryPeek(out var top) && top == popup) DestroyPopup();
    }

    /// <summary>The dark lies right behind the front popup and keeps the finger from all others.</summary>
    void Arrange()
    {
        dark.Active = open.Count > 0;
        dark.ToFront();
        if (open.TryPeek(out var top))
        {
            dim.Color = Paint.Plum.Fade(top.Dim);
            top.Node.ToFront();
        }
        toasts.ToFront();
    }

    /// <summary>Shows a few words near the lower edge for a while.</summary>
    public void CreateToast(string message, float seconds = Define.TOAST_DURATION) => toasts.Add(new Node("toast") { new Toast(message, seconds) });
}
