using System.Collections;
using System.Reflection;
using System.Text.Json;
using System.Text.Json.Nodes;
namespace PlayKit;

/// <summary>Reads a record of which only a part is as expected: a member that is damaged is as in a new record, and the rest is kept.</summary>
static class Mending
{
    public static T? Read<T>(string text, JsonSerializerOptions options) where T : class
    {
        try { return Read(JsonNode.Parse(text), typeof(T), options) as T; }
        catch (JsonException) { return null; }
    }

    static object? Read(JsonNode? node, Type type, JsonSerializerOptions options)
    {
        try { return node.Deserialize(type, options); }
        catch (JsonException) { }
        return node switch
        {
            JsonArray list when typeof(IList).IsAssignableFrom(type) && type.IsGenericType => Entries(list, type, options),
            JsonObject record when type is { IsClass: true, IsGenericType: false } && type != typeof(string) => Members(record, type, options),
            _ => null,
        };
    }

    /// <summary>Whatever holds a place in the list keeps it as a new one; a mere value is left out.</summary>
    static IList Entries(JsonArray list, Type type, JsonSerializerOptions options)
    {
        var (entries, kind) = ((IList)Activator.CreateInstance(type)!, type.GetGenericArguments()[0]);
        foreach (var node in list)
            if ((Read(node, kind, options) ?? (kind.IsValueType ? null : Activator.CreateInstance(kind))) is { } entry) entries.Add(entry);
        return entries;
    }

    static object Members(JsonObject record, Type type, JsonSerializerOptions options)
    {
        object whole = Activator.CreateInstance(type)!;
        foreach (var field in type.GetFields(BindingFlags.Public | BindingFlags.Instance))
            if (record.TryGetPropertyValue(field.Name, out var node) && Read(node, field.FieldType, options) is { } value) field.SetValue(whole, value);
        return whole;
    }
}
