namespace Lumipa.Bakery;

/// <summary>The rolling pin makes the dough flat.</summary>
public sealed class CookieKneadPin(CookieDough dough) : KitStep("_dough_rolling")
{
    protected override string Narration => "narr_bakery_71_cookie";
    protected override Step Piece { get; } = new RollingPin { Dough = dough.Rolling, Sound = ToolSounds.Of("cookie_3_pin"), Noise = "cookie_3_pin" };
}
