namespace Lumipa.Runner;

/// <summary>Where a fight takes place: high above a world. The middle of the picture is calm; below, on the roofs, stand those who came to see it.</summary>
public sealed class Arena : Component
{
    const int Houses = 3;
    const float High = 30, Climbs = 2.2f, Rises = 0.05f, Cruises = 2.6f, Share = 0.5f, Ground = -2.25f, Overlap = 0.02f, Tall = 1.2f;

    /// <summary>Where on the roofs somebody can stand, and what he does there.</summary>
    static readonly (float X, float Y, string Clip)[] places = [(-5.9f, -0.82f, "wave"), (-1.3f, -0.7f, "clap"), (3.6f, -0.8f, "jump")];

    readonly Node roofs = new("roofs"), fans = new("fans");
    Picture picture = null!;
    float way, climbed;

    public required HeroWorld World { get; init; }

    protected override void OnCreate()
    {
        var stage = World.Stages[^1];
        picture = World.Roofs;
        Node.Add(new Node("scenery") { new Scenery { World = World, Stage = stage with { Fans = [] }, Strips = 2, Way = () => way, Height = () => High * climbed } }, new Node("air") { new Particles(World.Air) { Order = -5 } }, roofs, fans);
        for (int i = 0; i < Houses; i++) roofs.Add(new Node("houses") { new Sprite(picture) { Order = -5 } });
        foreach (var (fan, place) in stage.Fans.Zip(places)) fans.Add(new Node(fan) { new Extra(fan, place.Clip, Tall) { Order = -4 } });
    }

    /// <summary>It begins with a climb: the roofs sink to where they are out of the way.</summary>
    protected override void OnLateUpdate()
    {
        climbed += (1 - climbed) * Rises;
        way += Cruises * Clock.Step;
        float wide = picture.Size.X - Overlap, passed = way * Share % wide, ground = Ground + Climbs * (1 - climbed);
        for (int i = 0; i < Houses; i++) roofs.Children[i].Position = new((i - 1) * wide - passed, ground);
        foreach (var (fan, place) in fans.Children.Zip(places)) fan.Position = new((place.X - passed + 2.5f * wide) % wide - wide / 2, ground + place.Y);
    }
}
