namespace Lumipa.Hospital.Tests;

public class ProgressTests
{
    [Fact]
    public void Every_later_sticker_is_handed_out_once_in_a_mixed_order()
    {
        using var play = Play.Start();
        var given = Enumerable.Range(0, 24).Select(_ => HospitalData.Instance.NextReward()).ToArray();
        Assert.Equal([23, 31, 16, 24, 32, 17, 25, 33, 18, 26, 34, 19, 27, 35, 20, 28, 36, 21, 29, 37, 22, 30, -1, -1], given);
    }

    [Fact]
    public void A_patient_brings_its_own_sticker_first_and_never_one_twice()
    {
        using var play = Play.Start();
        var labrador = new Visit(EActivityKind.Cold, EAnimalKind.Labrador, EColor.Yellow);
        var parrot = new Visit(EActivityKind.Birth, EAnimalKind.Parrot, EColor.Green);
        Assert.Equal([2, 23, 31], Enumerable.Range(0, 3).Select(_ => Rewards.HandOut(labrador)));
        Assert.Equal([14, 37, 16], Enumerable.Range(0, 3).Select(_ => Rewards.HandOut(parrot)));
        var rest = Enumerable.Range(0, 30).Select(_ => Rewards.HandOut(labrador)).ToArray();
        Assert.DoesNotContain(37, rest);
        Assert.Equal(-1, rest[^1]);
    }

    [Fact]
    public void The_receptionists_take_turns()
    {
        using var play = Play.Start();
        var onDuty = Enumerable.Range(0, 9).Select(_ => { HospitalData.Instance.NextReceptionist(); return HospitalData.Instance.Receptionist(); }).ToArray();
        Assert.Equal([.. HospitalData.Receptionists, "bimo"], onDuty);
    }

    /// <summary>Names are put together while a visit goes on; none may be missing for any of them.</summary>
    [Fact]
    public void Every_visit_has_its_pictures_and_comes_to_an_end()
    {
        using var play = Play.Start();
        foreach (var visit in VisitBoard.All)
        {
            play.Game.Root.Add(new Node("pictures") { new Node { new Sprite(VisitPictures.Icon(visit)) }, new Node { new Sprite(VisitPictures.Card(visit)) }, new Node { new Sprite($"cast/patients/{visit.Animal}#head:{visit.Skin}") } });
            string scene = HospitalData.Opening;
            for (int steps = 0; scene != HospitalData.Ending; steps++)
            {
                Assert.True(steps < 5 && Scenes.Has(scene), $"{visit} is lost in {scene}");
                scene = Road.After(scene, visit);
            }
        }
        for (int i = 0; i < 38; i++) play.Game.Root.Add(new Node($"sticker {i}") { new Sprite(Rewards.PictureOf(i)) });
        play.Wait(0.1f);
        play.Picture("hospital_pictures");
    }
}
