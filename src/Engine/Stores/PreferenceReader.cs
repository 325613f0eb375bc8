/*
 * Turns a JSON object into preferences, passing one Utf8JsonReader by reference so that each
 * helper goes on from the token where the last one stopped. Read takes the content of a file, and
 * the public ReadMap a single map that was kept as text. Both keep the order of the text, and a
 * repeated name keeps its last value. Text that breaks off raises a JsonException.
 */
using System.Text;
using System.Text.Json;

namespace Viruzurive.Engine.Stores;

/// <summary>Reads the preferences from the JSON in which the store has written them.</summary>
internal static class PreferenceReader
{
    /// <exception cref="JsonException">The text is not what the store writes.</exception>
    public static OrderedDictionary<string, PreferenceEntry> Read(ReadOnlySpan<byte> utf8)
    {
        OrderedDictionary<string, PreferenceEntry> entries = new(StringComparer.Ordinal);
        Utf8JsonReader reader = new(utf8);
        Expect(ref reader, JsonTokenType.StartObject);
        while (reader.Read() && reader.TokenType == JsonTokenType.PropertyName)
        {
            string key = reader.GetString()!;
            reader.Read();
            entries[key] = new(key, ReadValue(ref reader));
        }
        return entries;
    }

    /// <exception cref="JsonException">The text is not an object of texts.</exception>
    public static OrderedDictionary<string, string> ReadMap(string json)
    {
        Utf8JsonReader reader = new(Encoding.UTF8.GetBytes(json));
        Expect(ref reader, JsonTokenType.StartObject);
        OrderedDictionary<string, string> map = ReadMap(ref reader);
        // Reading once more turns anything but white space after the closing brace into an error.
        if (reader.Read())
            throw new JsonException("Something follows the object.");
        return map;
    }

    /// <summary>
    /// Both branches for numbers give a double, so 3 is boxed as 3.0, as the store's type tests
    /// need. Int is tried first because a float can't hold every int: 16777217 would come back as
    /// 16777216.
    /// </summary>
    private static object ReadValue(ref Utf8JsonReader reader) =>
        reader.TokenType switch
        {
            JsonTokenType.True => true,
            JsonTokenType.False => false,
            JsonTokenType.Number => reader.TryGetInt32(out int whole) ? whole : (double)reader.GetSingle(),
            JsonTokenType.String => reader.GetString()!,
            JsonTokenType.StartObject => ReadMap(ref reader),
            _ => throw new JsonException($"A value begins with {reader.TokenType}."),
        };

    /// <summary>
    /// Starts on the opening brace and stops on the closing one, so the loop in Read finds the next
    /// key.
    /// </summary>
    private static OrderedDictionary<string, string> ReadMap(ref Utf8JsonReader reader)
    {
        OrderedDictionary<string, string> map = new(StringComparer.Ordinal);
        while (reader.Read() && reader.TokenType == JsonTokenType.PropertyName)
        {
            string name = reader.GetString()!;
            Expect(ref reader, JsonTokenType.String);
            map[name] = reader.GetString()!;
        }
        return map;
    }

    private static void Expect(ref Utf8JsonReader reader, JsonTokenType wanted)
    {
        if (!reader.Read() || reader.TokenType != wanted)
            throw new JsonException($"{wanted} is missing.");
    }
}
