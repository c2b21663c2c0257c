namespace Lumipa.Birthday;

/// <summary>One of the nine who come to birthdays, by his number. The first five have birthdays themselves.</summary>
public sealed class Friend : Companion
{
    public const int Nuva = 0, Wumwum = 3, Diro = 4, Hosts = 5, Pella = 7, Vimmo = 8;
    const float HatOverBone = 0.2f, GuestHat = 0.22f;
    static readonly string[] names = ["nuva", "bimo", "tovu", "wumwum", "diro", "ivko", "zett", "pella", "vimmo"];

    public Friend(int number, float height) : base(new(names[number]) { Height = height }) =>
        (FollowsFinger, Laughs) = (false, [("laugh", $"contents_2_{Name}_joy_02"), ("joy", $"contents_2_{Name}_joy_01")]);

    public static int Count => names.Length;
    public static string NameOf(int number) => names[number];

    /// <summary>Then his tail lies low, whatever else he does, and no tip of it stands alone on the edge. Starts are on the first layer, looks on the second.</summary>
    public bool IsBehindTable
    {
        set
        {
            const int Seated = 3;
            if (value) Body.Play("seated", loop: true, Seated);
            else Body.Stop(Seated);
        }
    }

    /// <summary>What a birthday child can be dressed in.</summary>
    public static readonly string[] Outfits = ["casual", "clown", "dress", "fruit", "pop", "animal"];

    /// <summary>An outfit that is unknown is the first.</summary>
    public void PutOn(int outfit) => Body.Skin = Outfits[outfit >= 0 && outfit < Outfits.Length ? outfit : 0];

    /// <summary>The hat that was made for him; it moves with his head.</summary>
    public Node Wear(DoneItem hat) => Wear(hat, hat.TableSize);

    /// <summary>A small one of plain paper, as guests wear.</summary>
    public Node Wear(Picture paper) => Wear(new Sprite(paper), GuestHat);

    Node Wear(Component hat, float size)
    {
        var place = new Node("hat", 0, HatOverBone) { hat }.Sized(size * Body.Height!.Value / 3.4f).Turned(-5);
        Body.Bone("hat").Add(place);
        return place;
    }
}
