/*
 * Keeps one preference in memory together with its encoded bytes, "key":value in UTF-8. Setting
 * the value or changing its map only clears a flag; the bytes are made again when Line or Json
 * next asks for them, so a save encodes just the entries that changed. The caller lends the JSON
 * writer, and one writer can serve many entries in turn.
 */
using System.Buffers;
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;

namespace Viruzurive.Engine.Stores;

/// <summary>One key with its value, and its line of the file, which is made anew only when the value has changed.</summary>
internal sealed class PreferenceEntry
{
    private readonly string key;
    private readonly ArrayBufferWriter<byte> line = new(64);
    private object value;
    private int valueStart;
    private bool written;

    /// <param name="value">The value: a double, a bool, a text, or an ordered map of texts.</param>
    public PreferenceEntry(string key, object value) => (this.key, this.value) = (key, value);

    public object Value
    {
        get => value;
        set => (this.value, written) = (value, false);
    }

    /// <summary>
    /// Stream.Null is only a first target: Write points the writer at the entry's own buffer before
    /// using it.
    /// </summary>
    public static Utf8JsonWriter NewWriter() =>
        new(Stream.Null, new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping, SkipValidation = true });

    /// <returns>Whether anything changed.</returns>
    public bool SetInMap(string name, string text)
    {
        OrderedDictionary<string, string> map = (OrderedDictionary<string, string>)value;
        if (map.TryGetValue(name, out string? old) && old == text)
            return false;
        map[name] = text;
        written = false;
        return true;
    }

    public ReadOnlySpan<byte> Line(Utf8JsonWriter writer)
    {
        if (!written)
            Write(writer);
        return line.WrittenSpan;
    }

    /// <summary>The value alone, as it stands in the file.</summary>
    public string Json(Utf8JsonWriter writer) => Encoding.UTF8.GetString(Line(writer)[valueStart..]);

    private void Write(Utf8JsonWriter writer)
    {
        line.ResetWrittenCount();
        writer.Reset(line);
        writer.WriteStringValue(key);
        writer.Flush();
        line.Write(":"u8);
        valueStart = line.WrittenCount;
        // Without this second reset the writer would take the value for the next item of a list
        // and put a comma before it, as in "key":,1.
        writer.Reset(line);
        WriteValue(writer);
        writer.Flush();
        written = true;
    }

    private void WriteValue(Utf8JsonWriter writer)
    {
        switch (value)
        {
            case bool flag:
                writer.WriteBooleanValue(flag);
                break;
            // 3.0 is written as 3. A fraction or a number beyond int's range differs from its cast
            // and falls to the next case.
            case double number when number == (int)number:
                writer.WriteNumberValue((int)number);
                break;
            // As a float, 0.10000000149011612 is written as 0.1, and reading it back gives the
            // same double.
            case double number:
                writer.WriteNumberValue((float)number);
                break;
            case string text:
                writer.WriteStringValue(text);
                break;
            case OrderedDictionary<string, string> map:
                writer.WriteStartObject();
                foreach ((string name, string text) in map)
                    writer.WriteString(name, text);
                writer.WriteEndObject();
                break;
        }
    }
}
