namespace Purlo.Module;

/// <summary>A column of buttons for grown-ups; each is there only if it leads somewhere.</summary>
public sealed class Setting(IEnumerable<(string Text, Action<PopupBase> Then)> choices) : PopupBase
{
    const float Spacing = 1.35f;

    protected override void OnCreate()
    {
        Node[] buttons = [.. choices.Select(c => WideButton.Make(c.Text, () => c.Then(this), "blue"))];
        if (buttons.Length == 0) return;
        var column = new Node("buttons");
        for (int i = 0; i < buttons.Length; i++)
        {
            buttons[i].Position.Y = ((buttons.Length - 1) / 2f - i) * Spacing;
            column.Add(buttons[i]);
        }
        Add(Row.Content, column, () => new(buttons.Max(b => b.Need<WideButton>().Size.X), buttons.Length * Spacing));
    }
}
