namespace Purlo.Module;

/// <summary>A column of buttons for grown-ups; each is there only if it leads somewhere.</summary>
public sealed class Setting : PopupBase
{
    const float Spacing = 1.35f, IconSize = 0.85f;

    public void SetButtons(IReadOnlyList<(Picture Icon, string Text, Action<PopupBase> Then)> choices)
    {
        if (choices.Count == 0) return;
        Node[] buttons = [.. choices.Select(c => WideButton.Make(c.Text, () => c.Then(this), "blue"))];
        float widest = buttons.Max(b => b.Need<WideButton>().Size.X);
        var column = new Node("buttons");
        foreach (var (i, button) in buttons.Index())
        {
            var (face, icon) = (button.Need<WideButton>(), choices[i].Icon);
            face.Size = face.Size with { X = widest };
            button.Add(new Node("icon", -widest / 2, 0) { new Sprite(icon) { Pivot = new(0.5f) } }.Sized(IconSize / icon.Size.Y));
            column.Add(button.Moved(0, ((buttons.Length - 1) / 2f - i) * Spacing));
        }
        Add(Row.Content, column, () => new(widest, buttons.Length * Spacing));
    }
}
