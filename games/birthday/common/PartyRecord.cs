using System.Collections;
namespace Lumipa.Birthday;

/// <summary>All lasting progress of the birthdays, saved whole: member by member in this order and under these names.</summary>
public sealed class PartyRecord
{
    public const int MostHearts = 999, MostPhotos = 20;
    const int Parts = 7, Looks = 9, Bought = 6 * Looks;

    public bool resetPlayed, firstTutorialShow, calendarShow;
    /// <summary>Counts the birthdays; who has one follows from it.</summary>
    public int characterBirthday = 9;
    /// <summary>The two who have ideas, left and right, then the two who come to the party.</summary>
    public List<int> characterFriends = [];
    public List<PizzaToppingData> letterLastDecoStickers = [];
    /// <summary>The presents of this birthday, and of each: -1 not wished for yet, 1 or 2 wished for by the left or right friend, 0 done.</summary>
    public List<int> works = [], worksState = [];
    public int heart;
    public int cakePlateIndex, cakeCreamIndex;
    public List<int> cakeDecoIndexes = [], cakeCandleIndexes = [];
    public int pizzaDishIndex;
    public List<PizzaToppingData> pizzaToppingDatas = [];
    public int steakDishIndex;
    public List<SteakToppingData> steakToppingDatas = [];
    public int jellyPropIndex;
    public List<int> jellyIndexs = [];
    public List<StrawberryToppingData> strawberryToppingDatas = [];
    public int jellyRibbonIndex, popcornBoxIndex, popcornStickIndex;
    public int earType, dollColor, dollHat, dollRibbon;
    public List<int> robotParts = [];
    public int robotWeapon, robotWing, robotLogo;
    public int hatFabric, hatTopDeco;
    public List<int> hatPompoms = [];
    public List<PizzaToppingData> hatStickers = [];
    public int clothIndex, letterBase;
    public List<int> letterDecos = [];
    public List<int> contentsSelectSelected = [.. Enumerable.Repeat(0, Parts)];
    public List<bool> contentsSelectBought = [.. Enumerable.Range(0, Bought).Select(i => i % Looks == 0)];
    public bool newPicture;
    public List<AlbumData> albumDatas = [];
    public bool rewardTutorialShow;

    /// <summary>Gives lists their length back, and begins a birthday anew that contradicts itself.</summary>
    internal PartyRecord Mended()
    {
        var fresh = new PartyRecord();
        for (int i = 0; i < albumDatas.Count; i++) albumDatas[i] ??= new();         // each photo keeps its own
        foreach (var list in (IList[])[letterLastDecoStickers, pizzaToppingDatas, steakToppingDatas, strawberryToppingDatas, hatStickers, .. albumDatas.Select(a => a.stickerDatas)])
            while (list.Contains(null)) list.Remove(null);
        Fit(contentsSelectSelected, fresh.contentsSelectSelected);
        Fit(contentsSelectBought, fresh.contentsSelectBought);
        for (int i = 0; i < Bought; i += Looks) contentsSelectBought[i] = true;
        (heart, characterBirthday) = (Math.Clamp(heart, 0, MostHearts), Math.Max(0, characterBirthday));
        int host = characterBirthday % Friend.Hosts;
        bool isWhole = works.Count == worksState.Count && works.Distinct().Count() == works.Count && works.All(w => w >= 0 && w < Presents.All.Count) && (works.Count == 0 || works.Contains(Presents.Cake.Number)) && worksState.All(s => s is >= -1 and <= 2)
            && characterFriends.Distinct().Count() == characterFriends.Count && characterFriends.Count <= 4 && characterFriends.All(f => f >= 0 && f < Friend.Count && f != host);
        if (isWhole) return this;
        foreach (var list in (List<int>[])[works, worksState, characterFriends]) list.Clear();
        resetPlayed = calendarShow = false;
        return this;
    }

    static void Fit<T>(List<T> list, List<T> fresh)
    {
        list.AddRange(fresh.Skip(list.Count));
        list.RemoveRange(fresh.Count, list.Count - fresh.Count);
    }
}

/// <summary>A place as it is written: z is always 0.</summary>
public record struct Place(float x, float y, float z = 0)
{
    public static implicit operator Vector2(Place place) => new(place.x, place.y);
    public static implicit operator Place(Vector2 place) => new(place.X, place.Y);
}

/// <summary>Something that was laid down anywhere: a topping, a sticker.</summary>
public sealed class PizzaToppingData
{
    public int index;
    public Place localPosition;

    public static List<PizzaToppingData> Of(Toppings laid) => [.. laid.All.Select(t => new PizzaToppingData { index = t.Item, localPosition = t.Place })];
}

public sealed class SteakToppingData { public int toppingIndex, positionIndex; }

public sealed class StrawberryToppingData
{
    public int toppingIndex, positionIndex;
    public float rotationZ;
}

/// <summary>What adorns a photo; -1 is none.</summary>
public sealed class AlbumData
{
    public int frameIndex = -1;
    public List<PizzaToppingData> stickerDatas = [];
    public int tapeIndex = -1;
}
