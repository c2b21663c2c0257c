namespace Purlo.Module.Tests;

public class SoundSheetTests
{
    const string Text = """
        animal: cat parrot
        *_wave = voice_hello
        bgm_room = bakery

        [room]
        cat_select = woof                       // before what the set below says
        {animal}_{select, wave}
        add_{01..03} = select volume=0.5
        card_appear
        narr_hello
        whisk                                   // a sound of this name exists
        bimo_joy
        tap = button_pop select ui limit=2
        snore = moo every=1.5 delay=0.2
        include extra

        [extra]
        card_appear = wrong
        more_{animal} = {animal}_x {}_y
        """;

    static string Show(SoundSource r) => $"{r.type} {r.fileName}{(r.loop ? " loop" : "")} v{r.volume} d{r.delay} i{r.interval} o{r.overlap}";

    [Theory]
    [InlineData("parrot_select", "Effect select,select+2,select+4 v1 d0 i0 o4")]
    [InlineData("parrot_wave", "Effect voice_hello v1 d0 i0 o4")]
    [InlineData("add_01", "Effect select v0.5 d0 i0 o4")]
    [InlineData("add_03", "Effect select+4 v0.5 d0 i0 o4")]
    [InlineData("card_appear", "Effect whoosh+3 v1 d0 i0 o4")]
    [InlineData("narr_hello", "Narration narr_hello v1 d0 i0 o4")]
    [InlineData("bimo_joy", "Effect bimo_joy v1 d0 i0 o4")]
    [InlineData("whisk", "Effect whisk loop v1 d0 i0 o1")]
    [InlineData("tap", "UI button_pop,select v1 d0 i0 o2")]
    [InlineData("snore", "Effect moo loop v1 d0.2 i1.5 o1")]
    [InlineData("bgm_room", "Bgm bakery v1 d0 i0 o4")]
    [InlineData("more_cat", "Narration cat_x,cat_y v1 d0 i0 o4")]
    public void A_line_becomes_a_row(string key, string row)
    {
        using var play = Play.Start();
        Assert.Equal(row, Show(SoundSheets.Read(Text, "room").GetSoundSourceByKey(key)!));
    }

    [Fact]
    public void A_faulty_line_is_reported_and_the_others_count()
    {
        using var play = Play.Start();
        var sheet = SoundSheets.Read("[a]\nx = select loud=3\n{anmal}_joy\nz_{3..1}\n= select\n*_left =\nx_left\ny = select\ny = wrong", "a");
        Assert.Equal("select", sheet.GetSoundSourceByKey("y")!.fileName);
        Assert.Null(sheet.GetSoundSourceByKey("x"));
        Assert.Equal(4, play.Game.MissingContent.Count);
    }

    [Fact]
    public void Rows_survive_the_way_through_records()
    {
        using var play = Play.Start();
        var rows = SoundSheets.Read(Text, "room").ToSoundSheet();
        rows.datas.Add(new() { key = "lower", type = "bgm" });
        rows.datas.Add(new() { key = "" });
        var copy = new SoundSourceData();
        copy.Fill(rows);
        Assert.Equal(rows.datas.Count - 2, copy.soundSourceList.Count);
        Assert.Equal(Enumerable.Range(0, copy.soundSourceList.Count), copy.soundSourceList.Select(r => r.idx));
        Assert.Equal(rows.datas.SkipLast(2), copy.ToSoundSheet().datas);
    }
}
