namespace Lumipa.Dinosaur;

/// <summary>The pane between the child and the ground: what bites, bites into it, and what the car has got into splashes against it.</summary>
public sealed class CarWindow : Component
{
    const float Size = 7.5f, Swells = 0.5f, Ebbs = 0.3f;
    readonly Node mouth = new Node("mouth").Hidden(), splash = new("splash") { Alpha = 0 };
    Puppet puppet = null!;

    public required Site Site { get; init; }

    protected override void OnCreate()
    {
        puppet = new("dinosaur/dig/drive/" + Site.Chaser) { Height = Size, Rest = null, Group = Layers.Interface, Order = 5 };
        mouth.Add(puppet);
        splash.Add(new Sprite("dinosaur/dig/drive/splash") { Group = Layers.Interface, Order = -2, Color = Site.Splash });
        Node.Add(new Anchor(Edge.Center));
        Node.Add(splash, mouth);
    }

    /// <summary>It sloshes up around the rim, again and again until this is stopped.</summary>
    public async Flow Slosh()
    {
        try
        {
            while (true)
            {
                Sounds.Play("volcano_2_camera_warning");
                await splash.FadeTo(1, Swells).Ease(InOutSine);
                await splash.FadeTo(Ebbs, Swells).Ease(InOutSine);
            }
        }
        finally { splash.FadeTo(0, 1); }
    }

    /// <summary>For a moment a mouth full of rubber teeth fills the whole screen. It leaves a wet print that slides down.</summary>
    public async Flow Bite()
    {
        Sounds.Play("volcano_2_camera_bite");
        float height = Game.Current.View.Height;
        (mouth.Active, mouth.Position, mouth.Scale) = (true, new(0, -height), new(0.7f));
        mouth.ScaleTo(1.15f, 0.35f).Ease(OutBack);
        mouth.MoveY(-Size * 0.62f, 0.3f).Ease(OutBack);
        puppet.Play("attack");
        await puppet.Event("bite");
        Camera.Shake(0.25f, 0.4f);
        Node.Add(new Node("print") { new Splat("dinosaur/dig/drive/bite") { Goal = new(0.4f, 0.3f), IsOverAll = true } });
        await Seconds(0.35f);
        await mouth.MoveY(-height - Size * 0.4f, 0.35f).Ease(InBack);
        mouth.Active = false;
    }
}
