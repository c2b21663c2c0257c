namespace Lumipa.Birthday;

/// <summary>For developers: large pens go round in an endless bar. In the letter's own scene all of them are in sight.</summary>
[Scene("birthday pens")]
public sealed class PensScene : PlayScene
{
    readonly LetterDone letter = new();
    readonly LetterDrawing drawing;

    public PensScene() => drawing = new(letter) { PensGoRound = true };

    protected override string Music => "bgm_letter";
    protected override void Leave() => WayBack.Take();

    protected override void Build()
    {
        Add(new Node("place") { new Workroom("birthday/common/workroom:noon") });
        Add(new Node("letter", -0.35f, -3.2f) { letter }.Sized(1.3f));
        Add(new Node("drawing") { drawing });
    }

    protected override async Flow Play()
    {
        await ScreenEffectManager.Instance.Extension.FadeOut();
        await drawing.Play();
        Leave();
    }
}
