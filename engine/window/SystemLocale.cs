using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;
namespace Toybox;

/// <summary>The language chosen in the system's settings.</summary>
public static unsafe class SystemLocale
{
    /// <summary>The first choice, such as "de" or "zh_TW"; null if the system does not say.</summary>
    public static string? Preferred
    {
        get
        {
            int count;
            var all = SDL_GetPreferredLocales(&count);
            if (all is null) return null;
            string? name = count == 0 ? null : string.Join('_', new[] { Text(all[0]->language), Text(all[0]->country) }.OfType<string>());
            SDL_free(all);
            return name;
        }
    }

    static string? Text(byte* text) => Marshal.PtrToStringUTF8((nint)text);
}
