namespace PlayKit.Tests;

public class OutlineCutTests
{
    const int Points = 48;
    static readonly Vector2[] heart = [.. Enumerable.Range(0, Points + 1).Select(i => i * MathF.Tau / Points)
        .Select(t => 0.16f * new Vector2(16 * MathF.Pow(MathF.Sin(t), 3), 13 * MathF.Cos(t) - 5 * MathF.Cos(2 * t) - 2 * MathF.Cos(3 * t) - MathF.Cos(4 * t)))];

    static Play Open(out OutlineCut cut)
    {
        var wheel = new Tool { ShowsWay = true, StaysWhereDropped = true };
        cut = new() { Line = heart };
        var play = Play.With(new Node("wheel") { wheel, cut, new Circle(0.7f) });
        wheel.IsReady = true;
        return play;
    }

    [Theory]
    [InlineData(0, false)]
    [InlineData(0.4f, false)]
    [InlineData(0, true)]
    public void Whoever_copies_the_hand_or_only_taps_gets_round(float clumsy, bool onlyTaps)
    {
        using var play = Open(out var cut);
        play.CopyTheHand(() => cut.IsFinished, clumsy, onlyTaps: onlyTaps);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(-1)]
    public void It_goes_round_both_ways_and_never_back(int way)
    {
        using var play = Open(out var cut);
        void Lead(int from, int to)
        {
            for (int i = from; i != to; i += Math.Sign(to - from)) play.Move(heart[(2 * Points + way * i) % Points], 0.12f);
        }
        play.Press(cut);
        Lead(1, 25);
        float half = cut.Share;
        Lead(24, 10);
        Assert.InRange(cut.Share, half, half + 0.05f);
        Lead(10, Points + 1);
        play.Until(() => cut.IsFinished);
    }
}
