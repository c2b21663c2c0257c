namespace Lumipa.Dinosaur;

/// <summary>The body of a dinosaur, held at one point of it: there it hangs from a hand, flies through the air and turns over. Aloft it has a shadow, and it comes down in dust.</summary>
public sealed class DinosaurFigure : Component
{
    readonly Node shadow = new("shadow");
    readonly float grip, height;

    /// <param name="grip">How high above its feet it is held.</param>
    public DinosaurFigure(DinosaurData data, float height, float grip)
    {
        (this.height, this.grip) = (height, grip);
        Puppet = data.Puppet();
        Puppet.Height = height;
        Body.Add(Puppet);
        Body.Add(new Node("eyes", 0, grip) { new Gaze(Puppet) { At = () => Watches?.Invoke() } });
        shadow.Add(new Sprite($"cast/dinosaurs/{data.dinosaur}#shadow:{Puppet.Skin}"));
        Hand = new(Body, grip) { Ground = place => Ground(place) };
    }

    public Puppet Puppet { get; }
    public Node Body { get; } = new("body");
    public Dangling Hand { get; }
    public Node Hang => Hand.Hang;

    /// <summary>Where somebody may stand who is let go here.</summary>
    public Func<Vector2, Vector2> Ground { get; init; } = place => place;

    /// <summary>What its eyes follow.</summary>
    public Func<Vector2?>? Watches { get; init; }

    /// <summary>1 is its own; it keeps standing where it stands.</summary>
    public float Size { get; set { field = value; Settle(); } } = 1;
    public float Height => Size * height;
    public Vector2 Crown => Puppet.Bone("hat").WorldPosition;
    public Vector2 Face => Puppet.Bone("face").WorldPosition;
    Vector2 Home => new(0, Size * grip);

    public bool IsAloft { set => shadow.Active = value; }

    protected override void OnCreate()
    {
        Node.Add(shadow.Hidden());
        Node.Add(Hand);
        Settle();
    }

    /// <summary>Lies below it while it is in the air.</summary>
    public void Mark(Sprite marker) => shadow.Add(new Node("marker") { marker }.Sized(Puppet.Tall / height));

    /// <summary>Whatever it was stretched, thrown or turned by is over.</summary>
    public void Settle()
    {
        Hang.KillTweens();
        (Hang.Position, Hang.Turn, Hang.Scale) = (Home, 0, new(Size));
        Calm(Vector2.One);
        shadow.Scale = new(Height / Puppet.Tall);
        IsAloft = false;
    }

    /// <summary>It is no longer stretched.</summary>
    public void Calm(Vector2 scale)
    {
        Body.KillTweens();
        (Body.Scale, Body.Position) = (scale, new(0, -grip));
    }

    /// <summary>Through the air to where it stands, with a turn over backwards if it was thrown.</summary>
    public async Flow Leap(float high, float seconds, bool isThrown = false)
    {
        IsAloft = true;
        Puppet.Play("up", loop: true);
        if (isThrown) Hang.TurnBy(360 - Hang.Turn % 360, seconds).Ease(OutQuad);
        await Hang.JumpTo(Home, high, seconds);
        Hang.Turn = 0;
        IsAloft = false;
    }

    /// <summary>Comes down: the heavier, the flatter.</summary>
    public void Land(float force)
    {
        Body.Squash(0.08f + 0.1f * force);
        Effects.Play(Effects.Dust(size: 0.6f + force), Node.ToWorld(new(0, 0.1f)));
    }
}
