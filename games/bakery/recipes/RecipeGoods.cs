using System.Diagnostics.CodeAnalysis;
namespace Lumipa.Bakery;

/// <summary>The items of one table, as a bar offers them. Those that the child does not have yet cost gold.</summary>
public sealed record RecipeGoods : BarGoods
{
    /// <summary>So much stays for decorating it.</summary>
    const int ForTheShop = 20;

    /// <param name="look">What an item of this name looks like.</param>
    [SetsRequiredMembers]
    public RecipeGoods(ItemTable table, Func<string, Picture> look)
    {
        Table = table;
        Count = ItemTables.All(table).Count;
        Look = item => new Node("item") { new Sprite(look(ItemTables.NameOf(table, item))) };
        Price = item => BakeryRecord.Items.Has(table, item) ? 0 : ItemTables.Get(table, item).cost;
        CanPay = BakeryRecord.HasGold;
        CanSpare = price => BakeryRecord.HasGold(price + ForTheShop);
        Buy = item => BakeryRecord.Items.Buy(table, item);
    }

    /// <summary>Its items are the skins of one drawing, or begin with its name.</summary>
    [SetsRequiredMembers]
    public RecipeGoods(ItemTable table, string drawing) : this(table, name => drawing + ":" + name) { }

    public ItemTable Table { get; }
}
