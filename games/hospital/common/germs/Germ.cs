namespace Lumipa.Hospital;

/// <summary>A germ: round, cheeky, in one of five colours. It giggles until somebody catches it; then it pops with a splash.</summary>
public sealed class Germ : Component
{
    static readonly (string Skin, Color Color)[] kinds = [("blue", Paint.Blue), ("green", Paint.Green), ("pink", Paint.Pink), ("purple", Paint.Violet), ("red", Paint.Red)];
    readonly (string Skin, Color Color) kind = Dice.Pick(kinds);

    public Germ() => Body = new("hospital/common/germs/germ") { Skin = kind.Skin, Height = 1.2f };

    /// <summary>It stands on its node.</summary>
    public Puppet Body { get; }

    /// <summary>Its middle, where it can be hit.</summary>
    public static Vector2 Middle { get; } = new(0, 0.55f);

    protected override void OnCreate()
    {
        Node.Add(new Node("germ") { Body });
        Body.Play(Dice.Pick("idle", "laugh", "peek"), loop: true);
    }

    /// <summary>It bursts, and nothing is left but drops of its colour.</summary>
    public async Flow Pop(string sound = "")
    {
        Sounds.Play(sound);
        Body.Play("sprayed", loop: true);
        Effects.Play(Effects.Splash(kind.Color, 0.8f), Node.ToWorld(Middle));
        await Body.Node.ScaleTo(1.3f, 0.1f);
        await Body.Node.PopOut(0.15f);
    }
}
