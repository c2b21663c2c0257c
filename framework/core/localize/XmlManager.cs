using System.Xml;
using System.Xml.Linq;
namespace Purlo.Module;

/// <summary>Reads tables of texts.</summary>
public static class XmlManager
{
    /// <summary>Reads a table whose elements are the keys. A damaged one gives the texts before the fault.</summary>
    public static Dictionary<string, string> ReadXmlToDicString(string xml)
    {
        var texts = new Dictionary<string, string>();
        using var reader = XmlReader.Create(new StringReader(xml));
        try
        {
            if (!reader.ReadToFollowing("data")) return texts;
            reader.Read();
            while (!reader.EOF)
                if (reader.NodeType == XmlNodeType.Element && XNode.ReadFrom(reader) is XElement entry) texts.TryAdd(entry.Name.LocalName, entry.Value.Replace("\\n", "\n"));
                else reader.Read();
        }
        catch (XmlException e) { if (Game.IsRunning) Log.Warn($"text table: {e.Message}"); }
        return texts;
    }
}
