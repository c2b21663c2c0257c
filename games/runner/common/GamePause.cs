namespace Lumipa.Runner;

/// <summary>A little break: all stands still, and goes on only after a count-down, so that the finger is ready.</summary>
public sealed class GamePause : Component
{
    readonly Countdown count = new() { Beat = 1, CountSound = "run_countdown" };
    Flow? counting;
    PopupBase? sign;

    protected override void OnCreate()
    {
        Node.IgnoresPause = true;
        Node.Add(new Node("middle") { new Anchor(Edge.Center), new Node("count") { count } });
    }

    public void Pause()
    {
        counting?.Stop();
        Clock.Scale = 0;
        sign = PopupManager.Instance.CreatePopup(EType.Exception, popup =>
        {
            popup.SetTitleText(LocalizeResourceManager.GetStringByKey("Paused"));
            var hero = HeroLook.Side(GameManager.Instance.heroKind);
            hero.Height = 2.6f;
            popup.SetFigure(2.6f, hero);
            popup.SetButton1Text(LocalizeResourceManager.GetStringByKey("Resume"));
            popup.SetActiveExitButton(false);
            popup.confirmButton.Node.Add(new BackKey());
            popup.AddListenerButton1(_ => PopupManager.Instance.Close(popup));
            popup.onDestroyed = () => counting = Run(CountDown());
        });
    }

    async Flow CountDown()
    {
        await count.Play();
        Clock.Scale = 1;
    }

    /// <summary>Whoever leaves in the middle of a break leaves it behind.</summary>
    protected override void OnDestroy()
    {
        Clock.Scale = 1;
        if (sign is not { Node.IsDestroyed: false }) return;
        sign.onDestroyed = null;
        PopupManager.Instance.Close(sign);
    }
}
