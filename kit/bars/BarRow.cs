namespace PlayKit;

/// <summary>The items of a bar side by side: many drift past without an end, few stand in its middle. Where one was used up, the others close up.</summary>
sealed class BarRow(float step, float length, Vector2 along)
{
    float scroll, favourite, closing;
    int hinted;

    public List<BarSlot> Slots { get; } = [];

    float Round => Slots.Count * step;
    bool IsEndless => Round >= length + step;

    /// <summary>With another item each time: whoever copies the hand does not always choose the same.</summary>
    public void Begin()
    {
        if (IsEndless) scroll = Dice.Roll(Slots.Count) * step;
        else favourite = Dice.Between(-1f, 1) * (Round - step) / 2;
        Place();
    }

    public void Scroll(float by)
    {
        scroll += by;
        Place();
    }

    /// <summary>Brings an item to the middle.</summary>
    public void Center(int item)
    {
        if (IsEndless) scroll = item * step - (length - step) / 2;
        Place();
    }

    public void Place()
    {
        for (int i = 0; i < Slots.Count; i++)
        {
            float way = i * step;
            if (IsEndless) way = ((way - scroll + step) % Round + Round) % Round - step;
            else way += (length - Round) / 2;
            Slots[i].Node.Position = along * (way - (length - step) / 2 + Slots[i].Gap * closing);
        }
    }

    /// <summary>The next item that is fully in sight.</summary>
    public BarSlot? NextInSight()
    {
        for (int i = 0; i < Slots.Count; i++)
        {
            var slot = Slots[hinted = (hinted + 1) % Slots.Count];
            if (Math.Abs(Vector2.Dot(slot.Node.Position, along)) < (length - step) / 2) return slot;
        }
        return null;
    }

    /// <summary>One near the middle, or in a row that stands still any; the last one only if there is no other.</summary>
    public BarSlot? Suggest(Func<BarSlot, bool> among, int last) => Slots.Where(among).MinBy(s => (s.Item == last, Vector2.Distance(s.Position, along * favourite)));

    /// <summary>The others close up, each from where it stands.</summary>
    public void Remove(BarSlot used)
    {
        const float Seconds = 0.4f;
        var before = Slots.ToDictionary(s => s, s => Vector2.Dot(s.Node.Position, along));
        Slots.Remove(used);
        used.Node.PopOut(0.2f).OnDone(used.Node.Destroy);
        if (Slots.Count == 0) return;
        float start = (length - step) / 2;
        var (first, stays) = Slots.Index().MinBy(s => Math.Abs(before[s.Item] + start));       // at the upper end
        (scroll, closing) = (first * step - before[stays] - start, 0);
        Place();
        foreach (var one in Slots) one.Gap = before[one] - Vector2.Dot(one.Node.Position, along) is var gap && Math.Abs(gap) < 2 * step ? gap : 0;
        stays.Bar.Node.Value(1, 0, Seconds, share => closing = share);
        closing = 1;
        Place();
    }
}
