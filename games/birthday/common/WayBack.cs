namespace Lumipa.Birthday;

/// <summary>From everything that is made the way leads back to the party room. Meanwhile the birthday child hops on the loading picture.</summary>
static class WayBack
{
    public static void Take(bool hasAdvert = false)
    {
        FirebaseManager.Instance.ContentsPlaytime();
        var hopper = new Picture("birthday/common/hopper").With("who", Friend.NameOf(PartyData.Instance.Host));
        new SceneChange { Scene = "Birthday_ContentsSelect", HasAdvert = hasAdvert, Cover = ScreenEffectType.LoadingAnimation, Look = LoadingLook.Current with { Friend = hopper } }.Start();
    }
}
