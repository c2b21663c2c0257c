namespace Lumipa.Dinosaur;

/// <summary>An egg in its nest. It rocks the harder the warmer it is; against the light one sees who is in it, and through its crack somebody looks out.</summary>
public sealed class Egg(Species dinosaur) : Component
{
    const string Art = "dinosaur/lab/egg/egg";
    const float Size = 0.92f;
    readonly Node egg = new("egg"), shell = new("shell"), light = new("light", 0, 1.35f), inside = new("inside", 0, 0.5f), eyes = new("eyes", 0, 1.36f);
    readonly Sprite whole = new(Look(dinosaur, "none"));
    float rock;

    /// <summary>How warm it is, 0 to 1.</summary>
    public float Warmth { get; set; }

    /// <summary>It rocks so many degrees to each side, so many times a second.</summary>
    public (float Degrees, float Times) Rocking { get; set; }

    /// <summary>Who looks out of the crack.</summary>
    public ThingFace Eyes { get; } = new("dinosaur/lab/egg/eyes") { Reach = 0.05f };

    public Vector2 Middle => shell.ToWorld(new(0, 1.3f));

    static Picture Look(Species dinosaur, string cracks) => new Picture($"{Art}#whole:egg_{dinosaur}").With("cracks", cracks);

    protected override void OnCreate()
    {
        light.Add(new Sprite("dinosaur/lab/glow") { Color = Color.FromHex("#FFE48C") });
        var baby = new Sprite(new Picture($"cast/dinosaurs/{dinosaur}:default").Silhouette(Color.FromHex("#B4662E")));
        var area = baby.Picture.Trimmed().Area;
        float fit = 1.25f / Math.Max(area.Width, area.Height);
        inside.Add(new Node("curled up", -fit * area.Center.X, 0.7f - fit * area.Center.Y) { baby }.Sized(fit));
        inside.Alpha = 0;
        eyes.Add(Eyes);
        shell.Add(new Node("whole") { whole });
        shell.Add(inside);
        shell.Add(eyes.Hidden());
        egg.Add(light);
        egg.Add(shell);
        egg.Scale = new(Size);
        (light.Alpha, light.Scale) = (0, new(1.15f));
        Node.Add(egg);
    }

    /// <summary>So far it has cracked: "none", "one", "two", or "open", when somebody looks out.</summary>
    public string Cracks
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            whole.Picture = Look(dinosaur, value);
            eyes.Active = value == "open";
            if (value == "none") return;
            Sounds.Play("lab_6_egg_crack");
            Effects.Play(Effects.Crumbs(Paint.Cream, 1.3f) with { Rate = 0, Burst = 7 }, Middle - new Vector2(0, 0.4f));
        }
    } = "none";

    protected override void OnUpdate()
    {
        rock += MathF.Tau * Rocking.Times * Clock.Step;
        shell.Turn = Rocking.Degrees * MathF.Sin(rock);
        light.Alpha = Warmth * (0.8f + 0.2f * MathF.Sin(5 * Clock.Time));
        inside.Alpha = 0.42f * Warmth;
        inside.Turn = 14 * Warmth * MathF.Sin(3.1f * Clock.Time);
    }

    /// <summary>Bursts: the lower half stays as a cradle, the upper one flies off and is handed over.</summary>
    public Node Burst()
    {
        (Rocking, Warmth, shell.Turn) = (default, 0, 0);
        shell.Active = light.Active = false;
        var top = new Node("top") { new Sprite($"{Art}#top:egg_{dinosaur}"), new SortGroup { Order = Shelf.Held } };
        egg.Add(new Node("low") { new Sprite($"{Art}#low:egg_{dinosaur}") });
        egg.Add(top);
        return top;
    }
}
