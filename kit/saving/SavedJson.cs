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

    /// <summary>The same of a record that may be damaged: only what is damaged is as in a new one.</summary>
    public static T ReadWhole<T>(string text) where T : class, new() => Read<T>(text) ?? Mending.Read<T>(text, options) ?? new T();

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

    /// <summary>Puts every member that can be read into a fresh record.</summary>
    static T Rescue<T>(string text, T fresh) where T : class
    {
        if (Parse(text) is not JsonObject stored || JsonSerializer.SerializeToNode(fresh, Options) is not JsonObject whole) return fresh;
        foreach (var (name, member) in stored)
        {
            if (!whole.TryGetPropertyValue(name, out var before)) continue;
            whole[name] = member?.DeepClone();
            if (Read<T>(whole.ToJsonString()) is null) whole[name] = before;
        }
        return Read<T>(whole.ToJsonString()) ?? fresh;
    }

    static JsonNode? Parse(string text)
    {
        try { return JsonNode.Parse(text); }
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
