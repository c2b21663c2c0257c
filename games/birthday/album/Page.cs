namespace Lumipa.Birthday;

/// <summary>One side of a leaf. Its binding lies on the node; the side tells where it extends to.</summary>
/// <param name="side">1 is right, -1 is left.</param>
sealed class Page(int side) : Component
{
    const float PhotoSize = 0.72f;
    static readonly Vector2 middle = new(2.56f, 0.08f);
    readonly Sprite paper = new("birthday/album/leaf");
    readonly Node place = new("photo", side * middle.X, middle.Y);

    public Photo? Photo
    {
        get;
        set
        {
            field = value;
            paper.Picture = "birthday/album/leaf:" + (value is null ? "empty" : "full");
            place.Clear();
            if (value is not null) place.Add(new Node("print") { new PartyPhoto(value.Picture, value.Data) }.Sized(PhotoSize).Turned(value.Name.Last(char.IsDigit) % 3 - 1));
        }
    }

    /// <summary>Where the photo lies in the scene.</summary>
    public Vector2 Middle => place.WorldPosition;

    /// <summary>While somebody looks at the photo, it is not here.</summary>
    public bool IsPhotoSeen { set => place.Active = value; }

    protected override void OnCreate()
    {
        var sheet = new Node("paper") { paper };
        sheet.Scale.X = side;
        Node.Add(sheet, place);
    }
}
