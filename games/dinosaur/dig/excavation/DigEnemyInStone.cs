namespace Lumipa.Dinosaur;

/// <summary>Somebody lived in a stone. He looks out, is up to something, and leaps against the pane, which cracks. A tap sends him off; after a while he slides down by himself.</summary>
public sealed class DigEnemyInStone : Component
{
    const float Small = 1.05f, Large = 3.4f, Waits = 5;
    readonly Node animal = new Node("animal").Hidden(), glass = new Node("glass").Hidden();
    readonly UserInput touch = new() { useClick = true, Interactable = false };
    Puppet puppet = null!;
    IdleHint hint = null!;
    bool isTapped;

    public required Site Site { get; init; }

    protected override void OnCreate()
    {
        puppet = new("dinosaur/dig/drive/" + Site.Runner) { Height = Small, Rest = null, Order = Shelf.Held };
        animal.Add(puppet, touch, new Circle(0.55f) { Offset = new(0, 0.5f) }, hint = new() { Show = () => animal.PulseTwice(1.06f), TapsAt = new(0, 0.5f), First = 1.5f, Enabled = false });
        glass.Add(new Sprite($"dinosaur/dig/excavation/{Site.Name}_glass") { Group = Layers.Interface, Order = 1 });
        Node.Add(glass, animal);
        touch.onPress += _ => isTapped = true;
    }

    public async Flow Come(Vector2 stone)
    {
        (animal.Position, animal.Active, animal.Scale) = (stone - new Vector2(0, 0.5f), true, Vector2.Zero);
        puppet.Play("idle", loop: true);
        Sounds.Play("volcano_4_scorpion");
        await animal.ScaleTo(1, 0.4f).Ease(OutBack);
        Sounds.Play("narr_dion_15");
        await Seconds(0.9f);
        puppet.Play("angry", loop: true);
        await Seconds(0.6f);
        await Leap();
        (touch.Interactable, hint.Enabled) = (true, true);
        await Any(Until(() => isTapped), Seconds(Waits));
        (touch.Interactable, hint.Enabled) = (false, false);
        await Fall();
    }

    /// <summary>Right against the pane, between the child and the stones.</summary>
    async Flow Leap()
    {
        (puppet.Group, puppet.Order) = (Layers.Interface, 2);
        puppet.Play("move", loop: true);
        animal.ScaleTo(Large / Small, 0.5f).Ease(InQuad);
        await animal.JumpTo(new(0, -1.5f), 1.6f, 0.5f);
        Sounds.Play("volcano_4_glass_crash");
        Camera.Shake(0.22f, 0.4f);
        glass.PopIn(1, 0.15f);
        animal.Squash(0.14f);
        puppet.Play("idle", loop: true);
    }

    /// <summary>He loses his hold and squeaks down the pane, which is whole again.</summary>
    async Flow Fall()
    {
        Sounds.Play("volcano_4_scorpion_off");
        Effects.Play(Effects.Sparkle(size: 1.6f), animal.WorldPosition + new Vector2(0, 1.5f), group: Layers.Interface);
        puppet.Play("awake");
        animal.Animate().TurnTo(-16, 0.2f).TurnTo(12, 0.3f).TurnTo(-8, 0.3f);
        glass.FadeTo(0, 0.9f);
        await animal.MoveBy(new(0, -8), 0.9f).Ease(InQuad);
        animal.Active = glass.Active = false;
    }
}
