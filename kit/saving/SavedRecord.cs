using System.Buffers;
using System.Text;
using System.Text.Json;
namespace PlayKit;

/// <summary>
/// A record that is kept for good and notes by itself that it has changed: whatever a frame does to it is saved at its end, all at once. Nobody has to
/// think of it, so nobody can forget it.
/// </summary>
public sealed class SavedRecord<T> where T : class
{
    readonly string key;
    ArrayBufferWriter<byte> written = new(), now = new();
    readonly Utf8JsonWriter writer;

    /// <param name="mend">Puts right what was damaged, or belongs to an older version.</param>
    public SavedRecord(string key, Func<T> fresh, Func<T, T>? mend = null)
    {
        this.key = key;
        var found = SavedJson.Load(key, fresh);
        Value = mend is null ? found : mend(found);
        writer = new(now, new() { Encoder = SavedJson.Options.Encoder, SkipValidation = true });
        Note();
        (written, now) = (now, written);
        Game.Current.FrameEnded += Keep;
    }

    public T Value { get; set; }

    void Note()
    {
        now.ResetWrittenCount();
        writer.Reset(now);
        JsonSerializer.Serialize(writer, Value, SavedJson.Options);
        writer.Flush();
    }

    void Keep()
    {
        Note();
        if (now.WrittenSpan.SequenceEqual(written.WrittenSpan)) return;
        Saved.Set(key, Encoding.UTF8.GetString(now.WrittenSpan));
        (written, now) = (now, written);
    }
}
