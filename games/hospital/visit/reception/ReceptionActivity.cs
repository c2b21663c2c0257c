namespace Lumipa.Hospital;

/// <summary>The patient arrives, and its card goes from the receptionist's hand onto the scanner.</summary>
public sealed class ReceptionActivity : ActivityBase
{
    const float Behind = -2.9f, OnCounter = -1.85f, Lean = 7;

    readonly Puppet receptionist = Receptionist(4.3f), patient = Patient(3.1f), diro = new("diro") { Skin = "doctor", Height = 4 };
    readonly Scanner scanner = new() { Visit = Visit };
    readonly IDCard card = new();
    bool isRead;

    protected override void OnCreate()
    {
        Add(new Backdrop("hospital/visit/reception/room"));
        Add(new Node("diro", 1.25f, Behind + 0.2f) { diro });
        Add(new Node("receptionist", -1.8f, Behind - 4) { receptionist });
        Add(new Node("counter") { new Backdrop("hospital/visit/reception/counter") });
        Add(new Node("patient", -4.6f, OnCounter) { patient }.Sized(0));
        Add(new Node("scanner", 4.2f, -1.2f) { scanner });
        Aids.Tickle(diro, "diro");
        Aids.Tickle(receptionist, Data.Receptionist());
        receptionist.Play("seated", loop: true, layer: 3);
        Add(new Node("card") { card, new Node { new Sprite(VisitPictures.Card(Visit)) }.Sized(0.8f), new Box(2.3f, 1.6f) }.Hidden());
    }

    public override async Flow Play()
    {
        await Arrive();
        Run(Welcome());
        await HandOver();
        await card.UntilLanded();
        isRead = true;
        Sounds.Play("reception_card_stick");
        Effects.Play(Effects.Sparkle(), card.Node.WorldPosition);
        await scanner.Read(card);
        receptionist.Play("take");
        Run(card.GoBack());
        await GoOn();
    }

    /// <summary>One after the other. Who has put the card there already need not be told.</summary>
    async Flow Welcome()
    {
        await Sounds.Play($"reception_{Data.Receptionist()}_{(Visit.IsHotel ? "hotel" : "card")}");
        await diro.Say(Visit.IsHotel ? "narr_vet_07" : "narr_vet_06");
        if (!isRead) await diro.Say("narr_vet_08");
    }

    async Flow Arrive()
    {
        await Seconds(0.5f);
        Sounds.Play("reception_chracter_appear");
        await receptionist.Node.MoveY(Behind, 0.5f).Ease(OutBack);
        Sounds.Play("reception_animal_appear");
        PlayAnimalSound();
        ShowTrouble(patient);
        Effects.Play(Effects.Puff(size: 0.6f), patient.Node.WorldPosition);
        await patient.Node.ScaleTo(1, 0.2f).Ease(OutBack);
        Aids.Tickle(patient, Visit.Animal);
        await receptionist.Node.TurnTo(Lean, 0.4f).Ease(OutBack);       // looks who is there
        await Seconds(0.6f);
        receptionist.Node.TurnTo(0, 0.4f);
    }

    async Flow HandOver()
    {
        receptionist.Play("give");
        await receptionist.Event("give");
        receptionist.Queue("hold_out", loop: true);
        await card.HoldOut(receptionist.Bone("hand_r").WorldPosition);
        scanner.Invite();
    }

    static void PlayAnimalSound() => Sounds.Play($"reception_{Visit.Voice}_{(Visit.IsHotel ? "hotel" : "sick")}");

    /// <summary>The cover closes round the patient's face.</summary>
    async Flow GoOn()
    {
        await diro.Say(Visit.IsHotel ? "narr_vet_10" : "narr_vet_09");
        Corridor.To(Visit.IsHotel ? Road.After(Scenes.Name, Visit) : HospitalData.Opening, ScreenEffectType.Focus, patient.Bone("face").WorldPosition);
    }
}
