/*
 * Runs the intro: Build lays down the photo and perhaps a skip button, then Play shows the story
 * pictures in order, uncovers the photo and wakes it. The end of Play and the button both leave
 * through GoOn.
 */
namespace Lumipa.Runner;

/// <summary>How it all began: four pictures, an old photo that wakes, and the heroes say hello.</summary>
[Scene(HeroScenes.Intro)]
public sealed class HeroIntroScene : PlayScene
{
    const string SkipKey = "skipBtnOn";
    const float Fades = 0.5f;

    readonly Photo photo = new();
    bool isLeaving;

    protected override string Music => "bgm_intro";
    protected override string BackSign => "home";
    protected override void Leave() => SceneChange.Home();

    protected override void Build()
    {
        Add(new Node("photo") { photo });
        if (Saved.Once(SkipKey)) return;
        var skip = Buttons.Round("next", Edge.TopRight, -0.75f, -0.75f, GoOn);
        Add(skip);
    }

    protected override async Flow Play()
    {
        Node? before = null;
        foreach (var (i, picture) in StoryPicture.All.Index())
        {
            var node = new Node("picture") { picture() };
            Add(node);
            node.Alpha = 0;
            node.FadeTo(1, Fades);
            Sounds.Play("intro_cut");
            await node.Need<StoryPicture>().Tell($"narr_brisko_0{i + 1}");
            // The old picture goes only after the new one has told its line, so the new one fades
            // in over it and not over the photo.
            before?.Destroy();
            before = node;
        }
        var last = before!;
        last.FadeTo(0, Fades).OnDone(last.Destroy);
        await photo.Wake();
        await Seconds(0.6f);
        GoOn();
    }

    void GoOn()
    {
        // The button may be pressed while Play is still running towards its own GoOn; the flag
        // lets just the first call change the scene.
        if (isLeaving) return;
        isLeaving = true;
        GameManager.Instance.Comes = Coming.FromHome;
        SceneChange.To(HeroScenes.Room, ScreenEffectType.LoadingSpine);
    }
}
