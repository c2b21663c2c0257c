using System.Xml;
using System.Xml.Linq;
namespace Purlo.Module;

/// <summary>A record that fills itself from the attributes of an element.</summary>
public interface IXmlReadableData
{
    void Initialize(IReadOnlyDictionary<string, string> attributes);
}

/// <summary>Reads tables of texts and of records: a root "data" with an element for each entry. A damaged one gives the entries before the fault.</summary>
public static class XmlManager
{
    /// <summary>The words in each element, by its name.</summary>
    public static Dictionary<string, string> ReadXmlToDicString(string xml) => ByName(xml, entry => entry.Value.Replace("\\n", "\n"));

    /// <summary>A record of each element, by its name.</summary>
    public static Dictionary<string, T> ReadXmlToDic<T>(string xml) where T : IXmlReadableData, new() => ByName(xml, Record<T>);

    /// <summary>A record of each element, in their order; names may come again.</summary>
    public static List<T> ReadXmlToList<T>(string xml) where T : IXmlReadableData, new() => Entries(xml).ConvertAll(Record<T>);

    static Dictionary<string, T> ByName<T>(string xml, Func<XElement, T> read)
    {
        var all = new Dictionary<string, T>();
        foreach (var entry in Entries(xml)) all.TryAdd(entry.Name.LocalName, read(entry));
        return all;
    }

    static T Record<T>(XElement entry) where T : IXmlReadableData, new()
    {
        var record = new T();
        record.Initialize(entry.Attributes().ToDictionary(a => a.Name.LocalName, a => a.Value));
        return record;
    }

    static List<XElement> Entries(string xml)
    {
        var entries = new List<XElement>();
        using var reader = XmlReader.Create(new StringReader(xml));
        try
        {
            if (!reader.ReadToFollowing("data")) return entries;
            reader.Read();
            while (!reader.EOF)
                if (reader.NodeType == XmlNodeType.Element && XNode.ReadFrom(reader) is XElement entry) entries.Add(entry);
                else reader.Read();
        }
        catch (XmlException e) { if (Game.IsRunning) Log.Warn($"text table: {e.Message}"); }
        return entries;
    }
}
