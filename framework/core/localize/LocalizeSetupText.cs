namespace Purlo.Module;

/// <summary>Shows the text of a key in the system's language.</summary>
public sealed class LocalizeSetupText(string key, float size = 0.4f) : Label(LocalizeResourceManager.GetStringByKey(key), size);
