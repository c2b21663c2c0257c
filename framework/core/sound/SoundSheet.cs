namespace Purlo.Module;

/// <summary>The rows of a sound sheet as plain records.</summary>
public sealed class SoundSheet
{
    public List<SoundSheetRow> datas { get; set; } = [];
}

/// <summary>One row as it is exchanged; its names are those of the sheet's JSON form.</summary>
public sealed record SoundSheetRow
{
    public string category1 { get; init; } = "";
    public string category2 { get; init; } = "";
    public string type { get; init; } = nameof(ESoundType.Effect);
    public bool localize { get; init; }
    public string file_name { get; init; } = "";
    public string ext { get; init; } = "";
    public float delay { get; init; }
    public bool loop { get; init; }
    public float interval { get; init; }
    public float volume { get; init; } = 1;
    public int overlap { get; init; } = -1;
    public string key { get; init; } = "";
}
