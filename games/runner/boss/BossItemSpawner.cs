namespace Lumipa.Runner;

/// <summary>Lets hearts and powers drift by, from right to left through the middle of the sky.</summary>
public sealed class BossItemSpawner : Component
{
    const float Height = 0, Speed = 3.4f, Outside = 1, Caught = 1.2f;
    static readonly Rect Near = new(-3, -1, 4, 2);

    /// <summary>Whether the hero could do with a heart.</summary>
    public bool IsNeeded { get; set; }

    public void SpawnItem(EItemType kind) => Node.Add(new Node("item", Camera.Area.Right + Outside, Height) { new Pickup { myItemType = kind }, new Drift() });

    /// <summary>Where a hand that sets out now can catch something.</summary>
    public Vector2? Next => Node.Children.Select(item => item.Position - new Vector2(Speed * Caught, 0)).Where(place => Near.Contains(place)).Select(place => (Vector2?)place).FirstOrDefault();

    /// <summary>Some of them, one after the other: hearts come before dangers.</summary>
    public async Flow SendHearts(int count, float apart)
    {
        for (int i = 0; i < count; i++)
        {
            SpawnItem(EItemType.Hearts);
            await Seconds(apart);
        }
    }

    /// <summary>The fight is over: nobody needs them any more.</summary>
    public void Clear()
    {
        foreach (var item in Node.Children) item.PopOut(0.3f).OnDone(item.Destroy);
    }

    sealed class Drift : Component
    {
        protected override void OnUpdate()
        {
            Node.Position.X -= Speed * Clock.Step;
            if (Node.Position.X < Camera.Area.X - Outside) Node.Destroy();
        }
    }
}
