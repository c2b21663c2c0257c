/*
 * Sets two buttons for each LoadingLook, a large one for the way there and a small one for the way
 * back. A press starts the bar with a Loaded that only counts up arrived, and Try waits for that
 * count.
 */
using Shell;
namespace Lumipa.Dinosaur;

/// <summary>The four loading bars of this world, there and back again.</summary>
public sealed class LoadingCorner : Corner
{
    static readonly LoadingLook[] looks = [.. Site.All.Select(site => site.Loading), Road.ParkLook];
    int arrived;

    public override string Title => "LoadingLook";
    public override string Task => "A sign leads there, the small one below it back";

    protected override void Build()
    {
        foreach (var (i, look) in looks.Index())
        {
            // Four looks stand at -3.6, -1.2, 1.2 and 3.6; 1.5 is the middle of 0 to 3, so another
            // look would need another middle.
            float x = 2.4f * (i - 1.5f);
            Add(Button(look, isBack: false, 1.5f).Moved(x, 0.6f));
            Add(Button(look, isBack: true, 0.8f).Moved(x, -1.6f));
        }
    }

    Node Button(LoadingLook look, bool isBack, float size)
    {
        var sign = look.Sign.Trimmed();
        var button = Buttons.Make(sign, new Box(sign.Size.X, sign.Size.Y) { Offset = sign.Area.Center }, () => (look.Along(isBack) with { Loaded = () => arrived++ }).Start());
        return new Node(isBack ? "back" : "there") { button.Moved(-sign.Area.Center.X, -sign.Area.Center.Y) }.Sized(size / sign.Size.Y);
    }

    public override void Try(Play play)
    {
        foreach (var button in Node.All<CustomUIButton>().ToArray())
        {
            int before = arrived;
            play.Tap(button);
            // Both must hold: the count shows that this bar got full, and the change must be over
            // before the next button is tapped.
            play.Until(() => arrived > before && !ScreenEffectManager.Instance.IsChanging, "the bar is full");
        }
    }
}
