namespace Purlo.Module;

/// <summary>Something that can hide the whole screen. Its node is shown only while it does.</summary>
public abstract class Cover : Component
{
    /// <summary>Hides the screen.</summary>
    public abstract Flow Close(SceneChange change);

    /// <summary>Shows the screen again.</summary>
    public abstract Flow Open();
}

/// <summary>The screen turns into one colour.</summary>
public sealed class Fade : Cover
{
    const float Seconds = 1;
    readonly Veil veil = new() { Group = Layers.Cover };

    protected override void OnCreate() => Node.Add(veil);

    public override async Flow Close(SceneChange change)
    {
        veil.Color = change.Color;
        Node.Alpha = 0;
        await Node.FadeTo(1, Seconds).Ease(Linear);
    }

    public override async Flow Open() => await Node.FadeTo(0, Seconds).Ease(Linear);
}
