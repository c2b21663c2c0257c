/*
 * Shows the finds of one place as hills in rows of five. The index at is the only state: Site is
 * read through it, and Show sets it, changes the sign and builds the hills anew. Touching a hill
 * plays its sound and squashes it; touching the sign goes on to the next place and from the last
 * to the first.
 */
using Shell;
namespace Lumipa.Dinosaur;

/// <summary>All that lies in the hills of the three places, with its sounds; what disappoints the crew is seen in grey light.</summary>
public sealed class FindsCorner : Corner
{
    const int InRow = 5;
    const float Thing = 1.05f;
    static readonly Vector2 cell = new(1.9f, 1.45f), first = new(-3.8f, 1.2f);
    readonly Node hills = new("hills");
    readonly Sprite sign = new(Site.All[0].Loading.Sign);
    int at;

    Site Site => Site.All[at];

    public override string Title => "Site, EarthHill";
    public override string Task => "Touch what was found; the sign leads to the next place";
    public override string Sheet => Road.Dig;

    protected override void Build()
    {
        Add(hills);
        var touch = new UserInput { useClick = true };
        touch.onPress += _ => Show((at + 1) % Site.All.Count);
        Add(new Node("sign", 0, -2.9f) { touch, new Circle(2) { Offset = new(0, 1.4f) }, sign }.Sized(0.35f));
        Show(at);
    }

    void Show(int place)
    {
        // Must come first, as Site below already means the new place.
        at = place;
        sign.Picture = Site.Loading.Sign;
        hills.Clear();
        // find counts within Site.Finds, while the place in the rows starts at 0; finds before
        // Treasure are left out.
        for (int find = HillFinds.Treasure; find < Site.Finds.Length; find++) hills.Add(Hill(find, find - HillFinds.Treasure));
    }

    Node Hill(int find, int place)
    {
        var picture = Site.Thing("finds#" + Site.Finds[find]);
        var touch = new UserInput { useClick = true };
        string sound = Site.SoundOf(find);
        // Place 7 is column 2 of row 1: x is -3.8 + 2 * 1.9 = 0, y is 1.2 - 1.45 = -0.25.
        var hill = new Node(Site.Finds[find], first.X + place % InRow * cell.X, first.Y - place / InRow * cell.Y)
        {
            touch, new Circle(0.7f), new Sprite(Site.Art("hill#glow")) { Pivot = new(0.5f), Color = find <= Site.Thrilling ? Color.White : Paint.Steel.Fade(0.5f) },
        };
        // The longer side becomes 1.05, whatever the picture measures: one of 2.1 by 1 is halved.
        hill.Add(new Node("find") { new Sprite(picture) { Order = 1, Pivot = new(0.5f) } }.Sized(Thing / Math.Max(picture.Size.X, picture.Size.Y)));
        touch.onPress += _ =>
        {
            Sounds.Play(sound);
            hill.Squash();
        };
        return hill;
    }

    public override void Try(Play play)
    {
        for (int i = 0; i < 3; i++)
        {
            foreach (var hill in hills.Children.ToArray()) play.Tap(hill.WorldPosition);
            play.Picture("sandbox_finds_" + Site.Name);
            // The sign is sized 0.35, so its circle has its middle 0.49 above the node and a
            // radius of 0.7; 0.4 is well inside.
            play.Tap(sign.Node.WorldPosition + new Vector2(0, 0.4f));
        }
        Check(at == 0, "the sign has led all around");
    }
}
