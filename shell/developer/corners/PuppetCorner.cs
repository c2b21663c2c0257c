namespace Shell;

/// <summary>A puppet changes its dress at a touch and says thank you; another one follows the hand with its movement.</summary>
public sealed class PuppetCorner : Corner
{
    static readonly string[] Dresses = ["doctor", "baker"];
    readonly Puppet nuva = new("nuva") { Height = 4, Skin = Dresses[0] }, cat = new("persian") { Height = 3 };
    readonly UserInput hand = new() { useClick = true };

    public override string Title => "Puppet";
    public override string Task => "Touch nuva for another dress";

    protected internal override void Build()
    {
        Add(new Node("nuva", -2, -2.6f) { nuva, new Box(2, 3.6f) { Offset = new(0, 1.8f) }, hand });
        Add(new Node("cat", 2.5f, -2.6f) { cat });
        hand.onPress += _ => Run(Change());
    }

    async Flow Change()
    {
        nuva.Skin = Dresses[nuva.Skin == Dresses[0] ? 1 : 0];
        Effects.Play(Effects.Puff(size: 1.6f), nuva.Node.Position + new Vector2(0, 2));
        cat.Play("happy");
        await nuva.Play("wave");
    }

    public override void Try(Play play)
    {
        play.Tap(hand);
        play.Wait(0.3f);
        play.Picture("sandbox_puppet_waves");
        Check(nuva.Skin == Dresses[1] && nuva.Clip == "wave", "nuva waves in another dress");
        play.Until(() => nuva.Clip != "wave", "the wave ends");
    }
}
