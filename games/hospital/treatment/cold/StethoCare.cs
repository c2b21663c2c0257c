namespace Lumipa.Hospital;

/// <summary>Up close the child listens to the dog's chest, in three places.</summary>
public sealed class StethoCare : ColdStep
{
    const float Height = 8.2f;
    static readonly Vector2[] places = [new(-0.55f, -1.25f), new(0.6f, -1.3f), new(0, -1.75f)];
    readonly CloseUp stethoPopUp = Aids.CloseUp();
    readonly Stethoscope stethoscope = new();
    readonly Puppet dog = new($"cast/patients/{Visit.Animal}") { Skin = Visit.Skin, Height = Height };
    readonly StethoTouchPoint[] touchPoints = [.. places.Select(_ => new StethoTouchPoint { autoChargeSoundKey = "cold_2_heart" })];

    protected override void OnCreate()
    {
        stethoPopUp.Inside.Add(new Node("dog", 0, -4.1f) { dog.ShowIn(stethoPopUp.Mask) });
        foreach (var (i, point) in touchPoints.Index()) stethoPopUp.Inside.Add(new Node($"point {i}", places[i].X, places[i].Y) { point }.Hidden());
        Node.Add(new Node("popup") { stethoPopUp });
        Node.Add(new Node("stethoscope") { stethoscope, new Circle(1) }.Hidden());
    }

    public override async Flow Play()
    {
        dog.Play("breathe", loop: true);
        dog.Mood("open", "smile");
        await stethoPopUp.Come();
        Sounds.Play("narr_vet_57");
        await supportHand.In(stethoscope);
        foreach (var point in touchPoints) point.Touched += _ => dog.Mood("happy", "smile");
        await stethoscope.Button.Listen(touchPoints, Guide);
        dog.Mood("happy", "laugh");
        Voice("cold_4_{0}_joy");
        await stethoscope.Leave(new(0, -6));
        await stethoPopUp.Leave();
    }
}
