/*
 * Lets the serializer read and write ids as bare strings. CanConvert picks out the id types,
 * CreateConverter builds the converter for their kind, and that one handles ids both as values and
 * as names of fields.
 */
using System.Text.Json;
using System.Text.Json.Serialization;
using Viruzurive.Common.Content;

namespace Viruzurive.Common.Json;

/// <summary>Ids are plain texts in the files, also as names of fields.</summary>
internal sealed class IdConverterFactory : JsonConverterFactory
{
    public override bool CanConvert(Type typeToConvert) =>
        typeToConvert.IsGenericType && typeToConvert.GetGenericTypeDefinition() == typeof(Id<>);

    /// <summary>
    /// The kind is known only at run time, so the converter's type is put together by reflection.
    /// </summary>
    public override JsonConverter CreateConverter(Type typeToConvert, JsonSerializerOptions options) =>
        (JsonConverter)Activator.CreateInstance(typeof(IdConverter<>).MakeGenericType(typeToConvert.GetGenericArguments()))!;

    private sealed class IdConverter<TKind> : JsonConverter<Id<TKind>>
        where TKind : Kind
    {
        /// <summary>
        /// Other tokens throw a JsonException, which the serializer completes with the path and
        /// FaultFinder.CopyWhole turns into a report.
        /// </summary>
        public override Id<TKind> Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options) =>
            reader.TokenType == JsonTokenType.String ? new(reader.GetString()!) : throw new JsonException("An id is a text.");

        public override void Write(Utf8JsonWriter writer, Id<TKind> value, JsonSerializerOptions options) =>
            writer.WriteStringValue(value.ToString());

        public override Id<TKind> ReadAsPropertyName(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options) =>
            new(reader.GetString()!);

        public override void WriteAsPropertyName(Utf8JsonWriter writer, Id<TKind> value, JsonSerializerOptions options) =>
            writer.WritePropertyName(value.ToString());
    }
}
