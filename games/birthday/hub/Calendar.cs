namespace Lumipa.Birthday;

/// <summary>Who has a birthday today? The pages flutter past all the others, grow slow, hesitate, and stop at the birthday child.</summary>
public sealed class Calendar : Component
{
    const string Art = "birthday/hub/";
    const int Pages = 12;
    const float Quick = 0.075f, Slow = 0.42f;

    readonly Sprite page = new(Art + "page:nuva"), next = new(Art + "page:nuva");
    readonly Node leaf = new("leaf", 0, -0.05f), back = new("back", 0, -0.05f) { new Sprite(Art + "page_back") };

    protected override void OnCreate()
    {
        Node.Add(new SortGroup { Order = Shelf.Guide });
        Node.Add(new Node("board") { new Sprite(Art + "calendar#back") }, new Node("next", 0, -0.05f) { next });
        leaf.Add(page);
        Node.Add(leaf, back.Hidden(), new Node("rings") { new Sprite(Art + "calendar#front") });
        Node.Scale = Vector2.Zero;
    }

    /// <summary>Comes, leafs through, and ends as soon as the birthday child is seen.</summary>
    public async Flow Find(int host)
    {
        var others = Enumerable.Range(0, Friend.Count).Where(f => f != host).ToList();
        Dice.Shuffle(others);
        page.Picture = PageOf(others[^1]);
        Sounds.Play("contents_1_calendar_appear");
        await Node.PopIn(1, 0.5f);
        Sounds.Play("contents_1_calendar_roll");
        for (int i = 0; i < Pages; i++)
        {
            float t = i / (Pages - 1f);
            await Leaf(others[i % others.Count], Quick + (Slow - Quick) * t * t * t);
        }
        // Is it this one? It lifts its corner, and falls back.
        next.Picture = PageOf(host);
        await leaf.ScaleTo(new Vector2(1, 0.72f), 0.35f).Ease(OutQuad);
        await leaf.ScaleTo(new Vector2(1, 1), 0.2f).Ease(InQuad);
        await Seconds(0.25f);
        await Leaf(host, 0.3f);
        Node.Squash(0.08f);
    }

    static Picture PageOf(int friend) => Art + "page:" + Friend.NameOf(friend);

    /// <summary>A leaf comes up towards us and falls behind the board.</summary>
    async Flow Leaf(int friend, float seconds)
    {
        next.Picture = PageOf(friend);
        Sounds.Play("contents_1_calendar_birth");
        await leaf.ScaleTo(new Vector2(1, 0.04f), seconds * 0.55f).Ease(InQuad);
        (back.Active, back.Scale, back.Alpha) = (true, new(1, -0.04f), 1);
        back.ScaleTo(new Vector2(1, -0.5f), seconds * 0.45f).Ease(OutQuad);
        back.FadeTo(0, seconds * 0.45f).Ease(InQuad);
        page.Picture = next.Picture;
        leaf.Scale.Y = 1;
        await Seconds(seconds * 0.45f);
    }

    public async Flow Leave()
    {
        Sounds.Play("contents_1_calendar_disappear");
        await Node.PopOut(0.4f);
    }
}
