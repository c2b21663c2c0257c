namespace Purlo.Module;

/// <summary>A sound sheet: the sounds of one scene by key.</summary>
public sealed class SoundSourceData
{
    readonly Dictionary<string, SoundSource> byKey = [];

    public List<SoundSource> soundSourceList { get; } = [];

    /// <summary>Sorts the rows by key and finds the spoken clips for the present language and game. The first row of a key counts.</summary>
    public void Init()
    {
        byKey.Clear();
        foreach (var row in soundSourceList)
        {
            if (!byKey.TryAdd(row.key, row)) Log.Warn("중복키가 사용되었습니다. " + row.key);
            else if (row.localize) row.clips = SoundLibrary.Find(ESoundType.Narration, row.fileName);
        }
    }

    public Dictionary<string, SoundSource> GetSoundSourcesDic()
    {
        if (byKey.Count == 0) Init();
        return byKey;
    }

    public SoundSource? GetSoundSourceByKey(string key) => GetSoundSourcesDic().GetValueOrDefault(key);

    public void Add(SoundSource row) => soundSourceList.Add(row);
    public void Clear() => soundSourceList.Clear();

    /// <summary>Takes over the rows of a sheet and finds their clips. Rows without a key or a known channel are left out.</summary>
    public void Fill(SoundSheet sheet)
    {
        Clear();
        byKey.Clear();
        foreach (var row in sheet.datas)
        {
            if (row.key == "" || !Enum.GetNames<ESoundType>().Contains(row.type)) continue;
            var type = Enum.Parse<ESoundType>(row.type);
            Add(new()
            {
                idx = soundSourceList.Count, category1 = row.category1, category2 = row.category2, type = type, localize = row.localize, fileName = row.file_name, ext = row.ext,
                delay = row.delay, loop = row.loop, interval = row.interval, volume = row.volume, overlap = row.overlap, key = row.key,
                clips = row.localize ? [] : SoundLibrary.Find(type, row.file_name),
            });
        }
    }

    public SoundSheet ToSoundSheet() => new()
    {
        datas = soundSourceList.ConvertAll(row => new SoundSheetRow
        {
            category1 = row.category1, category2 = row.category2, type = row.type.ToString(), localize = row.localize, file_name = row.fileName, ext = row.ext,
            delay = row.delay, loop = row.loop, interval = row.interval, volume = row.volume, overlap = row.overlap, key = row.key,
        }),
    };
}
