namespace Lumipa.Hospital;

/// <summary>What all steps of this treatment share: an open mouth, and a lamp that shows the way.</summary>
public abstract class TeethStep(ToothLamp lamp) : TreatmentStep
{
    internal const string Art = "hospital/treatment/teeth/";
    const int Row = 12;

    protected ToothLamp Lamp => lamp;
    protected OpenMouth Mouth => field ??= Room.Node.Find<OpenMouth>()!;

    /// <summary>The places of all teeth, once round the mouth.</summary>
    protected IEnumerable<Node> Teeth => Enumerable.Range(0, Row).Select(i => Mouth.Bone($"tooth_u{i}")).Concat(Enumerable.Range(1, Row).Select(i => Mouth.Bone($"tooth_d{Row - i}")));

    /// <summary>Waits until a tool has done its work; meanwhile the lamp shines on what is left.</summary>
    protected async Flow Finish(Work work)
    {
        Lamp.ShineOn(() => work.Next);
        await work.UntilFinished();
        Lamp.ShineOn(null);
    }

    /// <summary>The cat is heard, and the lamp leaps for joy.</summary>
    protected void Giggle()
    {
        Voice("tooth_8_{0}_joy");
        Lamp.Play("cheer");
    }

    /// <summary>A gleam runs once round the mouth: a step is done.</summary>
    protected async Flow Gleam(string sound = "")
    {
        const float Each = 0.05f;
        Sounds.Play(sound);
        Giggle();
        Mouth.Mood("laugh");
        foreach (var tooth in Teeth)
        {
            Run(Shine(tooth, 0.8f));
            await Seconds(Each);
        }
    }

    /// <summary>A star flashes up on a tooth.</summary>
    protected static async Flow Shine(Node tooth, float size)
    {
        var star = new Node("gleam") { new Sprite(Art + "gleam") };
        tooth.Add(star);
        star.TurnBy(90, 0.6f);
        await star.PopIn(size, 0.25f);
        await star.PopOut(0.35f);
        star.Destroy();
    }
}
