using Purlo.Module;
namespace Lumipa.Tests;

/// <summary>Stands in for ears: walks through everything that any scene can play.</summary>
public class SoundTests
{
    const float LongestLine = 5;
    const double Spoken = -16;
    /// <summary>How far a sound may be from the loudness that was asked for; very short ones stay softer.</summary>
    const double Tolerance = 2;

    [Fact]
    public void Every_row_of_every_sheet_has_its_sound()
    {
        using var play = Play.Start();
        var silent = SoundSheets.All.SelectMany(name => SoundSheets.Load(name).soundSourceList.Where(r => !r.HasClip() && !IsSpoken(r)).Select(r => $"[{name}] {r.key} = {r.fileName}. {SoundLibrary.Hint(r.fileName)}"));
        Assert.Empty(silent.Concat(play.Game.MissingContent));
    }

    [Fact]
    public void What_a_sheet_says_can_be_written_down_and_read_again()
    {
        using var play = Play.Start();
        foreach (string name in SoundSheets.All)
        {
            var rows = SoundSheets.Load(name).ToSoundSheet().datas;
            var again = SoundSheets.Read($"[copy]\n{string.Join('\n', rows.Select(SoundSheets.Write))}", "copy").ToSoundSheet().datas;
            Assert.Equal(rows, again.Take(rows.Count));
        }
    }

    [Fact]
    public void No_two_sounds_have_the_same_name()
    {
        IEnumerable<string> Texts(string ending) => Content.Names.Where(n => n.EndsWith(ending)).Select(n => Content.Text(n)!);
        var names = Texts(".sfx").SelectMany(Recipe.Read).Select(r => r.Name).Concat(Texts(".tune").Select(t => Score.Read(t).Name));
        Assert.Empty(names.GroupBy(n => n).Where(g => g.Count() > 1).Select(g => g.Key));
    }

    static bool IsSpoken(SoundSource row) => row.localize && SoundLibrary.Find(ESoundType.Narration, row.fileName).Length > 0;

    [Fact]
    public void Effects_sound_well() => Assert.Empty(SoundLibrary.Recipes.Values.AsParallel().SelectMany(Faults));

    static IEnumerable<string> Faults(Recipe recipe)
    {
        if (recipe.Loud is < -27 or > -18) yield return $"{recipe.Name} asks for {recipe.Loud} LUFS";
        for (int take = 0; take < recipe.Takes; take++)
        {
            var check = new SoundCheck(recipe.Render(take), recipe.Loops);
            if (check.Faults.Count > 0 || Math.Abs(check.Loud - recipe.Loud) > Tolerance) yield return $"{recipe.Name}: {check}";
        }
    }

    [Fact]
    public void Tunes_are_written_well()
    {
        Assert.Empty(SoundLibrary.Scores.Values.SelectMany(s => ScoreCheck.Faults(s).Select(f => $"{s.Name}: {f}")));
        Assert.All(SoundLibrary.Scores.Values, s => Assert.InRange(s.Length, 30, 65));
        Assert.All(SoundLibrary.Scores.Values, s => Assert.InRange(s.Loud, -26, -23));
    }

    [Fact]
    public void Every_written_line_is_spoken_well()
    {
        using var play = Play.Start();
        var lines = Narration.Packs.SelectMany(pack => Narration.Read(pack).Select(line => (Name: $"{pack}/{line.Key}", Clip: Narration.Open(pack, line.Key)))).ToList();
        Assert.Empty(lines.AsParallel().SelectMany(l => Faults(l.Name, l.Clip)));
    }

    [Fact]
    public void In_every_language_the_same_friends_say_the_same_lines()
    {
        using var play = Play.Start();
        foreach (var game in Narration.Packs.GroupBy(pack => pack[..pack.LastIndexOf('_')]))
        {
            string[] Spoken(string pack) => [.. Narration.Read(pack).Select(line => $"{line.Key} by {line.Speaker}").Order()];
            Assert.All(game, pack => Assert.Equal(Spoken(game.Key + "_english"), Spoken(pack)));
        }
    }

    static IEnumerable<string> Faults(string name, SoundClip? clip)
    {
        if (clip is null) { yield return $"{name} is not spoken yet: dotnet run authoring/speak.cs"; yield break; }
        double loud = Loudness.Average(clip.Samples), peak = clip.Samples.Max(c => c.Max(Math.Abs));
        if (clip.Length > LongestLine) yield return $"{name} takes {clip.Length:0.0} s";
        if (Math.Abs(loud - Spoken) > Tolerance) yield return $"{name} is {loud:0.0} LUFS";
        if (peak > 0.98) yield return $"{name} is clipped";
    }
}
