namespace Lumipa.Birthday;

/// <summary>The party hat, its brim's middle on the node. What lies on it is kept in its own units.</summary>
public sealed class HatDone : DoneItem
{
    const int Pompoms = 5;
    static readonly string[] papers = ["white", "purple", "orange", "blue", "yellow", "pink"], tips = ["star", "heart", "flower", "windmill", "bird", "moon"];
    static readonly string[] wools = ["red", "yellow", "green", "blue", "pink", "all"], stickers = ["star", "heart", "flower", "smile", "paw", "rainbow"];

    /// <summary>The paper ends here, and with it every sticker.</summary>
    static readonly Vector2[] cone = [new(0, 2.88f), new(0.12f, 2.78f), new(1.26f, 0.2f), new(1.16f, 0), new(0.6f, -0.14f), new(0, -0.18f), new(-0.6f, -0.14f), new(-1.16f, 0), new(-1.26f, 0.2f), new(-0.12f, 2.78f)];

    public override float TableSize => 0.35f;
    public override Vector2 Heart => new(0, 1.3f);
    public override Picture[] Scraps => [.. wools.Select(w => new Picture("birthday/common/pompom:" + w)), .. stickers.Select(s => new Picture("birthday/common/sticker:" + s))];

    protected override void Build()
    {
        Put("birthday/common/hat:" + Of(papers, Made.hatFabric));
        if (Made.hatStickers.Count > 0) Stick();
        for (int i = 0; i < Math.Min(Pompoms, Made.hatPompoms.Count); i++)
        {
            float x = i / 2f - 1;
            Put("birthday/common/pompom:" + Of(wools, Made.hatPompoms[i]), 1.12f * x, -0.12f + 0.2f * x * x, 0.78f);
        }
        Put("birthday/common/hat_tip:" + Of(tips, Made.hatTopDeco), 0, 2.72f);
    }

    void Stick()
    {
        var inside = Mask.Polygon(cone);
        Node.Add(inside);
        foreach (var sticker in Made.hatStickers)
        {
            Vector2 place = sticker.localPosition;
            Put("birthday/common/sticker:" + Of(stickers, sticker.index), place.X, place.Y, 0.7f).Need<Sprite>().ShowIn(inside);
        }
    }

    public override void Invent()
    {
        (Made.hatFabric, Made.hatTopDeco) = (Dice.Roll(papers.Length), Dice.Roll(tips.Length));
        Made.hatPompoms = Any(Pompoms, wools.Length);
        Made.hatStickers = [];
    }
}
