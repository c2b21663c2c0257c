namespace Shell;

/// <summary>
/// One corner of the sandbox: a facility of the house in a few lines, to be tried by hand and by script. A new class below
/// <c>corners/</c>, or in the folder <c>developer/</c> of a game, appears by itself.
/// </summary>
public abstract class Corner : Component
{
    /// <summary>The names to look for in the code.</summary>
    public abstract string Title { get; }

    /// <summary>What there is to do.</summary>
    public abstract string Task { get; }

    /// <summary>The scene whose sounds are heard in it.</summary>
    public virtual string Sheet => SandboxScene.SceneName;

    /// <summary>Lays the corner out on its node.</summary>
    protected internal abstract void Build();

    /// <summary>Tries it as a child would; fails if it does not work.</summary>
    public abstract void Try(Play play);

    protected void Add(Node node) => Node.Add(node);

    /// <summary>Every corner there is, one type each.</summary>
    public static IReadOnlyList<Type> All { get; } = Content.Types.Where(t => t.IsSubclassOf(typeof(Corner)) && !t.IsAbstract).OrderBy(t => t.Name).ToArray();

    /// <summary>Where it is written.</summary>
    public string File => GetType().Assembly == typeof(Corner).Assembly ? $"shell/developer/corners/{GetType().Name}.cs"
        : $"games/{GetType().Assembly.GetName().Name!.Split('.')[^1].ToLowerInvariant()}/developer/{GetType().Name}.cs";

    public static Corner Make(Type type) => (Corner)Activator.CreateInstance(type)!;

    protected static void Check(bool holds, string what)
    {
        if (!holds) throw new PlayException($"It should be that {what}.");
    }
}
