/*
 * Nine stars hop in a wave over a board for 2.4 seconds whenever the lever is pressed. OnCreate
 * builds the row and ties the lever to Dance, which moves the stars by hand frame by frame and
 * then lets tweens bring them home.
 */
namespace Lumipa.Runner;

/// <summary>A display above the platforms that only wants to dance. Its lever sets it off.</summary>
public sealed class DancingDisplay : Component
{
    const int Lights = 9;
    const float Apart = 0.62f, Lasts = 2.4f;
    static readonly Color[] colors = [Paint.Pink, Paint.Yellow, Paint.Lime, Paint.Sky, Paint.Orange];

    readonly Node[] stars = new Node[Lights];
    readonly Node lever = new("lever", 3.55f, -0.05f);
    bool dances;

    protected override void OnCreate()
    {
        Node.Add(new Node("board") { new Sprite("runner/shop/display") { Order = 1 } });
        for (int i = 0; i < Lights; i++)
        {
            // The row is centred on the board: star 0 sits at 0.62 * (0 - 4) = -2.48 and star 8 at
            // 2.48. After five stars the colours begin again.
            stars[i] = new Node("star", Apart * (i - (Lights - 1) / 2f), 0) { new Sprite("cast/things/fx/star") { Order = 2, Pivot = new(0.5f), Color = colors[i % colors.Length] } }.Sized(0.5f);
            Node.Add(stars[i]);
        }
        lever.Add(new Sprite("runner/shop/lever") { Order = 2 });
        var input = new UserInput { useClick = true };
        // A press during a dance is dropped, so two dances never pull at the same stars.
        input.onPress += _ => { if (!dances) Run(Dance()); };
        lever.Add(new Circle(0.6f) { Offset = new(0, 0.2f) }, input);
        Node.Add(lever);
    }

    async Flow Dance()
    {
        dances = true;
        Sounds.Play("upgrade_switch");
        await lever.TurnTo(-70, 0.2f).Ease(OutQuad);
        for (float time = 0; time < Lasts; time += Clock.Step)
        {
            for (int i = 0; i < Lights; i++)
            {
                // Each star does what its left neighbour did 0.1 seconds before (0.7 / 7), so the
                // wave runs to the right. The hop stays between 0 and 1, which keeps the scale
                // between 0.45 and 0.7.
                float hop = MathF.Abs(MathF.Sin(time * 7 - i * 0.7f));
                (stars[i].Position.Y, stars[i].Scale, stars[i].Turn) = (0.2f * hop, new(0.45f + 0.25f * hop), 200 * time);
            }
            await NextFrame;
        }
        // These tweens are not awaited. They take 0.2 seconds and the lever 0.4, so the stars are
        // at rest before a new dance is let in.
        foreach (var star in stars)
        {
            star.MoveY(0, 0.2f);
            star.ScaleTo(0.5f, 0.2f);
            star.TurnTo(0, 0.2f);
        }
        await lever.TurnTo(0, 0.4f).Ease(OutBack);
        dances = false;
    }
}
