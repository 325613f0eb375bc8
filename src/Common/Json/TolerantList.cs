/*
 * Reads a JSON array record by record, so that a record that can't be converted costs only itself.
 * The attribute leads the serializer to the factory, which builds a converter for the element
 * type, and that converter sorts the records into sound ones and faults. Count, indexer and
 * enumeration see the sound ones only, so a position here can differ from a fault's Index, which
 * counts all records of the array.
 */
using System.Collections;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Viruzurive.Common.Json;

/// <summary>A list of the content without the records that can't be read: the game starts without them, and the check names them.</summary>
[JsonConverter(typeof(TolerantListConverterFactory))]
public sealed class TolerantList<T>(IReadOnlyList<T> sound, IReadOnlyList<(int Index, string Reason)> faults) : IReadOnlyList<T>
{
    /// <summary>Why records were left out, with their places in the file.</summary>
    public IReadOnlyList<(int Index, string Reason)> faults { get; } = faults;

    public int Count => sound.Count;
    public T this[int index] => sound[index];

    public IEnumerator<T> GetEnumerator() => sound.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}

internal sealed class TolerantListConverterFactory : JsonConverterFactory
{
    public override bool CanConvert(Type typeToConvert) =>
        typeToConvert.IsGenericType && typeToConvert.GetGenericTypeDefinition() == typeof(TolerantList<>);

    public override JsonConverter CreateConverter(Type typeToConvert, JsonSerializerOptions options) =>
        (JsonConverter)Activator.CreateInstance(typeof(TolerantListConverter<>).MakeGenericType(typeToConvert.GetGenericArguments()))!;

    private sealed class TolerantListConverter<T> : JsonConverter<TolerantList<T>>
    {
        public override TolerantList<T> Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options)
        {
            if (reader.TokenType != JsonTokenType.StartArray)
                throw new JsonException("must be a list.");
            List<T> sound = [];
            List<(int, string)> faults = [];
            for (int index = 0; reader.Read() && reader.TokenType != JsonTokenType.EndArray; index++)
            {
                // Takes the whole record out before it is converted, so the reader stands at its
                // end even if the conversion fails. Broken JSON syntax throws here, outside the
                // try, and ends the whole list.
                JsonElement record = JsonElement.ParseValue(ref reader);
                try
                {
                    sound.Add(record.Deserialize<T>(options) ?? throw new JsonException("is empty."));
                }
                catch (JsonException wrong)
                {
                    // A path of $.hp becomes "hp: reason". The null record above has no path, so
                    // the leading ": " is trimmed away.
                    faults.Add((index, $"{wrong.Path?.TrimStart('$', '.')}: {StrictJson.SentenceOf(wrong)}".TrimStart(':', ' ')));
                }
            }
            return new(sound, faults);
        }

        /// <summary>
        /// Serializing as a plain sequence keeps this converter from calling itself without end.
        /// Faults are not written.
        /// </summary>
        public override void Write(Utf8JsonWriter writer, TolerantList<T> value, JsonSerializerOptions options) =>
            JsonSerializer.Serialize<IEnumerable<T>>(writer, value, options);
    }
}
