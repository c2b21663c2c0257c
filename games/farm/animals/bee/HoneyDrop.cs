namespace Lumipa.Farm;

/// <summary>Honey as a bee carries it: each kind as many drops as it gives jars.</summary>
public static class HoneyDrop
{
    const float Size = 0.45f, Apart = 0.36f;

    /// <summary>Hangs them between her feet.</summary>
    public static Node[] Load(Node body, int slot, float height)
    {
        int count = HoneyScene.Pulls[slot].Length;
        var drops = new Node[count];
        for (int i = 0; i < count; i++)
        {
            body.Add(drops[i] = new Node("honey", (i - (count - 1) / 2f) * Apart, height) { new Sprite(BeeScene.Art + "drop") });
            drops[i].PopIn(Size, 0.5f);
        }
        return drops;
    }
}
