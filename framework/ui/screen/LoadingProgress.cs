namespace Purlo.Module;

/// <summary>A wall in the game's colours with the hopping star.</summary>
sealed class LoadingSprite() : LoadingPicture(hasBar: false);

/// <summary>The same with a bar, and the star hops along it as the scene is made.</summary>
sealed class LoadingProgress() : LoadingPicture(hasBar: true);

abstract class LoadingPicture(bool hasBar) : Cover
{
    const float Seconds = 0.25f, Creep = 0.5f, OnBar = 1.7f, Alone = 2.6f;
    readonly LoadingWall wall = new() { Group = Layers.Cover };
    readonly LoadingBar bar = new() { Group = Layers.Cover };
    readonly LoadingStar friend = new();
    readonly Node rail = new("bar", 0, -0.9f), star = new("star");
    float goal;

    /// <summary>The friend comes back: he faces the other way and runs to the left.</summary>
    public bool IsBackwards { get; set; }

    protected override void OnCreate()
    {
        Node.Add(new Node("wall") { wall });
        rail.Add(bar);
        Node.Add(rail);
        rail.Active = hasBar;
        star.Add(friend);
        Node.Add(star);
    }

    public override async Flow Close()
    {
        wall.Look = friend.Look = Look;
        star.Scale = hasBar ? new(IsBackwards ? -OnBar : OnBar, OnBar) : new(Alone);
        (bar.Share, rail.Scale, goal) = (0, new(IsBackwards ? -1 : 1, 1), Creep);
        Place();
        Node.Alpha = 0;
        await wall.GetReady();
        await Node.FadeTo(1, Seconds).Ease(Linear);
        if (hasBar) await Until(() => bar.Share >= Creep);
    }

    public override async Flow Open()
    {
        goal = 1;
        if (hasBar) await Until(() => bar.Share >= 1);
        await Node.FadeTo(0, Seconds).Ease(Linear);
    }

    protected override void OnUpdate()
    {
        if (bar.Share < goal) bar.Share = Math.Min(goal, bar.Share + Clock.Step / Look.RunSeconds);
        Place();
    }

    void Place() => star.Position = hasBar ? new(IsBackwards ? -bar.Head : bar.Head, -0.75f) : new(0, -1.4f);
}
