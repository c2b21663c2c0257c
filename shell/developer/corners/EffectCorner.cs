using System.Reflection;
namespace Shell;

/// <summary>Every effect there is, one button each. The smoke beside them shows how colours change with time.</summary>
public sealed class EffectCorner : Corner
{
    const int Columns = 6;
    static readonly MethodInfo[] all = [.. typeof(Effects).GetMethods().Where(m => m.ReturnType == typeof(Emitter))];
    static Emitter Make(MethodInfo effect) => (Emitter)effect.Invoke(null, [.. effect.GetParameters().Select(p => p.DefaultValue)])!;

    public override string Title => "Effects, Particles";
    public override string Task => "Touch a name";

    protected internal override void Build()
    {
        foreach (var (i, effect) in all.Index())
            Add(WideButton.Make(effect.Name, () => Effects.Play(Make(effect), new(0, -1.2f)), "violet").Sized(0.5f).Moved(i % Columns * 1.95f - 4.9f, 1.5f - i / Columns * 0.7f));
        Add(new Node("smoke", 4.2f, -1.9f) { new Particles(Effects.Steam(Paint.White) with { Rate = 14, FadeFrom = 0.7f, Turns = (Paint.Violet, 5) }) });
    }

    public override void Try(Play play)
    {
        foreach (var effect in all) play.Tap(play.The<WideButton>(effect.Name));
        play.Picture("sandbox_effects");
        play.Until(() => play.Every<Particles>().Count() == 1, "only the smoke stays");
    }
}
