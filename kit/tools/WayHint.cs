namespace PlayKit;

/// <summary>A child that does nothing for a while is shown where its tool is needed: a hand goes there, again and again.</summary>
sealed class WayHint(Tool tool) : Component
{
    const float Patience = 5;
    readonly Node start = new("start"), goal = new("goal"), hand = new("hand");
    float idle;

    protected override void OnCreate()
    {
        hand.Add(new HandsGuideDrag { startSpot = start, endSpot = goal, startDelay = 0 });
        // Beside the tool, not below it: the hand neither grows nor turns with it.
        (Scenes.Current?.Node ?? Game.Current.Root).Add(new Node("way") { start, goal, hand.Hidden() });
    }

    protected override void OnUpdate()
    {
        idle = tool is { ShowsWay: true, IsReady: true, IsHeld: false } ? idle + Clock.Step : 0;
        if (idle < Patience) hand.Active = false;
        else if (!hand.Active && tool.Goal is { } place)
        {
            start.WorldPosition = tool.Input.touchCollider!.Center;
            goal.WorldPosition = place + start.WorldPosition - tool.Node.WorldPosition;
            hand.Active = true;
        }
    }

    protected override void OnDisable()
    {
        idle = 0;
        if (!hand.IsDestroyed) hand.Active = false;
    }

    protected override void OnDestroy() { if (start.Parent is { IsDestroyed: false } way) way.Destroy(); }
}
