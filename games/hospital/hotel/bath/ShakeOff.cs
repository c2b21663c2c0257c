namespace Lumipa.Hospital;

/// <summary>The wet guest shakes itself, and the child gets all of it: drops fly against the window of the screen and run down there, or are wiped off.</summary>
public sealed class ShakeOff(Bather bather) : BathStep(bather)
{
    const int EachTime = 4;

    protected override void OnCreate() => Patient.On("spray", Spray);

    public override async Flow Play()
    {
        Patient.Play("drenched", loop: true);
        await Seconds(1.3f);
        Voice("hotel_4_{0}_joy");
        Sounds.Play("hotel_4_shake");
        Bather.Wet(1);
        await Patient.Play("shake_off");
        Patient.Play("glad", loop: true);
    }

    void Spray()
    {
        var middle = Patient.Node.WorldPosition + new Vector2(0, 1.9f);
        Effects.Play(Effects.Splash(size: 1.5f) with { Burst = 16, Rate = 0, Duration = 0.1f, Ring = 1, Angle = (0, 360), Speed = (4, 8), Life = (0.5f, 0.8f) }, middle);
        for (int i = 0; i < EachTime; i++) 
            Node.Add(new Node("drop")
            {
                new Splat(Art + "lens_drop") { From = middle, Goal = Splat.Anywhere(i), Size = Dice.Between(0.45f, 1.15f), Sticks = Dice.Between(0.4f, 1.4f),
                    HitSound = "hotel_4_drop", WipeSound = "hotel_3_bubble_pop" },
            });
    }
}
