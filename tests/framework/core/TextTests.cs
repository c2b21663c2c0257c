using System.Xml.Linq;
namespace Purlo.Module.Tests;

public class TextTests
{
    [Fact]
    public void Every_language_has_every_text_with_the_same_gaps()
    {
        var tables = LocalizeResourceManager.Bundles.ToDictionary(b => b, b => XDocument.Parse(Content.Text($"framework/core/localize/{b}/lumipa_text.xml")!).Root!.Elements().ToDictionary(e => e.Name.LocalName, e => e.Value));
        static string Shape(string text) => string.Concat("01234".Where(d => text.Contains($"{{{d}}}"))) + text.Count(c => c == '[');
        foreach (var (language, texts) in tables)
            foreach (var (key, text) in tables["english"])
                Assert.True(texts.TryGetValue(key, out var own) && Shape(own) == Shape(text), $"{key} in {language}");
    }

    [Theory]
    [InlineData("German", "german", "Grün")]
    [InlineData("ChineseSimplified", "chinese", "绿色")]
    [InlineData("ChineseTraditional", "english", "green")]
    [InlineData("French", "english", "green")]
    public void A_language_without_texts_speaks_English(string language, string bundle, string green)
    {
        using var game = new Game(new() { Language = language });
        Assert.Equal((bundle, green), (LocalizeResourceManager.BundleName, LocalizeResourceManager.GetStringByKey("green")));
        Assert.Contains("\n", LocalizeResourceManager.GetStringByKey("parents_gate"));
        Assert.EndsWith(bundle + "/treat", LocalizeResourceManager.GetSpriteByName("treat").Name);
        Assert.EndsWith("english/unknown", LocalizeResourceManager.GetSpriteByName("unknown").Name);
    }

    [Theory]
    [InlineData("<?xml version='1.0'?><data><a>1</a><!-- old --><b>x\\ny</b></data>", "a=1 b=x\ny")]
    [InlineData("<data><a>1</a><a>2</a><b>3</b></data>", "a=1 b=3")]
    [InlineData("<data><a>1</a><b>2</c></data>", "a=1")]
    [InlineData("<other/>", "")]
    [InlineData("", "")]
    public void A_damaged_table_keeps_what_can_be_read(string xml, string expected) =>
        Assert.Equal(expected, string.Join(' ', XmlManager.ReadXmlToDicString(xml).Select(t => $"{t.Key}={t.Value}")));

    sealed class Price : IXmlReadableData
    {
        public int Coins;
        public void Initialize(IReadOnlyDictionary<string, string> attributes) => Coins = int.Parse(attributes["coins"]);
    }

    [Fact]
    public void Records_are_read_from_attributes_up_to_the_fault()
    {
        const string Table = "<data><egg coins='2'/><milk coins='5'/><egg coins='3'/><hay coins='1'></data>";
        Assert.Equal([("egg", 2), ("milk", 5)], XmlManager.ReadXmlToDic<Price>(Table).Select(p => (p.Key, p.Value.Coins)));
        Assert.Equal([2, 5, 3], XmlManager.ReadXmlToList<Price>(Table).Select(p => p.Coins));
    }

    [Theory]
    [InlineData("de_DE.UTF-8", "German")]
    [InlineData("zh-TW", "ChineseTraditional")]
    [InlineData("zh-Hant-SG", "ChineseTraditional")]
    [InlineData("zh_CN.UTF-8", "ChineseSimplified")]
    [InlineData("C.UTF-8", "Unknown")]
    [InlineData(null, "Unknown")]
    public void The_system_names_its_language(string? locale, string language) => Assert.Equal(language, SystemLanguage.FromLocale(locale));
}
