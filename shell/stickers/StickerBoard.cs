namespace Shell;

/// <summary>The map: the stickers that are stuck on it, in the order they lie over each other. What a window of another shape would hide comes in at its edge, and its own place is kept.</summary>
public sealed class StickerBoard(StickerDataManager data, int map) : Component
{
    const int LowestOrder = 10;
    const float Half = 0.95f;
    readonly List<Sticker> stuck = [];

    public required StickerPanel Panel { get; init; }
    public IReadOnlyList<Sticker> Stuck => stuck;

    protected override void OnStart()
    {
        foreach (var saved in data.GetAttachedStickerByMap(map))
        {
            var sticker = new Sticker(data.stickerResourceData[saved.id], map) { Panel = Panel };
            var node = new Node(sticker.Info.name) { sticker };
            sticker.Place = saved.position;
            node.Scale.X = saved.scale.X < 0 ? -1 : 1;
            sticker.Layer = saved.layerOrder;
            Node.Add(node);
            stuck.Add(sticker);
        }
    }

    /// <summary>Where there is most room, but under no button, and rather in the middle: for a sticker that comes by itself.</summary>
    public Vector2 FreePlace => places.Where(p => !Panel.KeepFree.Any(b => b.Distance(p) < Half)).MaxBy(p => stuck.Select(s => Vector2.Distance(s.Node.Position, p)).DefaultIfEmpty(0).Min());
    static readonly Vector2[] places = [.. from x in new[] { 0, -2, 2, -4, 4 } from y in new[] { 0.8f, -0.8f, 2.2f } select new Vector2(x, y)];

    /// <summary>Sticks a sticker on top of the others and saves where it is.</summary>
    public void Attach(Sticker sticker)
    {
        stuck.Remove(sticker);
        sticker.Place = sticker.Node.Position;
        sticker.Layer = GeneratelayerOrder();
        stuck.Add(sticker);
        Save(sticker);
    }

    /// <summary>Numbers the stickers of the map anew, from the lowest up, and says which number comes next.</summary>
    int GeneratelayerOrder()
    {
        int order = LowestOrder;
        foreach (var sticker in stuck.OrderBy(s => s.Layer))
        {
            sticker.Layer = order++;
            Save(sticker);
        }
        return order;
    }

    void Save(Sticker s) => data.Attach(map, s.Info.id, s.Place ?? s.Node.Position, s.AtRest, s.Layer, xFlip: false);

    protected override void OnUpdate()
    {
        var view = Game.Current.View.Area;
        float tray = Panel.Node.Need<Shape>().Bounds.Top;
        foreach (var sticker in stuck)
            if (sticker.Place is { } place) sticker.Node.Position = new(Inside(place.X, view.X, view.Right), Inside(place.Y, tray, view.Top));
    }

    /// <summary>Only what lies outside is moved.</summary>
    static float Inside(float at, float from, float to) => at < from ? from + Half : at > to ? to - Half : at;

    /// <summary>Takes a sticker off the map.</summary>
    public void Detach(Sticker sticker)
    {
        data.Detach(map, sticker.Info.id);
        stuck.Remove(sticker);
    }

    /// <summary>Takes all stickers off this map; the child keeps them.</summary>
    public void ResetSticker()
    {
        foreach (var sticker in stuck)
        {
            Effects.Play(Effects.Puff(), sticker.Node.WorldPosition);
            sticker.Node.Destroy();
        }
        stuck.Clear();
        data.RemoveMapStickerInfo(map);
    }
}
