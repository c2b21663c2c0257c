using Shell;
namespace Lumipa.Runner;

[Scene(RunnerGame.Key + "StickerMap01")]
public sealed class HeroStickerBook : StickerBookManager;
