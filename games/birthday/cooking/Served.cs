namespace Lumipa.Birthday;

/// <summary>Food drops onto its dish and steams.</summary>
static class Served
{
    const float High = 6, Fall = 0.6f;

    /// <param name="food">Lies where it belongs; until now it was hidden.</param>
    /// <param name="dish">Gives way below it.</param>
    public static async Flow Drop(Node food, Node dish, string lands, string steams = "")
    {
        var place = food.Position;
        food.Active = true;
        food.Position = place + new Vector2(0, High);
        await food.MoveTo(place, Fall).Ease(InQuad);
        Sounds.Play(lands);
        dish.Squash(0.05f);
        await food.Squash(0.12f);
        if (steams == "") return;
        Sounds.Play(steams);
        food.Add(new Node("steam", 0, 0.4f) { new Particles(Effects.Steam(size: 1.5f) with { Duration = 5, Spread = new(2.6f, 0.3f) }) });
    }
}
