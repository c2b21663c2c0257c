namespace Purlo.Module;

/// <summary>A field for a few lines to the makers. It can be sent once there is something in it.</summary>
public sealed class ReviewInput : PopupBase
{
    const int LIMITED_INPUT_TEXT_LEN = 200, FORCE_NEWLINE_LIMIT = 5;
    const float Width = 7, Height = 2.4f;
    readonly TextField box = new(Width, Height, LIMITED_INPUT_TEXT_LEN, FORCE_NEWLINE_LIMIT);
    readonly Label counter = new("", 0.24f) { Align = TextAlign.Right, Color = Define.INACTIVE_TEXT_COLOR };

    /// <summary>What is written so far can be sent.</summary>
    public bool CanSend => !string.IsNullOrWhiteSpace(box.Text);

    public void SetPlaceholderText(string contents) => box.Placeholder = contents;

    void SetTouchableSendButton(bool enable) => (confirmButton.Interactable, confirmButton.Node.Alpha) = (enable, enable ? 1 : 0.45f);

    protected override void OnCreate()
    {
        Add(Row.Content, new Node("field") { box, new Node("counter", Width / 2 - 0.2f, 0.2f - Height / 2) { counter } }, () => new(Width, Height));
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        WrittenText = box.Text;
        counter.Text = $"{box.Text.Length}/{LIMITED_INPUT_TEXT_LEN}";
        SetTouchableSendButton(CanSend);
    }
}
