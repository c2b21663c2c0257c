namespace Lumipa.Bakery;

/// <summary>A thing to do in a recipe that is done by a piece of the kit.</summary>
/// <param name="session">What the statistics call it; nothing if they do not ask.</param>
public abstract class KitStep(string session = "") : RecipeStep(session)
{
    protected abstract Step Piece { get; }

    /// <summary>Spoken when it begins.</summary>
    protected virtual string Narration => "";

    protected override void OnCreate() => Add(Piece);

    public override async Flow Play()
    {
        Sounds.Play(Narration);
        await Piece.Play();
    }
}
