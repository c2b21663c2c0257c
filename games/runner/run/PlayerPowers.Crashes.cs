namespace Lumipa.Runner;

/// <summary>What goes wrong. It is over after a moment, and was funny.</summary>
public sealed partial class PlayerPowers
{
    /// <summary>Two beats of the music: after a crash the jelly goes on in time.</summary>
    const float Stunned = 0.9f;

    /// <summary>Something has just hurt.</summary>
    public bool IsHit { get; private set; }

    /// <summary>Nobody of the team has a heart left.</summary>
    public bool IsOut { get; private set; }

    public event Action? Hurt;

    /// <summary>What it has run into the last time.</summary>
    public Obstacle? Culprit { get; private set; }

    void Meet(Obstacle thing)
    {
        if (thing.IsGone || IsOut) return;
        if (giantLeft > 0) thing.PlayDie();
        else if (reactState is EPlayerReactState.Biker or EPlayerReactState.Skill) thing.FlyAway();
        else if (reactState == EPlayerReactState.Normal) DoNow(Hit(thing));
    }

    /// <summary>All stands still, and everybody sees what has happened. Then it is forgiven.</summary>
    async Flow Hit(Obstacle thing)
    {
        (IsHit, Hero.CanMove, Body.IsBusy, Culprit) = (true, false, true, thing);
        try
        {
            using (Way.Hold(bumps: true))
            {
                Sounds.Play("run_obstacle_crash");
                GameManager.Instance.Call("scream");
                Camera.Shake(0.15f, 0.3f);
                Effects.Play(Effects.Burst(Paint.Yellow, 0.6f), Node.Position + new Vector2(0.5f, Chest));
                Body.Figure.Play("crash");
                Body.Feel("ouch", "oh", Stunned);
                Body.Press(3);
                bool isLast = !Hearts.DecreaseHp();
                Hurt?.Invoke();
                Scenes.Current!.Run(thing.Bonk(Node, Body.Height, Bonk));
                await Seconds(Stunned);
                if (isLast) await HandOver();
            }
        }
        finally { Recover(); }
    }

    void Bonk()
    {
        Sounds.Play("run_obstacle_bonk");
        Body.Press(5);
        Effects.Play(Effects.Sparkle(Paint.Yellow, 0.5f), Node.Position + new Vector2(0, Body.Height));
    }

    void Recover()
    {
        (IsHit, Hero.CanMove, Body.IsBusy, safeLeft) = (false, !IsOut, false, Peace);
        if (!IsOut) Body.Run();
    }

    /// <summary>Off the edge: it runs on in the air, until it looks down. The pool throws it up again.</summary>
    async Flow Fall()
    {
        if (Hero.IsCarried) return;
        bool hurts = safeLeft <= 0;
        (IsHit, Hero.CanMove, Hero.IsCarried, Body.IsBusy) = (true, false, true, true);
        float ground = MapBuilder.FloorAt(Maps.Rows - 1);
        try
        {
            using (Way.Hold())
            {
                Node.Position.Y = ground;
                Body.Figure.Play("hang", loop: true);
                await Seconds(0.45f);
                GameManager.Instance.Call("scream");
                await Node.MoveY(ground - 1.2f, 0.25f).Ease(InQuad);
                Sounds.Play("run_splash");
                Effects.Play(Effects.Splash(size: 1.8f) with { Burst = 24, Rate = 0 }, new(Node.Position.X, ground - 0.3f));
                Body.Stand.Active = false;
                if (hurts) Hearts.DecreaseHp();
                bool isLast = Hearts.currHp == 0;               // or the blow that threw it in here has taken that
                Hurt?.Invoke();
                await Seconds(0.4f);
                Body.Stand.Active = true;
                (safeLeft, fallsSafely) = (Peace + 1, true);
                Sounds.Play("run_splash_up");
                Effects.Play(Effects.Splash(size: 2.2f) with { Burst = 30, Rate = 0 }, new(Node.Position.X, ground - 0.2f));
                Body.Figure.Play("up", loop: true);
                await Node.MoveY(ground + 1.5f, 0.35f).Ease(OutQuad);
                if (isLast) await HandOver();
                else await Node.MoveY(ground, 0.3f).Ease(InQuad);
            }
        }
        finally
        {
            Body.Stand.Active = true;
            Recover();
            (Hero.IsCarried, safeLeft) = (IsOut, Peace + 1);
            if (!IsOut) Hero.Land(ground);
        }
    }

    /// <summary>Who has no heart left floats away, and the next one of the team comes flying. If there is none, the way stands still.</summary>
    async Flow HandOver()
    {
        Hero.IsCarried = true;
        magnetLeft = 0;
        Sounds.Play("run_character_die");
        GameManager.Instance.Call("die");
        IsOut = !Relay.Next();
        await Body.FloatAway();
        if (IsOut) await Until(() => false);
        Body.Become(Relay.Hero);
        (safeLeft, fallsSafely) = (Peace, true);                // he may come down where there was a hole
        await Hero.Appear();
        Hearts.InitHp(GameManager.Instance.HeartsToBegin);
    }
}
