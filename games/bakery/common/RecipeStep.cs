namespace Lumipa.Bakery;

/// <summary>One thing to do in a recipe: it comes into view, lets the child act and leaves again.</summary>
/// <param name="session">What the statistics call it; nothing if they do not ask.</param>
public abstract class RecipeStep(string session = "") : Step
{
    public string Session => session;

    /// <summary>The child has done its part, though the tool is still there.</summary>
    public event Action? Decided;

    protected void Decide() => Decided?.Invoke();
}

/// <summary>A stage of a recipe: its tools take their turns.</summary>
public class RecipeStage(params IReadOnlyList<RecipeStep> tools) : Step
{
    /// <summary>Something has been done.</summary>
    public event Action? Done;

    /// <summary>The child has done all of it.</summary>
    public event Action? Decided;

    /// <summary>What stands there from the start, behind the tools.</summary>
    public Node? Table { get; init; }

    /// <summary>It reaches up to the shelf on the wall, as the last stage always does.</summary>
    public bool IsLarge { get; init; }

    protected override void OnCreate()
    {
        if (Table is not null) Add(Table);
        foreach (var tool in tools) Add(new Node(tool.GetType().Name) { tool }.Hidden());
        if (tools.Count > 0) tools[^1].Decided += () => Decided?.Invoke();
    }

    public override async Flow Play()
    {
        foreach (var tool in tools)
        {
            if (tool.Session != "") FirebaseManager.Instance.SessionStart(RecipeScene.RecipeName + tool.Session);
            tool.Node.Active = true;
            await tool.Play();
            tool.Node.Active = false;
            Praise();
        }
    }

    protected void Praise() => Done?.Invoke();
}
