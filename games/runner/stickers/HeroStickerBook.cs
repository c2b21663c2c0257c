/*
 * Binds the six sticker map scenes to one StickerBookManager subclass that adds no members of its
 * own.
 */
using Shell;
namespace Lumipa.Runner;

[Scene(RunnerGame.Key + "StickerMap01"), Scene(RunnerGame.Key + "StickerMap02"), Scene(RunnerGame.Key + "StickerMap03"), Scene(RunnerGame.Key + "StickerMap04"), Scene(RunnerGame.Key + "StickerMap05"), Scene(RunnerGame.Key + "StickerMap06")]
public sealed class HeroStickerBook : StickerBookManager;
