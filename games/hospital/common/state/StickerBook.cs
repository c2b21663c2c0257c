using Shell;
namespace Lumipa.Hospital;

[Scene(GameData.Id + "StickerMap01"), Scene(GameData.Id + "StickerMap02"), Scene(GameData.Id + "StickerMap03"), Scene(GameData.Id + "StickerMap04")]
public sealed class StickerBook : StickerBookManager;
