using System.Collections;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.Json.Serialization;
namespace PlayKit;

/// <summary>Saved values that are lists and records: compact JSON, members by their names.</summary>
public static class SavedJson
{
    internal static JsonSerializerOptions Options { get; } = new()
    {
        IncludeFields = true,
        RespectNullableAnnotations = true,          // a missing list is damage, not null
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        Converters = { new WholeNumbersKeepTheirPoint() },
    };

    public static string Write<T>(T value) => JsonSerializer.Serialize(value, Options);

    /// <summary>Reads a text; null if it is not what was expected.</summary>
    public static T? Read<T>(string text) where T : class
    {
        try { return JsonSerializer.Deserialize<T>(text, Options); }
        catch (JsonException) { return null; }
    }

    /// <summary>The same of a record that may be damaged: only what is damaged is as in a fresh one.</summary>
    public static T Read<T>(string text, Func<T> fresh) where T : class => Read<T>(text) ?? Rescue(text, fresh());

    public static void Save<T>(string key, T value) => Saved.Set(key, Write(value));

    /// <summary>The saved value, or a fresh one. What cannot be read is set aside, so that nothing is lost; of a record only the damaged members start afresh.</summary>
    public static T Load<T>(string key, Func<T> fresh) where T : class
    {
        if (!Saved.Has(key)) return fresh();
        string text = Saved.Get(key);
        if (Read<T>(text) is { } value) return value;
        Log.Warn($"saved value \"{key}\" is damaged and starts afresh where it is");
        Saved.Set(key + "_damaged", text);
        return Rescue(text, fresh());
    }

    /// <summary>Puts everything that can be read into a fresh record.</summary>
    static T Rescue<T>(string text, T fresh) where T : class
    {
        if (Parse(text) is not JsonObject stored || JsonSerializer.SerializeToNode(fresh, Options) is not JsonObject whole) return fresh;
        bool Fits() => Read<T>(whole.ToJsonString()) is not null;
        foreach (var (name, member) in stored)
        {
            bool isKnown = whole.ContainsKey(name);
            if (!isKnown && fresh is not IDictionary) continue;             // a table grows, a record does not
            if (!Put(member, n => whole[name] = n, whole[name], Fits) && !isKnown) whole.Remove(name);
        }
        return Read<T>(whole.ToJsonString()) ?? fresh;
    }

    /// <summary>Puts a value where it belongs, or as much of it as fits there; otherwise what was there before.</summary>
    static bool Put(JsonNode? value, Action<JsonNode?> set, JsonNode? before, Func<bool> fits)
    {
        set(value?.DeepClone());
        if (fits()) return true;
        JsonNode? part = value switch { JsonObject => new JsonObject(), JsonArray => new JsonArray(), _ => null };
        set(part);
        if (part is null || !fits())
        {
            set(before);
            return false;
        }
        if (part is JsonObject record)
            foreach (var (name, member) in (JsonObject)value!)
                if (!Put(member, n => record[name] = n, null, fits)) record.Remove(name);
        if (part is JsonArray list)
            foreach (var entry in (JsonArray)value!)
            {
                list.Add(null);
                if (!Put(entry, n => list[^1] = n, new JsonObject(), fits) && !fits()) list.RemoveAt(list.Count - 1);         // the next ones keep their places
            }
        return true;
    }

    /// <summary>Null where not even its parts can be told from each other, as with a name that stands there twice.</summary>
    static JsonNode? Parse(string text)
    {
        try { return JsonNode.Parse(text, documentOptions: new() { AllowDuplicateProperties = false }); }
        catch (JsonException) { return null; }
    }

    /// <summary>1 is written as 1.0, so that a reader sees a number with a fraction.</summary>
    sealed class WholeNumbersKeepTheirPoint : JsonConverter<float>
    {
        public override float Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) => reader.GetSingle();
        public override void Write(Utf8JsonWriter writer, float value, JsonSerializerOptions options)
        {
            string text = value.ToString("R", System.Globalization.CultureInfo.InvariantCulture);
            writer.WriteRawValue(text.AsSpan().IndexOfAny('.', 'E') < 0 ? text + ".0" : text);
        }
    }
}
