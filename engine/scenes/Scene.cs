namespace Toybox;

/// <summary>Gives a scene the name it is opened by; one class may serve several names.</summary>
[AttributeUsage(AttributeTargets.Class, AllowMultiple = true, Inherited = false)]
public sealed class SceneAttribute(string name) : Attribute
{
    public string Name => name;
}

/// <summary>One screen of the game: a class that lays it out and a flow that plays it.</summary>
public abstract class Scene : Component
{
    /// <summary>The name it was opened by.</summary>
    public string Name { get; internal set; } = "";

    /// <summary>Lays the scene out; nothing runs yet.</summary>
    protected internal abstract void Build();

    /// <summary>Makes a sensible state when the scene is opened alone, by a developer or a test.</summary>
    protected internal virtual void Prepare() { }

    /// <summary>For so many seconds a child may be left here without being shown what to do: longer where nobody needs anything for a while, for ever where it only chooses.</summary>
    public virtual float AloneFor => 8;

    protected void Add(Node node) => Node.Add(node);
    protected void Add(Component component) => Node.Add(component);
}
