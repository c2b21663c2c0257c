namespace Lumipa.Farm;

/// <summary>The smallest bee minds the door of the hive. It peeps out whenever somebody is glad or knocks; and now and then a lollipop is too much for it.</summary>
public sealed class HiveGuard : Component
{
    const float Chance = 0.35f, Tall = 0.8f, Door = 0.3f, Inside = -1.05f, Peeping = -0.62f, Flight = 0.55f;
    readonly Puppet puppet = BeeScene.Draw(0, Tall);
    readonly Mask door = Mask.Circle(Door);
    readonly Node body = new("guard", 0, Inside);
    readonly UserInput input = new() { useClick = true };

    /// <summary>It is at home, and hungry.</summary>
    public bool IsGreedy => !IsDoing && Dice.Chance(Chance);

    public bool IsTouchable { set => input.Interactable = value; }

    protected override void OnCreate()
    {
        input.onPress += _ => { Sounds.Play("guard_peeps"); Peep(); };
        Node.Add(new SortGroup { Order = 1 }, door, new Circle(0.6f), input);
        body.Add(puppet.ShowIn(door));
        Node.Add(body);
    }

    protected override void OnStart() => Run(KeepWatch());

    /// <summary>As long as nobody else lives here: is anybody coming?</summary>
    async Flow KeepWatch()
    {
        var garden = (AnimalScene)Scenes.Current!;
        await Seconds(1.5f);
        while (garden.Animals.Count == 0)
        {
            Peep();
            await Seconds(3);
        }
    }

    public void Peep() { if (!IsDoing) DoNow(LookOut()); }

    async Flow LookOut()
    {
        await body.MoveY(Peeping, 0.25f).Ease(OutBack);
        await Seconds(1.2f);
        await body.MoveY(Inside, 0.2f).Ease(InQuad);
    }

    /// <summary>Out, a grip, and home again with the booty.</summary>
    public Flow Snatch(Node candy) => DoNow(Fetch(candy));

    async Flow Fetch(Node candy)
    {
        puppet.ShowIn(null);
        Node.Get<SortGroup>()!.Order = Shelf.Held;
        Sounds.Play("guard_zooms");
        puppet.Play("01_care/walk", loop: true);
        body.Position.Y = Peeping;
        await body.JumpToWorld(candy.WorldPosition - new Vector2(0, 0.5f), 0.6f, Flight);
        candy.MoveInto(body);
        Sounds.Play("guard_peeps");
        await body.JumpTo(new(0, Peeping), 0.8f, Flight);
        candy.Destroy();
        Node.Get<SortGroup>()!.Order = 1;
        puppet.ShowIn(door);
        puppet.Play("yum", loop: true);
        await Seconds(1.5f);
        await body.MoveY(Inside, 0.2f).Ease(InQuad);
    }
}
