namespace Lumipa.Bakery;

/// <summary>A thing to do with items from a bar at the right edge, such as cutters or hats. They cost gold, except the first ones.</summary>
/// <param name="session">What the statistics call it.</param>
/// <param name="click">What they call a choice; nothing if they do not ask.</param>
public abstract class DLoopScrollBarUser(string session, string click = "") : DObjectBase(session)
{
    /// <summary>What there is to choose, and what becomes of it.</summary>
    protected abstract BarStep Bar { get; }

    /// <summary>Spoken when the bar comes.</summary>
    protected virtual string Narration => "";

    protected override void OnCreate()
    {
        Add(Bar);
        Bar.Picked += Note;
        Bar.Chosen += Decide;
    }

    public override async Flow Play()
    {
        Sounds.Play(Narration);
        await Bar.Play();
    }

    void Note(int item)
    {
        if (click == "" || Bar.Goods is not DLoopVerticalScrollBar { Content: var content }) return;
        FirebaseManager.Instance.NoneTimeContentsClick($"{click}_coin{BakeryDataContainer.GetInGameContentData(content, item).cost}");
    }
}
