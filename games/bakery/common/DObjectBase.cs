namespace Lumipa.Bakery;

/// <summary>One thing to do in a recipe: it comes into view, lets the child act and leaves again.</summary>
public abstract class DObjectBase : Piece
{
    /// <summary>What the statistics call it.</summary>
    public string Session { get; protected init; } = "";

    /// <summary>Over when the child has done it.</summary>
    public abstract Flow Play();
}

/// <summary>A stage of a recipe: its tools take their turns.</summary>
public class DContentStepBase : Step
{
    readonly DObjectBase[] tools;

    /// <summary>Something has been done.</summary>
    public event Action? Done;

    public DContentStepBase(params DObjectBase[] tools)
    {
        this.tools = tools;
        new Node(GetType().Name).Add(this);
        foreach (var tool in tools)
        {
            Node.Add(tool.Node);
            tool.Node.Active = false;
        }
    }

    /// <summary>What stands there from the start, behind the tools.</summary>
    public Node Table
    {
        init
        {
            Node.Add(value);
            value.Index = 0;
        }
    }

    public override async Flow Play()
    {
        foreach (var tool in tools)
        {
            FirebaseManager.Instance.SessionStart(DContentBase.ContentName + tool.Session);
            tool.Node.Active = true;
            await tool.Play();
            tool.Node.Active = false;
            Praise();
        }
    }

    protected void Praise() => Done?.Invoke();
}
