namespace Lumipa.Birthday;

/// <summary>The kitchen's large friend. Poked, it huffs; when it has had enough, it sneezes flour.</summary>
/// <param name="look">A skin of its drawing.</param>
public sealed class Stove(string look, int order) : Component
{
    const int Enough = 3;
    const float Tall = 3.6f, Ducks = 0.6f;
    static readonly Rect body = new(1.15f, 0.2f, 2.5f, 2.5f);
    static readonly Vector2 chimney = new(3.1f, 3.1f), mouth = new(2.4f, 0.7f);
    static readonly Emitter huff = Effects.Steam(size: 1.5f) with { Burst = 5, Rate = 0, Duration = 0.2f };
    int pokes;

    /// <summary>It has sneezed.</summary>
    public event Action? Sneezed;

    protected override void OnCreate()
    {
        Node.Add(new Backdrop("birthday/cooking/stove:" + look) { Order = order });
        InputManager.Instance.OnTouchStartEvent += Poke;
    }

    protected override void OnDestroy() => InputManager.Instance.OnTouchStartEvent -= Poke;

    /// <summary>It hides behind the table, and looks over it again.</summary>
    public void Duck() => Node.MoveY(-Tall, Ducks).Ease(InBack);
    public void Rise() => Node.MoveY(0, Ducks).Ease(OutBack);

    void Poke(ETouchType touched, Vector2 place)
    {
        if (touched != ETouchType.None || !body.Contains(place) || Node.Position.Y != 0) return;
        Effects.Play(huff, chimney, order + 1);
        if (++pokes % Enough > 0) return;
        Effects.Play(Effects.Puff(size: 2), mouth, order + 1);
        Sounds.Voice("hoska_sneeze");
        Sneezed?.Invoke();
    }
}
