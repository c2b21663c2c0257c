namespace Lumipa.Birthday;

/// <summary>The letter stands open on the table: on its paper the birthday child, cut out with a white rim, and what was stuck around it.</summary>
public sealed class LetterDone : DoneItem
{
    static readonly string[] papers = ["sky", "meadow", "sea", "night", "stripes", "cake"], decos = ["bow", "balloons", "cake", "gift", "sun", "garland"];
    static readonly string[] stickers = ["star", "heart", "flower", "smile", "paw", "rainbow"];
    static readonly Vector2[] corners = [new(-1.56f, 0.98f), new(1.34f, 2.6f)];

    public override float TableSize => 0.27f;
    public override Vector2 Heart => new(0, 1.8f);
    public override Picture[] Scraps => [.. stickers.Select(s => new Picture("birthday/common/sticker:" + s)), "birthday/common/letter_deco:bow", "birthday/common/letter_deco:balloons"];

    protected override void Build()
    {
        Put("birthday/common/letter:" + Of(papers, Made.letterBase));
        string child = "cast/people/" + Friend.NameOf(Made.characterBirthday % Friend.Hosts);
        bool isHead = Made.characterBirthday / Friend.Hosts % 2 == 0;              // every second time the whole figure
        Put(new Picture(isHead ? child + "#head" : child).Trimmed().Outline(0.14f, Paint.White), 0, 1.8f, isHead ? 0.58f : 0.34f).Need<Sprite>().Pivot = new(0.5f);
        for (int i = 0; i < corners.Length; i++)
            if (At(Made.letterDecos, i) is >= 0 and var deco) Put("birthday/common/letter_deco:" + Of(decos, deco), corners[i].X, corners[i].Y, 0.86f, i == 0 ? 8 : -8);
        foreach (var sticker in Made.letterLastDecoStickers) Put("birthday/common/sticker:" + Of(stickers, sticker.index), sticker.localPosition.x, sticker.localPosition.y, 0.7f);
    }

    public override void Invent()
    {
        Made.letterBase = Dice.Roll(papers.Length);
        Made.letterDecos = Any(corners.Length, decos.Length);
        Made.letterLastDecoStickers = [];
    }
}
