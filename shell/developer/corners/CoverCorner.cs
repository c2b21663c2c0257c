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
    }

    void Change(ScreenEffectType cover) => new SceneChange
    {
        Cover = cover, AtLeast = 0.5f, Focus = friend.Node.WorldPosition + new Vector2(0, 2.6f),
        Joy = cover == ScreenEffectType.Focus ? () => friend.Play("joy") : null,
        Covered = () => friend.Skin = dresses[++dress % dresses.Length],
    }.Start();

    public override void Try(Play play)
    {
        foreach (var button in play.Every<CustomUIButton>().Where(b => Enum.TryParse<ScreenEffectType>(b.Node.Name, out _)).ToArray())
        {
            int before = dress;
            play.Tap(button);
            play.Until(() => dress > before, $"{button.Node.Name} covers the screen");
        }
        play.Until(() => play.Game.Pointer.TargetAt(new(0, -2.8f)) is CustomUIButton, "the screen is uncovered");
    }
}
