namespace Lumipa.Farm;

/// <summary>A tree of the orchard. A bird comes for its fruit, and is frightened away with a loud speaker.</summary>
public sealed class OrchardTree : Plot
{
    readonly OrchardBird bird = new();

    protected override void OnCreate()
    {
        base.OnCreate();
        Node.Add(new Node("bird") { bird }.Hidden());
        bird.Touched += () => Call(bird.Node, "orchard_bird_appear");
    }

    protected override async Flow PestsCome(bool areBack)
    {
        // Left of it the bubble of the next tree would lie over this one.
        bool hasRoom = Index % PlotScene.InRow == 0 || Place.Plots[Index - 1].IsEmpty;
        BubbleSide = hasRoom && Dice.Chance(0.5f) ? -1 : 1;
        await bird.Come(Crop.Seats[0] * new Vector2(-BubbleSide, 1), "attack", areBack);
    }

    protected override async Flow PestsGo(Vector2 from)
    {
        var speaker = await Care.Take(PlotKind.Pests, from, new(0.9f * BubbleSide, 1.2f));
        speaker.Scale = new(BubbleSide * 0.75f, 0.75f);
        Sounds.Play("orchard_farm_speaker");
        for (int i = 0; i < 3; i++)
        {
            Care.Spray(Effects.Ring(Paint.Yellow, 0.8f), new(0.2f * BubbleSide, 1.3f));
            await speaker.Wobble(0.08f, 0.08f, 0.25f);
        }
        await bird.FlyAway();
        PlotCare.PutAway(speaker);
        BubbleSide = 1;
    }
}
