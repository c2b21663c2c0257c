namespace Lumipa.Farm;

/// <summary>A line on the floor where hay belongs. It blinks while the fork brings some.</summary>
public sealed class HayLine : Component
{
    const float Eating = 3, Rest = 0.5f;
    readonly Node guide = new Node("guide") { new Sprite(MilkScene.Art + "hay#guide") }.Faded(0), hay = new Node("hay") { new Sprite(MilkScene.Art + "hay#line") { Order = 1 } }.Hidden();
    readonly Node place = new("place") { new Sprite(MilkScene.Art + "hay#place") };

    public bool IsDone { get; private set; }

    protected override void OnCreate()
    {
        Node.Add(place);
        Node.Add(guide);
        Node.Add(hay);
        Node.Add(new Box(5.6f, 0.6f));
        Node.Add(new DropTarget { Wants = tool => tool is MilkFork { IsLoaded: true } && !IsDone });
    }

    public void SetShowLine(bool isShow)
    {
        guide.KillTweens();
        guide.Alpha = 0;
        if (isShow && !IsDone) guide.FadeTo(1, 0.5f).Swings();
    }

    /// <summary>From where it was let go the hay spreads to both ends.</summary>
    public void SetHay()
    {
        IsDone = true;
        Sounds.Play("cow_2_hay_put");
        place.Active = false;
        hay.Active = true;
        hay.Scale = new(0, 1);
        hay.ScaleTo(1, 0.5f).Ease(OutBack);
        Effects.Play(HayAll.Straws(22), Node.WorldPosition);
    }

    /// <summary>Little is left of it.</summary>
    public void BeEaten() => hay.Animate().ScaleTo(new Vector2(0.96f, Rest), Eating).Ease(Linear);
}
