using Shell;
namespace Lumipa.Runner;

[Scene(RunnerGame.Key + "StickerMap01"), Scene(RunnerGame.Key + "StickerMap02")]
public sealed class HeroStickerBook : StickerBookManager;
