namespace Lumipa.Farm;

/// <summary>A bird that comes from above, sits down where it likes it, and leaves the same way when it is frightened.</summary>
public sealed class OrchardBird : Component
{
    const float Flight = 1, Aside = 1.1f;
    readonly Puppet puppet = new(PlotScene.Art + "bird") { Height = 0.85f };

    public event Action? Touched;

    /// <summary>Above the view, a little beside its perch.</summary>
    Vector2 Sky(Vector2 perch) => new(perch.X + MathF.CopySign(Aside, perch.X), Node.Parent!.ToLocal(new(0, ResolutionManager.GameRealSize.Y + 1)).Y);

    protected override void OnCreate()
    {
        var touch = new UserInput { useClick = true };
        touch.onPress += _ => Touched?.Invoke();
        Node.Add(puppet, new Circle(0.45f) { Offset = new(0, 0.4f) }, touch);
    }

    /// <param name="isBack">It sat there already when the place was left.</param>
    public async Flow Come(Vector2 perch, string pastime, bool isBack = false)
    {
        Node.Active = true;
        Position = isBack ? perch : Sky(perch);
        if (!isBack)
        {
            Sounds.Play("orchard_bird_appear");
            puppet.Play("fly", loop: true);
            Node.MoveX(perch.X, Flight).Ease(InQuad);
            await Node.MoveY(perch.Y, Flight).Ease(OutQuad);
        }
        puppet.Play(pastime, loop: true);
    }

    /// <summary>Over as soon as it is in the air.</summary>
    public async Flow FlyAway()
    {
        Sounds.Play("orchard_bird_disappear");
        await puppet.Play("surprise");
        puppet.Play("fly", loop: true);
        var sky = Sky(Position);
        Node.MoveX(sky.X, Flight).Ease(OutQuad);
        Node.MoveY(sky.Y, Flight).Ease(InQuad).OnDone(() => Node.Active = false);
    }
}
