namespace Shell;

/// <summary>Contacts, and a touch that is handed over: pressing the box puts a heart into the hand, which catches stars on its way. The box feels it leave and come back.</summary>
public sealed class CatchCorner : Corner
{
    sealed class Star : Component;
    readonly UserInput box = new() { useClick = true };
    int caught;

    public override string Title => "Contacts, ForceTouch";
    public override string Task => "Take a heart out of the gift and catch the stars";

    protected internal override void Build()
    {
        var lid = new Box(1.6f, 1.6f);
        lid.Entered += _ => box.Node.Wobble();
        lid.Left += _ => box.Node.Squash();
        Add(new Node("box", -4, -1) { new Sprite("cast/things/gift"), lid, box });
        for (int i = 0; i < 5; i++) Add(new Node("star", -1.5f + i * 1.4f, MathF.Sin(i * 2) * 1.2f) { new Sprite("cast/ui/star"), new Circle(0.3f), new Star() });
        box.onPress += _ => GiveHeart();
    }

    void GiveHeart()
    {
        var heart = new UserInput { useDrag = true };
        var area = new Circle(0.4f);
        area.On<Star>(Catch);
        var node = new Node("heart") { new Sprite("cast/ui/heart") { Order = 5 }, area, heart };
        Add(node);
        node.WorldPosition = Pointer.Position;
        heart.onRelease += _ => node.PopOut(0.3f).OnDone(node.Destroy);
        InputManager.Instance.ForceTouch(heart);
    }

    void Catch(Star star)
    {
        caught++;
        Effects.Play(Effects.Burst(size: 0.6f), star.Node.WorldPosition);
        star.Node.Destroy();
    }

    public override void Try(Play play)
    {
        var stars = play.Every<Star>().Select(s => s.Node.WorldPosition).ToArray();
        play.Press(box);
        foreach (var star in stars) play.Move(star, 0.1f);
        play.Release();
        Check(caught == stars.Length, "a quick hand catches every star");
    }
}
