namespace Lumipa.Farm;

/// <summary>The hay fork. As soon as its tines touch the pile it picks up a portion, and lays it into mangers that are still empty; let go elsewhere it waits there.</summary>
public sealed class MilkFork : Tool
{
    Node? portion;

    public MilkFork()
    {
        (StaysWhereDropped, isFloating) = (true, true);
        Sound = new() { Appear = "chicken_2_nest_appear", Select = "chicken_2_nest_select", Guide = "cow_2_tongs_guide", Disappear = "cow_2_tongs_disappear" };
    }

    public required HayPile Hay { get; init; }
    public bool IsLoaded => portion is not null;

    protected override void OnCreate()
    {
        base.OnCreate();
        Moved += Touch;
        Taken += () => ShowLines(IsLoaded);
        Dropped += () => ShowLines(false);
        Landed += target => Run(target.Node.Get<HayLine>() is { } line ? PutDown(line) : PickUp());
    }

    void ShowLines(bool isShow)
    {
        foreach (var line in Scenes.Current!.Node.All<HayLine>()) line.Blinks = isShow;
    }

    void Touch()
    {
        if (!IsLoaded && Hay.IsAt(Node.WorldPosition)) InputManager.Instance.InputRelease();
    }

    /// <summary>Digs into the top of the pile and lifts it.</summary>
    async Flow PickUp()
    {
        portion = Hay.Pop();
        await Node.MoveToWorld(portion.WorldPosition + new Vector2(0.15f, -0.1f), 0.25f);
        Sounds.Play("cow_2_tongs_hay");
        Effects.Play(Cow.Straws(12), Node.WorldPosition);
        portion.MoveInto(Node);
        portion.Index = 0;
        await Node.TurnTo(-14, 0.12f);
        Node.TurnTo(0, 0.3f).Ease(OutBack);
        await Node.MoveBy(new(0.35f, 0.55f), 0.3f).Ease(OutBack);
        IsReady = true;
        // The finger that is still down goes on with it.
        if (Pointer.IsDown) TakeHere(Node.WorldPosition - Pointer.Position);
    }

    async Flow PutDown(HayLine line)
    {
        line.SetHay();
        portion!.Destroy();
        portion = null;
        await Node.JumpTo(Position + new Vector2(0.2f, 0.3f), 0.2f, 0.3f);
        IsReady = !Hay.IsEmpty;
    }
}
