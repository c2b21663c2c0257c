namespace Lumipa.Hospital;

/// <summary>The mask goes up again, the patient stretches and finds that all is well, and everybody is glad.</summary>
/// <param name="sounds">The keys of this operation: the mask leaves, stars, the patient's voice, and nuva's praise.</param>
public sealed class WakeUp(OxygenMask mask, (string Leaves, string Stars, string Voice, string Praise) sounds) : OperationStep
{
    const float Joy = 4;

    public override async Flow Play()
    {
        await Room.Zoom(Near, Face);
        Sounds.Play(sounds.Leaves);
        await mask.TakeOff(Node);
        Room.Monitor.IsCalm = false;
        Patient.Slot("ill").Look = null;
        await Patient.Play("wake");
        Room.Zoom(1);
        Patient.Play("happy", loop: true);
        Voice(sounds.Voice);
        Sounds.Play(sounds.Stars);
        Effects.Celebrate();
        await All(Room.Rejoice(sounds.Praise), Seconds(Joy));
    }
}
