namespace Shell;

/// <summary>Every cover of a change, one button each; behind it the friend puts on another dress.</summary>
public sealed class CoverCorner : Corner
{
    static readonly string[] dresses = ["doctor", "baker", "farmer", "party"];
    readonly Puppet friend = new("nuva") { Height = 4, Skin = dresses[0] };
    int dress;

    public override string Title => "SceneChange";
    public override string Task => "Each button covers the screen in its own way";

    protected internal override void Build()
    {
        Add(new Node("friend", 0, -1.8f) { friend });
        var covers = Enum.GetValues<ScreenEffectType>().Where(c => c != ScreenEffectType.None).ToArray();
        for (int i = 0; i < covers.Length; i++)
        {
            var cover = covers[i];
            var button = Buttons.Make("cast/ui/button:play", new Circle(0.55f), () => Change(cover));
            button.Name = cover.ToString();
            button.Position = new((i - (covers.Length - 1) / 2f) * 1.5f, -2.45f);
            Add(button);
        }
        Add(WideButton.Make("look", () => Run(Look()), "blue").Sized(0.7f).Moved(-4, 0));
        Add(WideButton.Make("wait", () => Run(Wait()), "blue").Sized(0.7f).Moved(4, 0));
    }

    // ---- by hand

    static readonly Vector2[] star = [.. Enumerable.Range(0, 10).Select(i => (i % 2 == 0 ? 1 : 0.5f) * new Vector2(MathF.Sin(i * MathF.PI / 5), MathF.Cos(i * MathF.PI / 5)))];
    bool isOpen, isThere;

    /// <summary>A star closes over the friend and opens over the other button.</summary>
    async Flow Look()
    {
        var screen = ScreenEffectManager.Instance.Extension;
        await screen.ShowFocusMask(friend.Node.WorldPosition + new Vector2(0, 2.6f), corners: star);
        await screen.FocusOut(new(4, 0));
        isOpen = true;
    }

    async Flow Wait()
    {
        using (ScreenEffectManager.Instance.Extension.ShowLoadingSpriteNoBG()) await Seconds(2);
        isThere = true;
    }

    void Change(ScreenEffectType cover) => new SceneChange
    {
        Cover = cover, AtLeast = 0.5f, Focus = friend.Node.WorldPosition + new Vector2(0, 2.6f),
        Joy = cover == ScreenEffectType.Focus ? () => friend.Play("joy") : null,
        Loaded = () => friend.Skin = dresses[++dress % dresses.Length],
    }.Start();

    public override void Try(Play play)
    {
        foreach (var button in play.Every<CustomUIButton>().Where(b => Enum.TryParse<ScreenEffectType>(b.Node.Name, out _)).ToArray())
        {
            int before = dress;
            play.Tap(button);
            play.Until(() => dress > before, $"{button.Node.Name} covers the screen");
        }
        play.Tap(play.The<WideButton>("look"));
        play.Wait(1.1f);
        play.Picture("sandbox_star");
        play.Wait(0.9f);
        play.Picture("sandbox_star_opens");
        play.Until(() => isOpen, "the window opens again");
        play.Tap(play.The<WideButton>("wait"));
        play.Wait(1.5f);
        play.Picture("sandbox_wait");
        Check(play.Game.Pointer.TargetAt(new(0, -2.45f)) is TouchShield, "nothing can be touched while something is fetched");
        play.Until(() => isThere);
        play.Until(() => play.Game.Pointer.TargetAt(new(0, -2.45f)) is CustomUIButton, "the screen is free again");
    }
}
