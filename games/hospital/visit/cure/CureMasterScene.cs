namespace Lumipa.Hospital;

/// <summary>The last part of many treatments: an injection and a plaster.</summary>
[Scene(GameData.Cure)]
public sealed class CureMasterScene : SingletonMasterScene<CureMasterScene>
{
    readonly TreatmentRoom room = new(Patient(4.4f));
    CureActingBundle cure = null!;

    protected override void Build()
    {
        cure = new() { Room = room };
        Add(new Node("room") { room });
        Add(new Node("cure") { cure });
        AddBackButton();
    }

    protected override async Flow Play()
    {
        room.Patient.Slot("ill").Look = Visit.Treatment;
        Sounds.Play("bgm_contents");
        await cure.Play();
    }
}
