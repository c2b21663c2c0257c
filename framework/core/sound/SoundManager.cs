namespace Purlo.Module;

/// <summary>Plays the rows of the installed sheet on four channels. Game code uses the short words of <see cref="Sounds"/>.</summary>
public sealed partial class SoundManager : PersistentSingleton<SoundManager>
{
    readonly SoundChannel[] channels = Array.ConvertAll(Enum.GetValues<ESoundType>(), type => new SoundChannel(type));
    readonly List<Func<bool>> conditions = [];
    readonly Dictionary<string, SoundSource> voices = [];
    SoundSourceData? sheet;
    Scene? scene, spokenIn;

    /// <summary>Plays keys by the rules of their rows.</summary>
    public Extension Extension { get; } = new();

    protected override void OnCreate()
    {
        base.OnCreate();
        Node.Add(new Node("Extension") { Extension });
        Game.Current.Scenes.Opened += _ => FindSheet();
        Game.Current.Scenes.Leaving += EndLoops;
        Game.Current.Scenes.LeavingGame += SoundLibrary.Forget;
        Game.Current.Scenes.LeavingGame += voices.Clear;
        Game.Current.Scenes.LeavingGame += () => this[ESoundType.Bgm].IsLeft = true;
        Game.Current.Service<ClipSounds>().Play = PlayMove;
    }

    /// <summary>The small sounds that movements bring along; a scene without a sheet goes without them.</summary>
    void PlayMove(string key)
    {
        if (GetSoundSourceByKey(key) is not null) Sounds.Play(key);
    }

    void EndLoops()
    {
        Extension.StopAllEffectLoopWithInterval();
        this[ESoundType.Effect].StopLoops();
    }

    public SoundChannel this[ESoundType type] => channels[(int)type];

    /// <summary>Makes a sheet the one in which keys are looked up.</summary>
    public void InitSoundSourceData(SoundSourceData soundSourceData)
    {
        scene = Scenes.Current;
        sheet = soundSourceData;
        sheet.Init();
        Speaker.Prepare(sheet.soundSourceList.Where(row => row.type != ESoundType.Bgm).SelectMany(row => row.clips).Concat(FirstTune(sheet)));
    }

    /// <summary>Where a sheet leaves a choice of music, a tune is made when it is played.</summary>
    static IEnumerable<SoundClip> FirstTune(SoundSourceData sheet) =>
        sheet.soundSourceList.Where(row => row.type == ESoundType.Bgm).ToArray() is [var music] ? music.clips.Take(1) : [];

    /// <summary>Installs the present sheet once more: its spoken lines may come from another pack now.</summary>
    public void InstallAgain()
    {
        if (sheet is not null) InitSoundSourceData(sheet);
    }

    /// <summary>A scene that has a sheet of its own gets it as soon as it is open; the others keep the one before.</summary>
    void FindSheet()
    {
        if (scene == Scenes.Current) return;
        scene = Scenes.Current;
        if (SoundSheets.Has(Scenes.Name)) InitSoundSourceData(SoundSheets.Load(Scenes.Name));
    }

    /// <summary>The row of a key, or null.</summary>
    public SoundSource? GetSoundSourceByKey(string key)
    {
        FindSheet();
        return sheet?.GetSoundSourceByKey(key);
    }

    /// <summary>Sounds play silently while one of the conditions says no.</summary>
    public void AddPlayCustomCondition(Func<bool> predicate) => conditions.Add(predicate);
    public void RemovePlayCustomCondition(Func<bool> predicate) => conditions.Remove(predicate);

    /// <summary>Plays a row on a channel, whichever it belongs to.</summary>
    internal SourceObject? Play(ESoundType type, string key, float delay, Action? ended, bool loops = false, int limit = -1)
    {
        if (GetSoundSourceByKey(key) is not { } row)
        {
            ReportMissing(key, sheet is null ? "_soundSourceDatas is null. 먼저 InitSoundSourceData를 호출하세요."
                : "SoundSource is null. 사운드를 찾을 수 없습니다. : " + key);
            return null;
        }
        if (limit == 0)
        {
            Log.Warn("allowOverlapPlay : Please enter a value other than zero : 0");
            return null;
        }
        bool silent = !conditions.TrueForAll(Holds);
        if (silent) Log.Info("SoundManager => 사운드 출력조건이 맞지 않아 사운드가 출력되지 않습니다.");
        if (type == ESoundType.Narration && spokenIn != scene) StopAllNarr();       // whoever still spoke has been left behind
        if (type == ESoundType.Narration) spokenIn = scene;
        var source = this[type].Play(row, delay, loops, limit, silent, ended);
        if (type == ESoundType.Bgm) music = source?.Sound;
        return Hear(source);
    }

    /// <summary>
    /// What begins twice in one moment is heard as one, whoever asks for it: those who clap in step, stones that cool together, a button and what it does.
    /// Only a louder one is heard as well.
    /// </summary>
    internal bool IsEcho(SoundClip clip, float delay, float volume)
    {
        const double InStep = 0.04;
        double begins = Game.Current.Ticks / (double)Clock.Rate + delay;          // also in a pause
        var sound = (clip.Name, clip.Raised);
        if (begun.TryGetValue(sound, out var last) && Math.Abs(begins - last.At) < InStep && volume <= last.Volume) return true;
        begun[sound] = (begins, volume);
        return false;
    }
    readonly Dictionary<(string, double), (double At, float Volume)> begun = [];

    /// <summary>An effect with notes in the key of the music that was played last.</summary>
    internal SoundClip InTune(SoundClip clip) => music is not null && SoundLibrary.HasNotes(clip.Name) ? clip.Higher(SoundLibrary.FromC(music.Clip)) : clip;
    PlayingSound? music;

    /// <summary>When somebody was last heard, who spoke, hummed or laughed.</summary>
    public float VoiceHeardAt { get; private set; }

    SourceObject? Hear(SourceObject? source, bool isVoice = false)
    {
        if (source?.sourceData is { } data && (isVoice || data.eType == ESoundType.Narration || SoundLibrary.IsVoice(data.filename))) VoiceHeardAt = Clock.Time + data.delay + data.length;
        return source;
    }

    /// <summary>A voice by the name of its sound, as "nuva_hum": every friend has it, so no sheet lists it.</summary>
    internal SourceObject? PlayVoice(string name)
    {
        if (!voices.TryGetValue(name, out var row)) voices[name] = row = new() { key = name, fileName = name, type = ESoundType.Effect, volume = 0.8f, clips = SoundLibrary.Find(ESoundType.Effect, name) };
        return Hear(this[ESoundType.Effect].Play(row, 0, false, 1, silent: !conditions.TrueForAll(Holds), null), isVoice: true);
    }
    static readonly Predicate<Func<bool>> Holds = c => c();

    /// <summary>Writes one line for a key, however often it is asked for; a play-through fails on it.</summary>
    internal static void ReportMissing(string key, string message)
    {
        if (Game.Current.MissingContent.Add($"sound \"{key}\" (no row in the sounds.txt of \"{Scenes.Name}\")")) Log.Warn(message);
    }
}
