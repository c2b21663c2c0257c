namespace Lumipa.Runner;

/// <summary>A little break: all stands still, and goes on only after a count-down, so that the finger is ready.</summary>
public sealed class GamePause : Component
{
    const float Beat = 1;
    static readonly Color rim = Color.FromHex("#7D5FB8");

    readonly Label number = new("", 2.2f) { Group = Layers.Interface, Color = Color.White, Outline = (0.12f, rim) };
    readonly Node count = new("count"), go = new Node("go") { new Sprite("cast/ui/star") { Group = Layers.Interface } }.Sized(2.4f);
    Flow? counting;

    protected override void OnCreate()
    {
        (Node.IgnoresPause, count.Alpha) = (true, 0);
        count.Add(number);
        count.Add(go);
        Node.Add(new Node("middle") { new Anchor(Edge.Center), count });
    }

    public void Pause()
    {
        counting?.Stop();
        Clock.Scale = 0;
        PopupManager.Instance.CreatePopup(EType.Exception, popup =>
        {
            popup.SetTitleText(LocalizeResourceManager.GetStringByKey("Paused"));
            var hero = HeroLook.Side(GameManager.Instance.heroKind);
            hero.Height = 2.6f;
            popup.SetFigure(hero, 2.6f);
            popup.SetButton1Text(LocalizeResourceManager.GetStringByKey("Resume"));
            popup.SetActiveExitButton(false);
            popup.confirmButton.Node.Add(new BackKey());
            popup.AddListenerButton1(_ => PopupManager.Instance.Close(popup));
            popup.onDestroyed = () => counting = Run(CountDown());
        });
    }

    async Flow CountDown()
    {
        try
        {
            Sounds.Play("run_countdown");
            for (int left = 3; left >= 0; left--)
            {
                number.Text = left > 0 ? left.ToString() : "";
                go.Active = left == 0;
                (count.Alpha, count.Scale) = (1, new(0.6f));
                count.ScaleTo(1.1f, Beat / 2).Ease(OutBack);
                await count.FadeTo(0, Beat).Ease(InQuad);
            }
            Clock.Scale = 1;
        }
        finally { count.Alpha = 0; }
    }

    /// <summary>Whoever leaves in the middle of a break leaves it behind.</summary>
    protected override void OnDestroy() => Clock.Scale = 1;
}
