namespace Lumipa.Farm;

/// <summary>A place on the tray: it shows what a dish needs, and only the blinking outline of what is missing.</summary>
public sealed class TrayIngredient : Component
{
    const float Size = 1.05f, Change = 0.25f, Blink = 0.8f, Hop = 0.5f;
    readonly UserInput input = new() { useClick = true };
    Node? thing;
    Flow? changing;
    bool isThere;

    protected override void OnCreate()
    {
        Node.Add(new Box(1.3f, 1.3f) { Offset = new(0, 0.4f) });
        Node.Add(input);
        input.onPress += _ => Answer();
    }

    public void SetIngredient(int item, bool isThere)
    {
        changing?.Stop();
        this.isThere = isThere;
        changing = Run(Show(FarmItem.All[item]));
    }

    async Flow Show(FarmItem item)
    {
        if (thing is { } old)
        {
            thing = null;
            old.ScaleTo(0, Change).OnDone(old.Destroy);
            await Seconds(Change);
        }
        var look = isThere ? item.Show(Size) : item.ShowMissing(Size);
        Node.Add(thing = new Node("ingredient", 0, Size / 2) { look });
        await thing.PopIn(1, Change);
        if (isThere) return;
        for (int i = 0; i < 2; i++)
        {
            Effects.Play(Effects.Ring(size: 0.9f), Node.WorldPosition);
            await thing.FadeTo(0.35f, Blink);
            Sounds.Play("restaurant_1_ingredients_guide");
            await thing.FadeTo(0.9f, Blink);
        }
    }

    void Answer()
    {
        if (thing is null) return;
        if (!isThere) { thing.Refuse(); return; }
        Sounds.Play("restaurant_1_ingredients_select");
        thing.JumpTo(new(0, Size / 2), Hop, 0.4f);
    }

    /// <summary>Into the pot with it.</summary>
    public async Flow StartCooking(Vector2 pot)
    {
        input.Interactable = false;
        if (thing is null) return;
        thing.TurnBy(-360, 0.7f);
        thing.ScaleTo(0.3f, 0.7f);
        await thing.JumpToWorld(pot, 1, 0.7f);
        thing.Active = false;
    }
}
