/*
 * Widens a column of light from nothing and narrows it back to that state, so Open and Close can
 * alternate. Lift and Drop are static and use none of the beam's state: the caller times them
 * against it.
 */
namespace Lumipa.Dinosaur;

/// <summary>A beam of light that falls on its node. Whoever stands in it floats up and away, or comes down.</summary>
public sealed class Beam : Component
{
    const float High = 8, Rises = 0.9f, Sinks = 0.8f;
    readonly Node light = new("light") { Alpha = 0 };
    readonly Particles sparks = new(Effects.FlyUp(Paint.Cream, 0.9f) with { Burst = 0, Duration = float.PositiveInfinity, Rate = 12 }) { IsOpen = false };

    protected override void OnCreate()
    {
        light.Add(new Sprite("dinosaur/common/beam") { Order = Shelf.Held });
        light.Scale.X = 0;
        Node.Add(light, new Node("sparks") { sparks });
    }

    public async Flow Open()
    {
        light.Active = sparks.IsOpen = true;
        light.FadeTo(0.85f, 0.2f);
        await light.ScaleTo(new Vector2(1, 1), 0.4f).Ease(OutBack);
    }

    /// <summary>They float away, turning.</summary>
    public static async Flow Lift(Node friend)
    {
        friend.TurnTo(14, Rises).Ease(InQuad);
        friend.ScaleTo(friend.Scale * new Vector2(0.6f, 1.1f), Rises).Ease(InQuad);
        // Only this move is awaited; turn and stretch run beside it for the same 0.9 seconds, so
        // the friend is hidden once all are due to end.
        await friend.MoveBy(new Vector2(0, High), Rises).Ease(InBack);
        friend.Active = false;
    }

    /// <summary>Comes down to where it is laid out.</summary>
    public static async Flow Drop(Node friend)
    {
        // The pose at the call is the landing pose. After a Lift that is 8 units up and 0.6 as
        // wide, so lay the friend out anew first.
        var (place, size) = (friend.Position, friend.Scale);
        (friend.Active, friend.Position, friend.Turn) = (true, place + new Vector2(0, High), -12);
        friend.TurnTo(0, Sinks);
        await friend.MoveTo(place, Sinks).Ease(InQuad);
        friend.Scale = size;
        friend.Squash(0.16f);
        Effects.Play(Effects.Dust(), friend.WorldPosition);
    }

    public async Flow Close()
    {
        sparks.IsOpen = false;
        light.FadeTo(0, 0.35f);
        // Fade and narrowing both last 0.35 seconds, so waiting for one covers both before the
        // light is switched off.
        await light.ScaleTo(new Vector2(0, 1), 0.35f).Ease(InBack);
        light.Active = false;
    }
}
