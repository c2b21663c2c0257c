using System.Collections;
using System.Text.Json;
using System.Text.Json.Serialization.Metadata;
namespace Purlo.Module;

/// <summary>Reads an answer by the names of its members; unknown ones are ignored, missing and empty ones keep their defaults, and lists have no empty entries.</summary>
static class ServerAnswer
{
    static readonly JsonSerializerOptions options = new()
    {
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { IgnoreNulls } },
    };

    static void IgnoreNulls(JsonTypeInfo type)
    {
        if (type.Kind == JsonTypeInfoKind.Enumerable) type.OnDeserialized = DropNulls;
        foreach (var member in type.Properties)
            if (member.Set is { } set) member.Set = (record, value) => { if (value is not null) set(record, value); };
    }

    static void DropNulls(object list)
    {
        var entries = (IList)list;
        for (int i = entries.Count - 1; i >= 0; i--) if (entries[i] is null) entries.RemoveAt(i);
    }

    /// <summary>The record, or null if this is no such answer.</summary>
    public static T? Read<T>(string json) where T : ResponseBase
    {
        try { return JsonSerializer.Deserialize<T>(json, options); }
        catch (JsonException) { return null; }
    }
}
