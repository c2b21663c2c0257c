/*
 * Shows four heroes first as brown prints on an old photo, then as living puppets on a new one.
 * OnCreate makes a print and a puppet for each at the same spot, both hidden, and keeps them in
 * one list. Wake goes through that list to pop in the prints, swap them for the puppets and let
 * them speak.
 */
namespace Lumipa.Runner;

/// <summary>An old photo of the heroes. One after the other is seen on it; then it has all its colours, and they speak.</summary>
public sealed class Photo : Component
{
    const float Tall = 2.9f, Floor = -2.1f, Apart = 2.15f, Each = 0.25f;
    static readonly Color sepia = Color.FromHex("#E8C9A0");
    static readonly EHeroKind[] order = [EHeroKind.Bimo, EHeroKind.Nuva, EHeroKind.Diro, EHeroKind.Wumwum];

    readonly Node old = new("old");
    readonly List<(EHeroKind Hero, Node Print, Puppet Puppet)> heroes = [];

    protected override void OnCreate()
    {
        Node.Add(new SortGroup());
        Node.Add(new Node("album") { new Backdrop("runner/intro/album") });
        old.Add(new Sprite("runner/intro/photo:old") { Order = 2 });
        Node.Add(new Node("paper") { new Sprite("runner/intro/photo:new") { Order = 1 } }, old);
        foreach (var (i, hero) in order.Index())
        {
            // Centres the four around the middle: -3.225, -1.075, 1.075 and 3.225.
            float x = Apart * (i - 1.5f);
            var puppet = HeroLook.Front(hero);
            (puppet.Height, puppet.Order) = (Tall, 4);
            // Grey first, so that the brown tint falls evenly on what were different colours.
            var print = new Sprite(new Picture($"cast/people/{HeroLook.NameOf(hero)}:type_0").Grey()) { Order = 3, Color = sepia };
            var node = new Node("print", x, Floor) { new Node("print") { print }.Sized(Tall / puppet.Tall) }.Hidden();
            Node.Add(node, new Node(HeroLook.NameOf(hero), x, Floor) { puppet }.Hidden());
            heroes.Add((hero, node, puppet));
        }
    }

    public async Flow Wake()
    {
        await Seconds(0.8f);
        foreach (var (_, print, _) in heroes)
        {
            Sounds.Play("intro_cut");
            print.PopIn(1, 0.3f);
            await Seconds(Each);
        }
        await Seconds(0.5f);
        Sounds.Play("intro_end");
        Effects.Play(Effects.Confetti() with { Duration = 2.5f }, new(0, Camera.Area.Top + 0.5f), Shelf.Near);
        // The new paper has lain beneath the old one since OnCreate, so fading the old one is
        // enough to uncover it.
        old.FadeTo(0, 0.4f);
        foreach (var (_, print, puppet) in heroes)
        {
            (print.Active, puppet.Node.Active) = (false, true);
            puppet.Play("joy");
            puppet.Queue("proud", loop: true);
        }
        foreach (var (i, hero) in new[] { EHeroKind.Nuva, EHeroKind.Diro, EHeroKind.Bimo }.Index()) await Say(hero, $"narr_brisko_0{6 + i}");
        foreach (var (_, _, puppet) in heroes) puppet.Play("cheer", loop: true);
        // Cheer would go on for ever; the using ends it as soon as the title has been spoken.
        using (Run(Cheer())) await Say(EHeroKind.Nuva, "narr_brisko_title");
    }

    /// <summary>
    /// The hero must be one of those in the order list: for any other, Find gives an empty entry
    /// without a puppet.
    /// </summary>
    async Flow Say(EHeroKind hero, string line) => await heroes.Find(h => h.Hero == hero).Puppet.Speak(Sounds.Play(line));

    /// <summary>The others call out in turn.</summary>
    async Flow Cheer()
    {
        for (int i = 0; ; i++)
        {
            Sounds.Play($"home_chracter_home_0{1 + i % 2}");
            await Seconds(0.7f);
        }
    }
}
