/*
 * Presents the species in the herd's JustGrown list on large cards, then sends the cards into the
 * book button. Show leads: Lay adds the cards one at a time to a shared node, whose children are
 * the only count of what lies there, and LeapInto takes each away and destroys it. The map awaits
 * Show before its pins can be chosen.
 */
namespace Lumipa.Dinosaur;

/// <summary>Who has grown up for the first time is shown on a large card, which then leaps into the book.</summary>
public sealed class GrownCards : Component
{
    const float Tall = 2.3f, Size = 1.1f, Apart = 3.1f, Widest = 8.5f, Shown = 2.2f, Darkness = 0.6f;
    readonly Dusk dusk = new() { Depth = Darkness, Shields = true };
    readonly Node cards = new("cards");

    protected override void OnCreate()
    {
        Node.Add(new SortGroup { Order = Shelf.Menu + 5 });
        Node.Add(new Node("dusk") { dusk });
        Node.Add(cards);
    }

    public async Flow Show(Node book)
    {
        var grown = Herd.Instance.JustGrown;
        if (grown.Count == 0) return;
        await dusk.Fall();
        Sounds.Play("narr_dino_33");
        foreach (var kind in grown) await Lay(kind);
        // A copy, since each leap destroys a child; reversed, so the card laid last leaps first.
        var all = cards.Children.Reverse().ToArray();
        grown.Clear();
        foreach (var card in all) await LeapInto(card, book);
        await dusk.Lift();
    }

    /// <summary>Those that are there already make room.</summary>
    async Flow Lay(Species kind)
    {
        Sounds.Play("contents_dino_appear");
        // The new card counts in the centring: with two there, the gap is 3.1 and the places are
        // -3.1, 0 and 3.1; with three, the gap shrinks to 8.5 / 3 = 2.83 and the row reaches from
        // -4.25 to 4.25. Max keeps the first card from dividing by zero.
        float apart = Math.Min(Apart, Widest / Math.Max(1, cards.Children.Count)), x = apart * cards.Children.Count / 2;
        foreach (var (i, before) in cards.Children.Index()) before.MoveX(i * apart - x, 0.5f).Ease(OutBack);
        var puppet = new Puppet($"cast/dinosaurs/{kind}") { Skin = "basic", Height = kind == Species.brachio ? 2.7f : Tall };
        var card = new Node("card", x, 0.1f) { new Sprite($"dinosaur/map/card:{Site.Of(kind).Name}"), new Node("who", 0, -1.15f) { puppet } };
        cards.Add(card);
        await card.PopIn(Size, 0.7f);
        Sounds.Play("contents_dino_get_particle");
        Effects.Play(Effects.Sparkle(size: 3), card.WorldPosition);
        card.Bob(0.25f, 1.6f);
        puppet.Play("roar");
        await Seconds(Shown);
    }

    static async Flow LeapInto(Node card, Node book)
    {
        Sounds.Play("contents_dino_get_02");
        // Ends the bobbing begun in Lay, which would pull against the jump.
        card.KillTweens();
        card.ScaleTo(0.1f, 0.6f).Ease(InQuad);
        await card.JumpToWorld(book.WorldPosition, 1.2f, 0.6f);
        card.Destroy();
        book.PunchScale(0.2f, 0.4f);
        Effects.Play(Effects.Burst(Paint.Yellow, 0.8f), book.WorldPosition);
    }
}
