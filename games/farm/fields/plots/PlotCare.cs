namespace Lumipa.Farm;

/// <summary>What the tools do on a bed: each comes to its place, works, and is put away.</summary>
public sealed class PlotCare : Component
{
    const float Scattered = 0.15f;
    readonly Node wet = new Node("wet") { new Sprite(PlotScene.Art + "wet") }.Hidden();
    readonly Node[] dirt = [.. Enumerable.Range(1, 3).Select(i => new Node($"dirt {i}") { new Sprite($"{PlotScene.Art}dirt#dirt_{i}") }.Hidden())];

    public required Picture[] Tools { get; init; }

    protected override void OnCreate()
    {
        Node.Add(wet);
        foreach (var part in dirt) Node.Add(part);
    }

    /// <summary>The tool comes to its place beside the plant, as large as it was in the hand.</summary>
    public async Flow<Node> Take(int work, Vector2 from, Vector2 to)
    {
        var tool = new Node("tool") { new Sprite(Tools[work]) }.Sized(0.62f);
        Node.Add(tool);
        tool.WorldPosition = from;
        tool.ScaleTo(0.75f, 0.4f).Ease(OutBack);
        await tool.MoveTo(to, 0.4f).Ease(OutQuad);
        return tool;
    }

    public static void PutAway(Node tool) => tool.PopOut(0.35f).OnDone(tool.Destroy);

    public void Spray(Emitter what, Vector2 from) => Effects.Play(what, Node.ToWorld(from));

    public async Flow Water(Vector2 from, Plant plant)
    {
        var can = await Take(PlotKind.Water, from, new(1, 1.5f));
        Sounds.Play("field_farm_water");
        await can.TurnTo(32, 0.3f);
        Spray(Effects.Drops(size: 1.1f) with { Rate = 60, Duration = 1.5f, Life = (0.5f, 0.6f) }, new(0.25f, 1.35f));
        plant.Enjoy();
        wet.Alpha = 1;
        wet.PopIn(1, 1.6f).Ease(Linear);
        await can.Animate().Shake(0.04f, 1.6f);
        PutAway(can);
        wet.Animate().Wait(1).FadeTo(0, 1).OnDone(() => wet.Active = false);
    }

    public async Flow Feed(Vector2 from, Plant plant)
    {
        var sack = await Take(PlotKind.Soil, from, new(0.95f, 0.95f));
        Sounds.Play("field_farm_soil");
        await sack.TurnTo(115, 0.35f).Ease(OutBack);
        plant.Enjoy();
        Spray(Effects.Crumbs(size: 1.2f) with { Rate = 60, Duration = 0.9f, Angle = (170, 260) }, new(0.4f, 0.8f));
        await sack.Animate().Shake(0.1f, 1);
        PutAway(sack);
    }

    public async Flow Warm(Vector2 from, Plant plant)
    {
        var sun = await Take(PlotKind.Sun, from, new(0, 2.05f));
        Sounds.Play("field_farm_sun");
        plant.Enjoy();
        Spray(Effects.Rays(size: 1.1f) with { Duration = 1.2f }, new(0, 1.95f));
        await sun.Animate().ScaleTo(0.92f, 0.3f).TurnTo(14, 0.3f).TurnTo(-14, 0.5f).TurnTo(0, 0.3f).ScaleTo(0.75f, 0.2f);
        PutAway(sun);
    }

    /// <summary>Stalks and clods lie about.</summary>
    public void Scatter() { foreach (var part in dirt) part.PopIn(1, 0.3f); }

    /// <summary>Strokes take the dirt away, part by part.</summary>
    /// <param name="noise">Of the tool that is used here.</param>
    public async Flow Clean(Vector2 from, string noise, Plant plant)
    {
        var hoe = await Take(PlotKind.Ground, from, new(0.6f, 0.75f));
        Sounds.Play(noise);
        foreach (var (i, part) in dirt.Index())
        {
            float side = i % 2 == 0 ? 1 : -1;
            await hoe.TurnTo(-35, 0.25f).Ease(OutQuad);
            hoe.TurnTo(20, 0.2f).Ease(InQuad);
            await hoe.MoveTo(0.35f + 0.35f * side, 0.45f, 0.2f).Ease(InQuad);
            Spray(Effects.Dust(Paint.Brown, 0.9f), new(-0.1f, 0.1f));
            Spray(Effects.Crumbs() with { Burst = 9, Rate = 0 }, new(-0.1f, 0.1f));
            part.PopAway(Scattered);
            if (i == 0) plant.Leave();
            await hoe.MoveTo(0.6f, 0.8f, 0.25f);
        }
        PutAway(hoe);
    }
}
