namespace Purlo.Module;

/// <summary>A column of buttons for grown-ups; each is there only if it leads somewhere.</summary>
public sealed class Setting : PopupBase
{
    const float Spacing = 1.35f;
    readonly List<Node> buttons = [];

    /// <summary>Adds a button with a sign before its words.</summary>
    public void AddButton(string text, Action<PopupBase> then, string skin = "blue") => buttons.Add(WideButton.Make(text, () => then(this), skin));

    protected override void OnCreate()
    {
        if (buttons.Count == 0) return;
        var column = new Node("buttons");
        for (int i = 0; i < buttons.Count; i++)
        {
            buttons[i].Position.Y = ((buttons.Count - 1) / 2f - i) * Spacing;
            column.Add(buttons[i]);
        }
        Add(Row.Content, column, () => new(buttons.Max(b => b.Need<WideButton>().Size.X), buttons.Count * Spacing));
    }
}
