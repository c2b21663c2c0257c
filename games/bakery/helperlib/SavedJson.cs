using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;
namespace Lumipa.Bakery;

/// <summary>Saved values that are lists and records: compact JSON, members by their names.</summary>
public static class SavedJson
{
    static readonly JsonSerializerOptions options = new()
    {
        IncludeFields = true,
        RespectNullableAnnotations = true,          // a missing list is damage, not null
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        Converters = { new WholeNumbersKeepTheirPoint() },
    };

    public static string Write<T>(T value) => JsonSerializer.Serialize(value, options);

    /// <summary>Reads a text; null if it is not what was expected.</summary>
    public static T? Read<T>(string text) where T : class
    {
        try { return JsonSerializer.Deserialize<T>(text, options); }
        catch (JsonException) { return null; }
    }

    public static void Save<T>(string key, T value) => Saved.Set(key, Write(value));

    /// <summary>The saved value, or a fresh one. What cannot be read is set aside, so that nothing else suffers and nothing is lost.</summary>
    public static T Load<T>(string key, Func<T> fresh) where T : class
    {
        if (!Saved.Has(key)) return fresh();
        if (Read<T>(Saved.Get(key)) is { } value) return value;
        Log.Warn($"saved value \"{key}\" is damaged and starts afresh");
        Saved.Set(key + "_damaged", Saved.Get(key));
        return fresh();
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
