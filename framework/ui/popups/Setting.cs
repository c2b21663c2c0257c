namespace Purlo.Module;

/// <summary>A column of buttons for grown-ups; each is there only if it leads somewhere.</summary>
public sealed class Setting : PopupBase
{
    const float Spacing = 1.35f, IconSize = 0.85f;

    public void SetButtons(IReadOnlyList<(Picture Icon, string Text, Action<PopupBase> Then)> choices)
    {
        Node[] buttons = [.. choices.Select(c => Button(c.Icon, c.Text, c.Then))];
        if (buttons.Length == 0) return;
        var column = new Node("buttons");
        for (int i = 0; i < buttons.Length; i++)
        {
            buttons[i].Position.Y = ((buttons.Length - 1) / 2f - i) * Spacing;
            column.Add(buttons[i]);
        }
        Add(Row.Content, column, () => new(buttons.Max(b => b.Need<WideButton>().Size.X), buttons.Length * Spacing));
    }

    /// <summary>The icon sits on its left end.</summary>
    Node Button(Picture icon, string text, Action<PopupBase> then)
    {
        var button = WideButton.Make(text, () => then(this), "blue");
        button.Add(new Node("icon", -button.Need<WideButton>().Size.X / 2, 0) { new Sprite(icon) { Pivot = new(0.5f) } }.Sized(IconSize / icon.Size.Y));
        return button;
    }
}
