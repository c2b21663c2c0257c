namespace PlayKit;

/// <summary>It grows dark behind what matters now: <c>await dusk.Fall()</c>, and light again with <see cref="Lift"/>. What lies before it in the tree, or is drawn in front of it, stays bright.</summary>
public sealed class Dusk : Component
{
    readonly Node veil = new Node("dusk").Hidden();

    /// <summary>How dark it gets, 0 to 1.</summary>
    public float Depth { get; init; } = 0.5f;
    public int Order { get; init; }
    public int Group { get; init; } = Layers.World;

    /// <summary>Nothing below it can be touched.</summary>
    public bool Shields { get; init; }

    /// <summary>It is dark from the beginning.</summary>
    public bool HasFallen { get; init; }

    protected override void OnCreate()
    {
        veil.Add(new Veil { Order = Order, Group = Group });
        if (Shields) veil.Add(new TouchShield());
        (veil.Active, veil.Alpha) = (HasFallen, HasFallen ? Depth : 0);
        Node.Add(veil);
    }

    public Tween Fall(float seconds = 0.5f)
    {
        veil.Active = true;
        return veil.FadeTo(Depth, seconds);
    }

    /// <param name="left">So much of the dark stays, from 0 to 1.</param>
    public Tween Lift(float seconds = 0.5f, float left = 0) => veil.FadeTo(left * Depth, seconds).OnDone(() => veil.Active = left > 0);

    /// <summary>For a moment all is white, as by a camera, or when something bursts.</summary>
    public static void Flash(float seconds = 0.4f)
    {
        var flash = new Node("flash") { new Veil { Color = Color.White, Order = Shelf.Effects } };
        (Scenes.Current?.Node ?? Game.Current.Root).Add(flash);
        flash.FadeTo(0, seconds).OnDone(flash.Destroy);
    }
}
