namespace Purlo.Module;

/// <summary>Shows a picture that is another one in each language.</summary>
public sealed class LocalizeSetupSprite(string imgName) : Sprite(LocalizeResourceManager.GetSpriteByName(imgName));
