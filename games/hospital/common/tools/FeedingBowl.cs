namespace Lumipa.Hospital;

/// <summary>Something is poured into it; it rises to a patient's mouth, comes down empty and is gone.</summary>
/// <param name="meal">What is seen in it.</param>
public sealed class FeedingBowl(Picture meal) : Component
{
    public const string Empty = "hospital/common/tools/feeding_bowl#bowl";
    static readonly Vector2 underMouth = new(0, -0.55f);
    readonly Node food = new Node("food") { new Sprite(meal) }.Faded(0);

    protected override void OnCreate()
    {
        Node.Add(new Box(2, 1.2f));
        Node.Add(new Sprite(Empty));
        Node.Add(food);
    }

    public async Flow Fill(float seconds) => await food.FadeTo(1, seconds);

    public async Flow RiseTo(Puppet patient) => await Node.MoveToWorld(patient.Bone("mouth").WorldPosition + underMouth, 0.5f);

    /// <summary>It is lifted with both hands, and nothing is left.</summary>
    public async Flow BeEmptied(Puppet patient, string clip)
    {
        patient.Play(clip, loop: true);
        await All(food.FadeTo(0, 2), Node.Animate().TurnTo(-6, 0.5f).TurnTo(6, 0.5f).Loop(2));
    }

    public async Flow Leave()
    {
        await Node.MoveBy(0, -6, 0.5f).Ease(InBack);
        Node.Active = false;
    }
}
