using System.Diagnostics.CodeAnalysis;
namespace Lumipa.Bakery;

/// <summary>The items of one content, as a bar offers them. Those that the child does not have yet cost gold.</summary>
public sealed record RecipeGoods : BarGoods
{
    /// <summary>So much stays for decorating it.</summary>
    const int ForTheShop = 20;

    /// <param name="look">What an item of this name looks like.</param>
    [SetsRequiredMembers]
    public RecipeGoods(ItemTable content, Func<string, Picture> look)
    {
        Content = content;
        Count = ItemTables.All(content).Count;
        Look = item => new Node("item") { new Sprite(look(ItemTables.NameOf(content, item))) };
        Price = item => BakeryRecord.Items.Has(content, item) ? 0 : ItemTables.Get(content, item).cost;
        CanPay = BakeryRecord.HasGold;
        CanSpare = price => BakeryRecord.HasGold(price + ForTheShop);
        Buy = item => BakeryRecord.Items.Buy(content, item);
    }

    /// <summary>Its items are the skins of one drawing, or begin with its name.</summary>
    [SetsRequiredMembers]
    public RecipeGoods(ItemTable content, string drawing) : this(content, name => drawing + ":" + name) { }

    public ItemTable Content { get; }
}
