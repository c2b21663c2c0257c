namespace Shell;

/// <summary>One sticker of a game.</summary>
public sealed record StickerResourceData(int id, string name)
{
    /// <summary>What it shows on a map; the free stickers have one picture for each map.</summary>
    public required IReadOnlyList<Picture> bigs { get; init; }

    public Picture PictureOn(int map) => bigs[Math.Min(map, bigs.Count - 1)];
}

/// <summary>A sticker that is stuck on a map.</summary>
public readonly record struct MapStickerData(int id, Vector2 position, Vector2 scale, int layerOrder, bool xFlip);

/// <summary>Which stickers a game has won and where each one is stuck; every change is saved at once. The stickers of two games never mix.</summary>
public sealed class StickerDataManager(string game, IReadOnlyList<StickerResourceData> stickers)
{
    static readonly string[] Placement = ["positionX", "positionY", "positionZ", "scaleX", "scaleY", "scaleZ", "layer", "flip"];

    string OwnKey(int sticker) => $"own_sticker_infos_key_{sticker}_{game}";
    string PlaceKey(int map, int sticker, string what) => $"sticker_attach_info_{map}_{sticker}_{what}_{game}";
    string FoodTruckKey => $"sticker_foodtruck_shown_{game}";
    string AllShownKey => $"sticker_all_acq_effect_show_key_{game}";

    public IReadOnlyList<StickerResourceData> stickerResourceData => stickers;

    public bool IsOwn(int stickerId) => Saved.Has(OwnKey(stickerId));
    public IReadOnlyList<int> GetOwnStickerIdList() => stickers.Select(s => s.id).Where(IsOwn).ToList();

    public void Acquire(int stickerId)
    {
        if (stickerId < 0 || stickerId >= stickers.Count) Log.Warn($"존재하지 않는 아이디({stickerId})입니다.");
        else if (!IsOwn(stickerId)) Saved.Set(OwnKey(stickerId), 1);
    }

    public void DeleteOwnItem(int stickerId) => Saved.Delete(OwnKey(stickerId));

    public bool IsAttached(int stickerId, int mapId) => Saved.Has(PlaceKey(mapId, stickerId, "positionX"));

    /// <summary>All stickers stuck on a map, in the order of the game's list.</summary>
    public IReadOnlyList<MapStickerData> GetAttachedStickerByMap(int mapId) => stickers.Where(s => IsAttached(s.id, mapId)).Select(s => new MapStickerData(
        s.id, new(Read(mapId, s.id, "positionX"), Read(mapId, s.id, "positionY")), new(Read(mapId, s.id, "scaleX"), Read(mapId, s.id, "scaleY")),
        Saved.Get(PlaceKey(mapId, s.id, "layer"), 0), Saved.Get(PlaceKey(mapId, s.id, "flip"), 0) == 1)).ToList();

    float Read(int map, int sticker, string what) => Saved.Get(PlaceKey(map, sticker, what), 0f);

    public void Attach(int mapId, int stickerId, Vector2 position, Vector2 scale, int layerOrder, bool xFlip)
    {
        float[] values = [position.X, position.Y, 0, scale.X, scale.Y, 1];
        for (int i = 0; i < values.Length; i++) Saved.Set(PlaceKey(mapId, stickerId, Placement[i]), values[i]);
        Saved.Set(PlaceKey(mapId, stickerId, "layer"), layerOrder);
        Saved.Set(PlaceKey(mapId, stickerId, "flip"), xFlip ? 1 : 0);
    }

    public void Detach(int mapId, int stickerId)
    {
        foreach (var what in Placement) Saved.Delete(PlaceKey(mapId, stickerId, what));
    }

    public void RemoveMapStickerInfo(int mapId)
    {
        foreach (var sticker in stickers) Detach(mapId, sticker.id);
    }

    /// <summary>Whether the celebration of the complete collection has been shown. The sticker book asks the game instead, which keeps a mark of its own.</summary>
    public bool IsShownAllStickerEffect() => Saved.Has(AllShownKey);
    public void SaveIsShownAllStickerEffect() => Saved.Set(AllShownKey, "shown");

    /// <summary>Whether the food truck has shown that all of its stickers have been won.</summary>
    public bool IsShownFoodTruckStickerAll() => Saved.Has(FoodTruckKey);
    public void ShownFoodTruckStickerAll() => Saved.Set(FoodTruckKey, 1);

    /// <summary>Counts how often a game has been finished.</summary>
    public int EndGame(int gameId)
    {
        string key = $"game_clear_count_{gameId}";
        Saved.Set(key, Saved.Get(key, 0) + 1);
        return Saved.Get(key, 0);
    }
}
