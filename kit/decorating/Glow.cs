namespace PlayKit;

/// <summary>What lights a part of a room up while it is being changed: a rim round a thing, a soft white over a wall.</summary>
public sealed record Light(Node On, Picture Picture, float Brightness = 1)
{
    /// <summary>A thing glows around its edge.</summary>
    public static Light Around(Sprite thing) => new(thing.Node, thing.Picture.Outline(0.1f, Paint.Yellow));

    /// <summary>A wall or a floor glows as a whole.</summary>
    public static Light AllOver(Sprite wall) => new(wall.Node, wall.Picture.Silhouette(Color.White), 0.12f);

    /// <summary>Somebody glows from behind.</summary>
    public static Light Behind(Node back) => new(back, "cast/things/halo");
}

/// <summary>A soft light that comes and goes on the part being changed.</summary>
sealed class Glow : Component
{
    readonly Sprite glow = new("cast/things/halo");
    readonly Node light = new("light");

    protected override void OnCreate()
    {
        light.Add(glow);
        Node.Add(light.Hidden());
    }

    public void Show(Light? wanted)
    {
        light.KillTweens();
        light.Active = wanted is not null;
        if (wanted is null) return;
        light.MoveInto(wanted.On, keepPlace: false);
        (glow.Picture, light.Alpha) = (wanted.Picture, 0);
        light.FadeTo(wanted.Brightness, 1).Swings();
    }
}
