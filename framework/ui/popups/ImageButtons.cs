namespace Purlo.Module;

/// <summary>Pictures to choose from, in rows of two or three; the chosen one wears a tick.</summary>
public sealed class ImageButtons(params Picture[] pictures) : PopupBase
{
    static readonly Vector2 cell = new(2.8f, 1.9f), room = new(2.5f, 1.6f);
    readonly List<Node> buttons = [], ticks = [];

    /// <summary>The place of the picture that was touched.</summary>
    public event Action<int>? onClickButton;

    protected override void OnCreate()
    {
        int columns = pictures.Length > 4 ? 3 : 2, rows = (pictures.Length + columns - 1) / columns;
        var grid = new Node("pictures");
        for (int i = 0; i < pictures.Length; i++)
        {
            int index = i;
            float size = Math.Min(room.X / pictures[i].Size.X, room.Y / pictures[i].Size.Y);
            var button = Buttons.Make(pictures[i], new Box(cell.X / size, cell.Y / size), () => Choose(index), Layers.World);
            button.Scale = new(size);
            button.Position = new((i % columns - (columns - 1) / 2f) * cell.X, ((rows - 1) / 2f - i / columns) * cell.Y);
            var tick = new Node("tick", button.Position.X + room.X / 2 - 0.3f, button.Position.Y + 0.3f - room.Y / 2) { new Sprite("cast/ui/tick") };
            tick.Active = false;
            grid.Add(button);
            grid.Add(tick);
            buttons.Add(button);
            ticks.Add(tick);
        }
        Add(Row.Content, grid, () => cell * new Vector2(columns, rows));
    }

    void Choose(int index)
    {
        Check(index);
        onClickButton?.Invoke(index);
    }

    /// <summary>Marks the present choice.</summary>
    public void Check(int index)
    {
        for (int i = 0; i < buttons.Count; i++)
        {
            ticks[i].Active = i == index;
            buttons[i].Need<Sprite>().Color = i == index ? new(0.8f, 0.8f, 0.8f) : Color.White;
        }
    }
}
