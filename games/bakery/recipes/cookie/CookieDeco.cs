namespace Lumipa.Bakery;

/// <summary>The baked cookies get faces, something to hug, and hats.</summary>
public sealed class CookieDeco : DContentStepBase
{
    readonly CookieCake tray;

    public CookieDeco(CookieCake tray) : base(
        new CookieDecoBar(tray, BAKERY_CONTENT.COOKIE_DECO_FACE, "face", "_deco_expression", 6, "face_stick")
        {
            Narration = "narr_bakery_52_cookie", Put = (cookie, item) => cookie.faceIndex = item, IsEnough = cookies => cookies.All(c => c.faceIndex >= 0),
        },
        new CookieDecoBar(tray, BAKERY_CONTENT.COOKIE_DECO_HAND, "hand", "_deco_nuts", 7, "center_stick")
        {
            Put = (cookie, item) => cookie.handIndex = item, IsEnough = cookies => cookies.All(c => c.handIndex >= 0),
        },
        new CookieDecoBar(tray, BAKERY_CONTENT.COOKIE_DECO_HAT, "hat", "_deco_hat", 8, "head_stick")
        {
            Put = (cookie, item) => cookie.hatIndex = item, IsEnough = cookies => cookies.Any(c => c.hatIndex >= 0),
        })
        => this.tray = tray;

    public override async Flow Play()
    {
        tray.Node.MoveInto(Node, keepPlace: false);
        tray.Node.Position = new(-0.95f, -0.75f);
        tray.Node.Scale = new(1.32f);
        await base.Play();
    }
}
