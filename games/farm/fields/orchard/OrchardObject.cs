namespace Lumipa.Farm;

/// <summary>A tree of the orchard. A bird comes for its fruit, and is frightened away with a loud speaker.</summary>
public sealed class OrchardObject : Plot
{
    const float Flight = 1, Aside = 1.6f;
    readonly Puppet bird = new(OrchardScene.Here + "bird") { Height = 0.85f };
    readonly Node guest = new Node("bird").Hidden();

    protected override void OnCreate()
    {
        base.OnCreate();
        guest.Add(bird);
        guest.Add(new Circle(0.45f) { Offset = new(0, 0.4f) });
        guest.With(new UserInput { useClick = true }).onPress += _ => Call(guest, "orchard_bird_appear");
        Node.Add(guest);
    }

    /// <summary>Above the view, on the side where it perches.</summary>
    Vector2 Sky => new(-Aside * BubbleSide, ResolutionManager.GameRealSize.Y + 1 - Position.Y);

    protected override async Flow PestsCome(bool areBack)
    {
        BubbleSide = Dice.Chance(0.5f) ? 1 : -1;
        var branch = Crop.Seats[0] * new Vector2(-BubbleSide, 1);
        (guest.Active, guest.Scale, guest.Position) = (true, Vector2.One, areBack ? branch : Sky);
        if (!areBack)
        {
            Sounds.Play("orchard_bird_appear");
            bird.Play("fly", loop: true);
            guest.MoveX(branch.X, Flight).Ease(InQuad);
            await guest.MoveY(branch.Y, Flight).Ease(OutQuad);
        }
        bird.Play("attack", loop: true);
    }

    protected override async Flow PestsGo(Vector2 from)
    {
        var speaker = await Take(PlotKind.Pests, from, new(0.9f * BubbleSide, 1.2f));
        speaker.Scale = new(BubbleSide * 0.75f, 0.75f);
        Sounds.Play("orchard_farm_speaker");
        for (int i = 0; i < 3; i++)
        {
            Spray(Effects.Ring(Paint.Yellow, 0.8f), new(0.2f * BubbleSide, 1.3f));
            await speaker.Wobble(0.08f, 0.08f, 0.25f);
        }
        Sounds.Play("orchard_bird_disappear");
        await bird.Play("surprise");
        bird.Play("fly", loop: true);
        guest.MoveX(Sky.X, Flight).Ease(OutQuad);
        guest.MoveY(Sky.Y, Flight).Ease(InQuad).OnDone(() => guest.Active = false);
        PutAway(speaker);
        BubbleSide = 1;
    }
}
