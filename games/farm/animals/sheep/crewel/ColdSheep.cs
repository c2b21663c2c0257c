namespace Lumipa.Farm;

/// <summary>The largest sheep has given its wool and is cold, until it gets a scarf.</summary>
public sealed class ColdSheep : Component
{
    const float Tall = 2.7f;
    readonly SortGroup group = new() { Order = 1 };
    Puppet puppet = null!;

    /// <summary>Where a scarf goes.</summary>
    public Vector2 Neck => puppet.Bone("neck1").WorldPosition;

    protected override void OnCreate()
    {
        int largest = SheepScene.Flock.Owned(FarmData.Instance.saveData).DefaultIfEmpty().Last();
        Node.Add(group);
        Node.Add(puppet = new("cast/farm/sheep") { Skin = SheepScene.Skins[AnimalKind.Variant(largest)], Height = Tall });
        for (int i = 0; i < 7; i++) puppet.Slot($"wool_{i}").Look = "off";
        puppet.Slot("pants").Look = Dice.Pick(SheepParts.Pants);
        puppet.Play("shiver", loop: true);
        Node.Add(new Box(2, 2) { Offset = new(0, 1.2f) });
        Node.Add(new Ticklish(puppet, "sheep_3_sheep_joy", "surprise") { Pastime = "shiver" });
    }

    public void Wear()
    {
        puppet.Slot("scarf").Look = "scarf";
        Sounds.Play("sheep_3_sheep_joy");
        Effects.Play(Effects.Hearts(Paint.Pink), Node.WorldPosition + new Vector2(0, Tall));
        puppet.Play("02_haircut/good", loop: true);
    }

    /// <summary>Comes quite near, so that the child sees how well it looks.</summary>
    public async Flow Thank()
    {
        group.Order = Shelf.Near;
        Node.ScaleTo(1.35f, 0.7f);
        await Node.JumpTo(new(-1.3f, -3.1f), 0.9f, 0.7f);
        await Seconds(2);
    }
}
