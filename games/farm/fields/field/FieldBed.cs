namespace Lumipa.Farm;

/// <summary>A bed of the field. Two grasshoppers come to nibble, and go away in the net.</summary>
public sealed class FieldBed : Plot
{
    readonly List<Node> grasshoppers = [];

    protected override async Flow PestsCome(bool areBack)
    {
        foreach (var seat in Crop.Seats)
        {
            Sounds.Play("field_bugs_appear");
            var guest = new Node("grasshopper", seat.X - 0.1f, seat.Y - 0.5f) { new Puppet(FieldScene.Here + "grasshopper") { Height = 0.72f }, new Circle(0.35f) { Offset = new(0, 0.35f) } };
            guest.With(new UserInput { useClick = true }).onPress += _ => Call(guest, "field_bugs_appear");
            grasshoppers.Add(guest);
            Node.Add(guest);
            await guest.PopIn(1, 0.3f);
        }
    }

    protected override async Flow PestsGo(Vector2 from)
    {
        var net = await Care.Take(PlotKind.Pests, from, new(0.9f, 1.9f));
        Sounds.Play("field_farm_net");
        await net.TurnTo(-30, 0.2f);
        net.TurnTo(12, 0.25f).Ease(InQuad);
        await net.MoveTo(0.25f, 1.1f, 0.25f).Ease(InQuad);
        Sounds.Play("field_bugs_disappear");
        foreach (var (i, guest) in grasshoppers.Index())
        {
            net.Add(guest);
            (guest.Position, guest.Scale) = (new(-0.5f + 0.4f * i, -0.2f + 0.05f * i), new(0.75f));
            guest.Get<Puppet>()!.Play("cry", loop: true);
        }
        // The mesh lies over them.
        net.Add(new Node("mesh") { new Sprite(FieldScene.Here + "net#bag") });
        await net.MoveTo(0.7f, 1.7f, 0.4f).Ease(OutBack);
        await net.Animate().TurnTo(-6, 0.2f).TurnTo(14, 0.3f).TurnTo(4, 0.3f);
        grasshoppers.Clear();
        PlotCare.PutAway(net);
        await Seconds(0.3f);
    }
}
