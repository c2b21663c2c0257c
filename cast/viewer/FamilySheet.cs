namespace Cast;

/// <summary>
/// Drawings side by side, for who draws: at the size they have in the game, in every skin, as a silhouette and in grey; clips as strips of ten
/// pictures a second, fewer of long ones; and all of them together in a place, in colour and in grey. It answers whether a new one belongs to the family.
/// </summary>
public static class FamilySheet
{
    const float Width = 16, Gap = 0.2f, Letters = 0.16f, StripSize = 0.5f, PlaceSize = (Width - Gap) / 2 / View.BaseWidth, Floor = -2.6f;
    const int Rate = 10, LongestStrip = 40;

    /// <summary>How high they stand in most scenes; what is not listed is as large as it is drawn.</summary>
    static readonly (string Folder, float Height)[] heights = [("cast/people/", 4), ("cast/patients/", 3.1f), ("cast/farm/", 2.7f), ("cast/dinosaurs/", 2.6f)];

    /// <summary>The calm middle tone that lies behind the play.</summary>
    static readonly Color ground = Color.FromHex("#BFDAD8");

    sealed record Cell(string Name, Rect Area, Action<Painter, Vector2> Draw);

    /// <param name="names">As "nuva", "nuva:doctor" for one skin, "nuva@3.3" for another height, "nuva+eyes=sad" with another look.</param>
    /// <param name="clips">What the puppets among them do, in strips.</param>
    /// <param name="places">Where they stand together.</param>
    public static void Leave(string file, string[] names, string[] clips, string[] places)
    {
        var members = names.Select(n => new Member(n)).ToList();
        var rows = new List<List<Cell>>();
        foreach (string place in places) Fill(rows, Together(place, members));
        bool isMixed = false;
        foreach (var member in members)
        {
            Fill(rows, member.Looks(), begins: !isMixed || !member.IsSingle);
            isMixed = member.IsSingle;
        }
        foreach (var member in members.Where(m => m.Moves)) foreach (string clip in clips) Fill(rows, member.Strip(clip));
        float height = rows.Sum(HeightOf) + Gap;
        Shots.Draw(file, new(Width, height), painter =>
        {
            painter.Box(new(0, 0, Width, height), ground);
            float y = height - Gap;
            foreach (var row in rows)
            {
                float x = Gap / 2, foot = y - row.Max(c => c.Area.Top);
                foreach (var cell in row)
                {
                    cell.Draw(painter, new(x - cell.Area.X, foot));
                    painter.Draw(new Label(cell.Name, Letters) { Color = Paint.Navy, Width = Math.Max(cell.Area.Width, 1) }, new(x + cell.Area.Width / 2, foot + row.Min(c => c.Area.Y) - Letters / 2));
                    x += cell.Area.Width + Gap;
                }
                y -= HeightOf(row);
            }
        });
    }

    static float HeightOf(List<Cell> row) => row.Max(c => c.Area.Top) - row.Min(c => c.Area.Y) + Letters + Gap;

    /// <summary>Begins a new row if asked to, and whenever the sheet is full.</summary>
    static void Fill(List<List<Cell>> rows, IEnumerable<Cell> cells, bool begins = true)
    {
        if (begins) rows.Add([]);
        foreach (var cell in cells)
        {
            if (rows[^1].Count > 0 && rows[^1].Sum(c => c.Area.Width + Gap) + cell.Area.Width > Width) rows.Add([]);
            rows[^1].Add(cell);
        }
    }

    /// <summary>All of them on the floor of a place; in grey one sees who stands out.</summary>
    static IEnumerable<Cell> Together(string place, List<Member> members)
    {
        var scene = Picture.Of(new(View.BaseWidth, View.BaseHeight), painter =>
        {
            painter.Picture(place);
            float x = -members.Sum(m => m.Area.Width) / 2;
            foreach (var member in members)
            {
                painter.Picture(member.Picture, new(x - member.Area.X, Math.Max(Floor, Floor - member.Area.Y - 0.6f)), member.Size);
                x += member.Area.Width;
            }
        });
        return [Of(place, scene, PlaceSize), Of("in grey", scene.Grey(), PlaceSize)];
    }

    static Cell Of(string name, Picture picture, float size) =>
        new(name, Scaled(picture.Area, size), (painter, at) => painter.Picture(picture, at, size));

    static Rect Scaled(Rect area, float size) => new(area.X * size, area.Y * size, area.Width * size, area.Height * size);

    /// <summary>One of the drawings that were asked for.</summary>
    sealed class Member
    {
        readonly string name;
        readonly string? skin;
        readonly Puppet puppet;

        public Member(string wish)
        {
            string[] parts = wish.Split('@'), looks = parts[0].Split('+'), names = looks[0].Split(':');
            name = PuppetName.Full(names[0]);
            skin = names.ElementAtOrDefault(1);
            puppet = new(name);
            Picture = skin is null ? new(name) : new Picture(name).Dressed(skin);
            foreach (string[] look in looks.Skip(1).Select(l => l.Split('='))) Picture = Picture.With(look[0], look[^1]);
            if (Picture.Fault is { } fault) throw new FileNotFoundException($"\"{Picture.Name}\" cannot be drawn: {fault}");
            float height = parts.Length > 1 ? float.Parse(parts[1], System.Globalization.CultureInfo.InvariantCulture) : Moves ? heights.FirstOrDefault(h => name.StartsWith(h.Folder, StringComparison.Ordinal)).Height : 0;
            Size = height > 0 ? height / (Moves ? puppet.Tall : Picture.Size.Y) : Math.Min(1, (Width - Gap) / Picture.Size.X);
        }

        public Picture Picture { get; }
        public float Size { get; }

        /// <summary>It is shown in one dress only, and shares its row with others like it.</summary>
        public bool IsSingle => skin is not null || Picture.Skins.Count < 2;
        public bool Moves => Gallery.All.Contains(name) && !name.Contains('_');
        public Rect Area => Scaled(Picture.Area, Size);

        public IEnumerable<Cell> Looks()
        {
            if (skin is not null || Picture.Skins.Count == 0) yield return Of(skin ?? name[(name.LastIndexOf('/') + 1)..], Picture, Size);
            else foreach (string each in Picture.Skins) yield return Of(each, Picture.Dressed(each), Size);
            Rect half = Scaled(Area, 0.5f);
            yield return new("", half with { Height = 2 * half.Height }, (painter, at) =>
            {
                painter.Picture(Picture.Grey(), at, Size / 2);
                painter.Picture(Picture.Silhouette(Paint.Navy), at + new Vector2(0, half.Height), Size / 2);
            });
        }

        public IEnumerable<Cell> Strip(string clip)
        {
            float length = puppet.LengthOf(clip), step = Math.Max(1f / Rate, length / LongestStrip);
            for (float time = 0; time <= length; time += step)
            {
                var actor = new Puppet(name) { Skin = skin, Height = puppet.Tall * Size * StripSize };
                actor.Pose(clip, time);
                yield return new(time == 0 ? clip : $"{time:0.0}", actor.Area, (painter, at) => painter.Draw(actor, at));
            }
        }
    }
}
