namespace Lumipa.Bakery;

/// <summary>The baked layers leave their tins and become a cake.</summary>
public sealed class CakeDeco(CakeKneadBowl[] tins, Cake cake) : DContentStepBase
{
    public override async Flow Play()
    {
        cake.Node.MoveInto(Node, new(-0.6f, -3.3f), 1);
        cake.Node.Active = true;
        await cake.Node.SlideIn(new(0, -6));
        foreach (var tin in tins)
        {
            var layer = cake.Stack(Math.Max(0, tin.Taste));
            Sounds.Play("cake_11_sheet_stick");
            var place = layer.Position;
            layer.Position += new Vector2(0, 6);
            await layer.MoveTo(place, 0.35f).Ease(InQuad);
            cake.Give();
            await Seconds(0.35f);
        }
        Sounds.Play("cake_11_particle");
        Effects.Play(Effects.Sparkle(rim: new(3, 2)), cake.Node.WorldPosition + new Vector2(0, 2.4f));
        Praise();
        await Seconds(1);
    }
}
