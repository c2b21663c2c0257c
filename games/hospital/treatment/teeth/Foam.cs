namespace Lumipa.Hospital;

/// <summary>Foam stays wherever the brush has been, until all of it bursts.</summary>
public sealed class Foam(Painting brushing) : Component
{
    const float Apart = 0.8f, Each = 0.03f;
    readonly List<Node> flakes = [];

    protected override void OnUpdate()
    {
        var place = brushing.Point;
        if (!brushing.isDrawing || flakes.Exists(f => Vector2.Distance(f.WorldPosition, place) < Apart)) return;
        var flake = new Node("flake", place.X, place.Y) { new Sprite(TeethStep.Art + "foam") }.Turned(Dice.Between(0, 360));
        Node.Add(flake);
        flake.PopIn(Dice.Between(0.6f, 0.9f), 0.3f);
        flakes.Add(flake);
    }

    public async Flow Burst()
    {
        while (flakes.Count > 0)
        {
            var flake = flakes[0];
            flakes.RemoveAt(0);
            flake.Animate().ScaleTo(1.4f, 0.1f).ScaleTo(0, 0.1f).OnDone(flake.Destroy);
            await Seconds(Each);
        }
    }
}
