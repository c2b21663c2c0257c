using Purlo.Module;
namespace Lumipa.Dinosaur.Tests;

public class BannerTests
{
    sealed class Phone : DummyNativeManager, INativeMessageBridge
    {
        public string Banner = "";
        /// <summary>
        /// Hides the inherited method. Naming the interface again on the class is what makes calls
        /// through INativeMessageBridge arrive here and not in the base class.
        /// </summary>
        public new void BannerAd(string action) => Banner = action;
    }

    [Fact]
    public void A_banner_lies_below_what_is_played_but_not_on_the_map()
    {
        using var play = Play.Open("3.Home");
        play.Until(() => ServerManager.Instance.initResponse is not null);
        // The response exists only after the wait above, and the banner has to be allowed in it
        // before the first scene change.
        ServerManager.Instance.initResponse!.data!.init!.use_admob!.banner = 1;
        var phone = new Phone();
        NativeManager.NativeBridge = phone;
        foreach (string scene in new[] { Road.Park, Road.Feeding, Road.Map, Road.Dig, Road.Map, Road.Book })
        {
            SceneChange.To(scene);
            play.UntilOpen(scene);
            play.Wait(1);
            Assert.Equal((scene, scene == Road.Map ? "off" : "on"), (scene, phone.Banner));
        }
    }
}
