namespace Shell;

/// <summary>How a sticker looks in the row.</summary>
public enum StickerState { None = -1, Basic = 0, Used = 1, Empty = 2, End = 3 }

/// <summary>One place of the row.</summary>
public sealed class StickerSlot : Component
{
    static readonly Vector2 room = new(1.22f, 1.46f);
    static readonly Color Shade = Color.FromHex("#9B7BE0").Fade(0.35f);
    readonly Sprite sprite = new("cast/ui/star:empty") { Order = 2, Group = Layers.Interface, Pivot = new(0.5f) };

    public int Id { get; private set; } = -1;
    public StickerState state { get; private set; } = StickerState.None;

    protected override void OnCreate() => Node.Add(new Node("picture") { sprite });

    public void SetState(StickerResourceData info, int map, StickerState state)
    {
        if (Id == info.id && this.state == state) return;
        (Id, this.state) = (info.id, state);
        Picture picture = info.PictureOn(map);
        sprite.Picture = state == StickerState.Empty ? picture.Silhouette(Shade) : picture;
        sprite.Color = state == StickerState.Used ? Color.White.Fade(0.3f) : Color.White;
        sprite.Node.Scale = new(Math.Min(room.X / picture.Size.X, room.Y / picture.Size.Y));
    }
}

/// <summary>The endless row of all stickers. A few places show whatever part of it is in view.</summary>
public sealed class StickerContents(StickerDataManager data, int map) : Component
{
    public const float Step = 1.45f;
    const int Count = 13;
    readonly StickerSlot[] slots = Enumerable.Range(0, Count).Select(_ => new StickerSlot()).ToArray();

    /// <summary>How far the row has been pushed to the right; at 0 the first sticker lies in the middle.</summary>
    public float Scroll { get; set { field = value; RefreshSticker(); } }

    public IReadOnlyList<StickerSlot> GetSlotList() => slots;

    protected override void OnStart()
    {
        foreach (var slot in slots) Node.Add(new Node("slot") { slot });
        RefreshSticker();
    }

    /// <summary>Puts every place where the scroll says and shows the sticker that belongs there.</summary>
    public void RefreshSticker()
    {
        int middle = (int)MathF.Round(-Scroll / Step);
        for (int i = 0; i < Count; i++)
        {
            int place = middle + i - Count / 2;
            // A place keeps its slot while the row moves, so that its pulse and its picture stay with it.
            var slot = slots[Mod(place, Count)];
            slot.Node.Position.X = place * Step + Scroll;
            SetStateByData(Mod(place, data.stickerResourceData.Count), slot);
        }
    }

    void SetStateByData(int stickerId, StickerSlot slot) => slot.SetState(data.stickerResourceData[stickerId], map,
        !data.IsOwn(stickerId) ? StickerState.Empty : data.IsAttached(stickerId, map) ? StickerState.Used : StickerState.Basic);

    /// <summary>Brings a sticker's place into the middle and returns it.</summary>
    public StickerSlot SetCenterSticker(int id)
    {
        Scroll = -id * Step;
        return slots.MinBy(s => MathF.Abs(s.Node.Position.X))!;
    }

    /// <summary>The place under a point of the scene.</summary>
    public StickerSlot? At(Vector2 point) => slots.FirstOrDefault(s => MathF.Abs(s.Node.WorldPosition.X - point.X) <= Step / 2);

    static int Mod(int a, int n) => (a % n + n) % n;
}
