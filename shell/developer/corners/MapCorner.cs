namespace Shell;

/// <summary>A meadow larger than the window: the finger drags it, and a tap finds a gift. What is tapped answers when the finger lifts.</summary>
public sealed class MapCorner : Corner
{
    static readonly Vector2 size = new(24, 13);
    static readonly Vector2[] places = [new(3.4f, 0.4f), new(-9, 3.6f), new(9.3f, -4), new(-8.4f, -4.2f), new(8.6f, 4.2f)];
    readonly MapCamera map = new() { Place = Rect.Around(Vector2.Zero, size) };
    readonly List<UserInput> gifts = [];
    int found;

    public override string Title => "MapCamera";
    public override string Task => "Drag the meadow and find five gifts";

    protected internal override void Build()
    {
        Add(new Node("meadow") { map, new Drawing(size.X, size.Y, DrawMeadow) });
        foreach (var place in places)
        {
            var gift = new UserInput { useClick = true };
            gifts.Add(gift);
            gift.onRelease += _ => { if (gift.IsEnter) Run(Open(gift)); };
            Add(new Node("gift", place.X, place.Y) { gift, new Circle(0.9f), new Sprite("cast/things/gift") });
        }
    }

    static void DrawMeadow(Painter p)
    {
        p.Box(Rect.Around(Vector2.Zero, size), Color.FromHex("#A8DB8F"));
        for (float x = -size.X / 2 + 1; x < size.X / 2; x += 2)
            for (float y = -size.Y / 2 + 1; y < size.Y / 2; y += 2)
                p.Circle(new(x + 0.6f * MathF.Sin(y * 3), y + 0.6f * MathF.Cos(x * 5)), 0.12f, (int)(x + y) % 4 == 0 ? Paint.White : Paint.Yellow);
        p.Line([.. places], 0.7f, Paint.Cream);
    }

    async Flow Open(UserInput gift)
    {
        gift.Interactable = false;
        found++;
        Effects.Play(Effects.Sparkle(), gift.Position);
        await gift.Node.Squash();
        await gift.Node.PopOut(0.3f);
        gift.Node.Active = false;
        if (found == places.Length) Effects.Play(Effects.Confetti(), new(Camera.Position.X, Camera.Area.Top));
    }

    protected override void OnDestroy() => Camera.Position = Vector2.Zero;

    public override void Try(Play play)
    {
        foreach (var gift in gifts)
        {
            while (!Camera.Area.Grow(-1.5f).Contains(gift.Position))
            {
                var way = Vector2.Clamp(Camera.Position - gift.Position, new(-3, -1.5f), new(3, 1.5f));
                play.Press(Camera.Position);
                for (int i = 1; i <= 20; i++) { play.Game.Pointer.Move(way * i / 20); play.Wait(0); }
                play.Release();
                play.Wait(0.6f);
            }
            play.Tap(gift);
        }
        play.Picture("sandbox_map");
        Check(found == places.Length, "all gifts are found, none by a drag");
    }
}
