using PlayKit;
namespace Lumipa.Hospital.Tests;

public class VisitTests
{
    [Theory, InlineData(HospitalData.Hospitalize), InlineData(HospitalData.Cure)]
    public void A_child_that_opens_it_alone_plays_it_to_its_end(string scene)
    {
        using var play = Play.Start();
        PlayThroughs.Run(scene, play);
        Assert.Equal(Road.After(scene, HospitalData.Instance.Visit), Scenes.Name);
    }

    public static TheoryData<string> Treatments => new(Scenes.Names.Where(name => name.StartsWith('_')));

    [Theory, MemberData(nameof(Treatments))]
    public void A_bare_finger_on_what_has_to_be_done_gets_the_tool(string scene)
    {
        using var play = Play.Start();
        play.Go(scene);
        var tried = new HashSet<Work>();
        Work? Waiting() => play.Every<Work>().FirstOrDefault(w => w.Node.Need<Tool>().IsReady && w.Next is not null && !tried.Contains(w));
        while (true)
        {
            play.CopyTheHand(() => Waiting() is not null || Scenes.Name != scene);
            if (Waiting() is not { } work) break;
            tried.Add(work);
            play.Press(work.Next!.Value);
            Assert.True(work.Node.Need<Tool>() is { IsHeld: true } or { IsReady: false }, $"{work.Node} comes into the finger, or is at work already");
            play.Release();
        }
        Assert.NotEmpty(tried);
    }

    [Fact]
    public void A_syringe_leans_round_the_finger_that_holds_it()
    {
        var syringe = new Syringe();
        using var play = Play.With(new Node("syringe") { syringe, new Box(1.4f, 3.6f) { Offset = new(0, 2) } });
        play.AllowsMissing = true;
        syringe.IsReady = true;
        play.Press(syringe);
        play.Move(new(-3, 1));
        Assert.InRange(Vector2.Distance(Play.PlaceOf(syringe), new(-3, 1)), 0, 0.01f);
        Assert.True(syringe.Node.WorldPosition.X < -4, "the needle does not point at the patient");
    }
}
