using System.Collections;
using System.Globalization;
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;
namespace Purlo.Module;

/// <summary>
/// Reads an answer by the names of its members; unknown ones are ignored, missing and empty ones keep their defaults, and lists have no
/// empty entries. Numbers may stand in quotes, and words without them.
/// </summary>
static class ServerAnswer
{
    static readonly JsonSerializerOptions options = new()
    {
        Converters = { new Lenient<int>(), new Lenient<long>(), new Lenient<string>() },
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { IgnoreNulls } },
    };

    /// <summary>7, "7", 7.0 and true are all good for a number or a word.</summary>
    sealed class Lenient<T> : JsonConverter<T> where T : IConvertible
    {
        public override T Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
        {
            string text = reader.TokenType switch
            {
                JsonTokenType.String => reader.GetString()!,
                JsonTokenType.Number => reader.GetDecimal().ToString(CultureInfo.InvariantCulture),
                JsonTokenType.True => typeof(T) == typeof(string) ? "true" : "1",
                JsonTokenType.False => typeof(T) == typeof(string) ? "false" : "0",
                _ => throw new JsonException($"{reader.TokenType} instead of a {typeof(T).Name}"),
            };
            if (typeof(T) == typeof(string)) return (T)(object)text;
            if (text.Length == 0) return default!;
            return decimal.TryParse(text, CultureInfo.InvariantCulture, out var number) && number >= long.MinValue && number <= long.MaxValue ? (T)Convert.ChangeType(number, typeof(T), CultureInfo.InvariantCulture)
                : throw new JsonException($"\"{text}\" is no number");
        }

        public override void Write(Utf8JsonWriter writer, T value, JsonSerializerOptions options) => throw new NotSupportedException();
    }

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

    /// <summary>The record, or why this is no such answer.</summary>
    public static (T? Answer, string? Fault) Read<T>(string json) where T : ResponseBase
    {
        try { return (JsonSerializer.Deserialize<T>(json, options), null); }
        catch (Exception e) when (e is JsonException or OverflowException or FormatException) { return (null, $"the answer cannot be read: {e.Message}"); }
    }
}
