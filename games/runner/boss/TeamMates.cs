namespace Lumipa.Runner;

/// <summary>All the others of the team, who come for the last shot. Whoever has fought is asked along with them.</summary>
public sealed class TeamMates : Component
{
    const float Tall = 1.75f, Apart = 0.12f;
    static readonly Vector2[] places = [new(-4.5f, 1), new(-4.9f, -1.15f), new(-3.2f, -2.35f)];
    static readonly Color[] colors = [Paint.Yellow, Paint.Teal, Paint.Sky, Paint.Red];

    readonly List<(EHeroKind Hero, Puppet Puppet)> mates = [];

    public required HeroFigure First { get; init; }

    public static Color ColorOf(EHeroKind hero) => colors[(int)hero];

    protected override void OnCreate()
    {
        foreach (var hero in GameManager.Instance.Team.Skip(1).Append(GameManager.Instance.Team[0]))
        {
            var puppet = HeroLook.Side(hero);
            (puppet.Height, puppet.Order) = (Tall, HeroFigure.Order + 1);
            Node.Add(new Node(HeroLook.NameOf(hero)) { puppet }.Hidden());
            mates.Add((hero, puppet));
        }
    }

    /// <summary>All but the one who is there already fly in, one after the other.</summary>
    public async Flow Come()
    {
        mates.RemoveAll(mate => mate.Hero == First.Hero);
        await All([.. mates.Select((mate, i) => Come(mate.Puppet, i))]);
    }

    static async Flow Come(Puppet mate, int i)
    {
        await Seconds(0.2f * i);
        var place = places[i] - new Vector2(0, Tall / 2);
        (mate.Node.Active, mate.Node.Position) = (true, new(Camera.Area.X - 2, place.Y - 1));
        Sounds.Play("boss_chracter_zet");
        mate.Play("fly", loop: true);
        await mate.Node.MoveTo(place, 0.8f).Ease(OutQuad);
        mate.Play("hover", loop: true);
    }

    /// <summary>All do one thing, each a moment after the one before, and then another one for ever.</summary>
    public void Do(string clip, string then)
    {
        Do(First.Figure, clip, then);
        foreach (var (i, mate) in mates.Index()) After(Apart * (i + 1), () => Do(mate.Puppet, clip, then));
    }

    static void Do(Puppet who, string clip, string then)
    {
        who.Play(clip);
        who.Queue(then, loop: true);
    }

    /// <summary>Says a line, and another after it, each by whoever it belongs to.</summary>
    public async Flow Say(params string[] lines)
    {
        foreach (var (i, line) in lines.Index()) await Of((EHeroKind)i).Speak(Sounds.Play(line));
    }

    Puppet Of(EHeroKind hero) => mates.Find(mate => mate.Hero == hero).Puppet ?? First.Figure;

    /// <summary>Where each gathers his strength, and its colour.</summary>
    public IEnumerable<(Vector2 Place, Color Color)> Fists => mates.Select(mate => (mate.Puppet.Node.Position + new Vector2(0.8f, Tall * 0.9f), ColorOf(mate.Hero)));
}
