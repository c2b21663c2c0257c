namespace PlayKit;

/// <summary>The case, bottle or jar in which a <see cref="SupportHand"/> brings a tool.</summary>
public abstract class ToolCase : Component
{
    /// <summary>The hand is up: the tool can be taken out.</summary>
    protected internal virtual void StartLinkObject() { }

    /// <summary>The tool has been taken out.</summary>
    protected internal virtual void CompleteLinkObject() => Node.Swell();
}
