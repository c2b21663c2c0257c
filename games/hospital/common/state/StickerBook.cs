/*
 * Puts one class, its behaviour all inherited from StickerBookManager, under four scene names.
 */
using Shell;
namespace Lumipa.Hospital;

[Scene(HospitalData.Id + "StickerMap01"), Scene(HospitalData.Id + "StickerMap02"), Scene(HospitalData.Id + "StickerMap03"), Scene(HospitalData.Id + "StickerMap04")]
public sealed class StickerBook : StickerBookManager;
