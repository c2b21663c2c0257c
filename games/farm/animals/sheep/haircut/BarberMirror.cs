namespace Lumipa.Farm;

/// <summary>The barber himself: a mirror with a moustache, who is delighted with everybody who looks into him.</summary>
public sealed class BarberMirror : Component
{
    const float FaceSize = 0.6f;
    const string Art = HaircutScene.Art + "mirror";
    readonly Sprite body = new(Art);
    readonly Node glass = new("glass", 0, 2.15f);
    readonly UserInput input = new() { useClick = true, Interactable = false };

    /// <summary>He has time for a finger, too.</summary>
    public bool IsReady { set => input.Interactable = value; }

    protected override void OnCreate()
    {
        Node.Add(body);
        Node.Add(glass);
        input.onPress += _ => BeGlad();
        Node.Add(new Circle(1.1f) { Offset = glass.Position });
        Node.Add(input);
    }

    public async Flow Show(Node face)
    {
        foreach (var old in glass.Children) old.Destroy();
        glass.Add(face);
        BeGlad();
        Effects.Play(Effects.Hearts(Paint.Pink, 0.8f), glass.WorldPosition);
        await face.PopIn(FaceSize, 0.5f);
    }

    public void BeGlad()
    {
        Sounds.Play("mirror_admires");
        body.Picture = Art + ":glad";
        Node.Squash(0.06f);
        Node.Animate().Wait(2).OnDone(() => body.Picture = Art);
    }
}
