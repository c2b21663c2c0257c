namespace Lumipa.Dinosaur;

/// <summary>Somebody lived in a stone. He looks out, is up to something, and does it to the pane. A tap sends him off, also one that came too early; after a while he goes by himself.</summary>
public abstract class StoneDweller(string animal, string line, string voice) : Component
{
    protected const float Small = 1.15f;
    const float Waits = 5;
    IdleHint hint = null!;
    bool isTapped;

    protected Node Animal { get; } = new Node("animal").Hidden();
    protected Puppet Puppet { get; } = new("dinosaur/dig/drive/" + animal) { Height = Small, Rest = null, Order = Shelf.Held };

    protected override void OnCreate()
    {
        var touch = new UserInput { useClick = true };
        Animal.Add(Puppet, touch, new Circle(0.6f) { Offset = new(0, 0.5f) }, hint = new() { Show = () => Animal.PulseTwice(1.06f), TapsAt = new(0, 0.5f), First = 1.5f, Enabled = false });
        Node.Add(Animal);
        touch.onPress += _ =>
        {
            isTapped = true;
            Animal.Squash(0.1f);
        };
    }

    public async Flow Come(Vector2 stone)
    {
        (Animal.Position, Animal.Active, Animal.Scale) = (stone - new Vector2(0, 0.5f), true, Vector2.Zero);
        Puppet.Play("idle", loop: true);
        Sounds.Play(voice);
        await Animal.ScaleTo(1, 0.4f).Ease(OutBack);
        Sounds.Play(line);
        await Seconds(0.9f);
        await Attack();
        hint.Enabled = true;
        await Any(Until(() => isTapped), Seconds(Waits));
        hint.Enabled = false;
        await Leave();
        Animal.Active = false;
    }

    /// <summary>What he is up to.</summary>
    protected abstract Flow Attack();

    /// <summary>Something flies from him against the pane and slides down.</summary>
    protected void Hurl(string what, Vector2 from, Vector2 to, float size, float sticks, string sound)
    {
        var picture = new Picture("dinosaur/dig/excavation/splats#" + what).Trimmed();
        Node.Add(new Node(what) { new Splat(picture) { From = Animal.ToWorld(from), Goal = to, Size = size, Sticks = sticks, IsOverAll = true, HitSound = sound } });
    }

    /// <summary>Ducks back into his hole, giggling.</summary>
    protected virtual async Flow Leave()
    {
        Sounds.Play(voice);
        Effects.Play(Effects.Sparkle(size: 1.2f), Animal.ToWorld(new(0, 0.5f)));
        await Puppet.Play("awake");
        await Animal.ScaleTo(new Vector2(0.6f, 0), 0.2f).Ease(InBack);
    }
}

/// <summary>The scorpion leaps against the pane, which cracks; then he loses his hold.</summary>
public sealed class ScorpionInStone() : StoneDweller("scorpion", "narr_dion_15", "volcano_4_scorpion")
{
    const float Large = 3.4f;
    readonly Node cracks = new Node("cracks").Hidden();

    protected override void OnCreate()
    {
        cracks.Add(new Sprite("dinosaur/dig/excavation/cracks") { Group = Layers.Interface, Order = 1 });
        Node.Add(cracks);
        base.OnCreate();
    }

    /// <summary>Right against the pane, between the child and the stones.</summary>
    protected override async Flow Attack()
    {
        Puppet.Play("angry", loop: true);
        await Seconds(0.6f);
        (Puppet.Group, Puppet.Order) = (Layers.Interface, 2);
        Puppet.Play("move", loop: true);
        Animal.ScaleTo(Large, 0.5f).Ease(InQuad);
        await Animal.JumpTo(new(0, -1.5f), 1.6f, 0.5f);
        Sounds.Play("volcano_4_glass_crash");
        Camera.Shake(0.22f, 0.4f);
        cracks.PopIn(1, 0.15f);
        Animal.Squash(0.14f);
        Puppet.Play("idle", loop: true);
    }

    /// <summary>He squeaks down the pane, which is whole again.</summary>
    protected override async Flow Leave()
    {
        Sounds.Play("volcano_4_scorpion_off");
        Sounds.Play("volcano_4_glass_scraps");
        Effects.Play(Effects.Sparkle(size: 1.6f), Animal.WorldPosition + new Vector2(0, 1.5f), group: Layers.Interface);
        Puppet.Play("awake");
        Animal.Animate().TurnTo(-16, 0.2f).TurnTo(12, 0.3f).TurnTo(-8, 0.3f);
        cracks.FadeTo(0, 0.9f);
        await Animal.MoveBy(new(0, -8), 0.9f).Ease(InQuad);
        cracks.Active = false;
    }
}

/// <summary>The penguin throws three snowballs at the pane: left, middle, right.</summary>
public sealed class PenguinInStone() : StoneDweller("penguin", "narr_dion_18", "glacier_4_penguin")
{
    static readonly float[] goals = [-3.7f, 0.7f, 4.4f];

    protected override async Flow Attack()
    {
        await Animal.ScaleTo(1.7f, 0.3f).Ease(OutBack);
        foreach (float x in goals)
        {
            Puppet.Play("angry");
            await Animal.JumpTo(Animal.Position, 0.35f, 0.3f);
            Sounds.Play("volcano_2_camera_zoom");
            Hurl("snow", new(0.3f, 0.8f), new(x, Dice.Between(-0.4f, 1.2f)), Dice.Between(0.8f, 1.1f), sticks: 2, "glacier_4_splat");
            await Seconds(0.35f);
            Camera.Shake(0.12f, 0.25f);
        }
        Puppet.Play("idle", loop: true);
    }
}

/// <summary>The cobra gargles, and spits a mouthful of water.</summary>
public sealed class CobraInStone() : StoneDweller("cobra", "narr_dion_19", "desert_4_snake")
{
    protected override async Flow Attack()
    {
        await Animal.ScaleTo(1.7f, 0.3f).Ease(OutBack);
        Sounds.Play("desert_4_gargle");
        for (int i = 0; i < 4; i++) await Animal.Animate().ScaleTo(new Vector2(1.95f, 1.7f), 0.13f).ScaleTo(1.7f, 0.13f);
        Puppet.Play("attack");
        await Puppet.Event("bite");
        Hurl("water", new(0, 0.6f), new(0, 0.5f), 1.9f, sticks: 1.2f, "glacier_2_car_ice_water");
        await Seconds(0.3f);
        Camera.Shake(0.15f, 0.3f);
        Puppet.Play("idle", loop: true);
    }
}
