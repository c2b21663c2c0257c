/*
 * Shows one jar being filled and then swaps it for the finished ones. HoneyScene makes a new cup
 * for each pull and lets it Come, HoneyMachine.Pour calls Fill, and Pack ends its life.
 */
namespace Lumipa.Farm;

/// <summary>The jar under the spout. Full, it turns out to be one, two or three.</summary>
public sealed class HoneyCup : Component
{
    const float Foot = 0.56f, Filling = 0.85f, Apart = 1.15f, Proud = 1;
    readonly Node fill = new Node("fill", 0, -Foot) { new Sprite(HoneyScene.Art + "filling") { Order = 1 } };

    public Vector2 Bottom => fill.WorldPosition;

    protected override void OnCreate()
    {
        Node.Add(new SortGroup { Order = 2 });
        Node.Add(new Sprite(HoneyScene.Art + "jar"));
        // Flat at first; Fill stretches it to full height from the foot.
        fill.Scale = new(1, 0);
        Node.Add(fill);
    }

    /// <summary>Hops to its place, in a hurry.</summary>
    public async Flow Come(Vector2 from)
    {
        var place = Position;
        Position += from;
        Sounds.Play("bee_3_bottle_appear");
        await Node.JumpTo(place, 0.45f, 1, times: 3);
        Node.Squash(0.16f);
    }

    public async Flow Fill() => await fill.ScaleTo(1, Filling).Ease(Linear);

    /// <summary>Its lids go on.</summary>
    public IEnumerable<Node> Pack(Picture[] jars)
    {
        // An iterator: nothing happens until the caller walks through it, and the cup is destroyed
        // only after the last jar has been taken.
        Sounds.Play("bee_3_bottle_close");
        Effects.Play(Effects.Burst(Paint.Yellow, 0.8f), Node.WorldPosition);
        foreach (var (i, look) in jars.Index())
        {
            // Finished jars are bigger than the cup, so they start 0.56 * (1 - 0.62) = 0.21 higher
            // to keep their feet level.
            var jar = new Node("jar", Position.X, Position.Y + Foot * (Proud - HoneyScene.JarSize)) { new SortGroup { Order = 3 }, new Sprite(look) };
            Node.Parent!.Add(jar);
            jar.PopIn(Proud, 0.4f);
            // Spread evenly about the cup: three jars go to -1.15, 0 and 1.15, two to -0.575 and
            // 0.575.
            jar.MoveX(Position.X + (i - (jars.Length - 1) / 2f) * Apart, 0.4f);
            yield return jar;
        }
        Node.Destroy();
    }
}
