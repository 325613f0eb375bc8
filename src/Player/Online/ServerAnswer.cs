using System.Diagnostics.CodeAnalysis;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Viruzurive.Player.Online;

/// <summary>
/// Writes the JSON that is sent to a server. Letters of all languages are written directly, not as escape codes, since the size is limited.
/// </summary>
public static class ServerText
{
    public static readonly JsonSerializerOptions Format = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    public static string Write<T>(T record) => JsonSerializer.Serialize(record, Format);
}

/// <summary>
/// Reads what a server has sent, which may be anything. A record's members without a default have to be there; those that nobody knows are
/// no fault.
/// </summary>
public static class ServerAnswer
{
    /// <summary>The same settings, for parts of an answer that are read separately.</summary>
    public static readonly JsonSerializerOptions Format = new()
    {
        RespectRequiredConstructorParameters = true,
        RespectNullableAnnotations = true,
        Converters = { new ListsWithoutNothing() },
    };

    /// <exception cref="JsonException"/>
    public static T Read<T>(string json)
        where T : class => JsonSerializer.Deserialize<T>(json, Format) ?? throw new JsonException("It says nothing.");

    public static bool TryRead<T>(string json, [NotNullWhen(true)] out T? answer)
        where T : class => TryRead(json, out answer, out _);

    public static bool TryRead<T>(string json, [NotNullWhen(true)] out T? answer, out string fault)
        where T : class
    {
        (answer, fault) = (null, "");
        try
        {
            answer = Read<T>(json);
        }
        catch (JsonException wrong)
        {
            fault = wrong.Message;
        }
        return answer is not null;
    }

    /// <summary>Reads lists without their null entries, so that callers needn't check for them.</summary>
    private sealed class ListsWithoutNothing : JsonConverterFactory
    {
        public override bool CanConvert(Type typeToConvert) => typeToConvert.IsArray && !typeToConvert.GetElementType()!.IsValueType;

        public override JsonConverter CreateConverter(Type typeToConvert, JsonSerializerOptions options) =>
            (JsonConverter)Activator.CreateInstance(typeof(Reader<>).MakeGenericType(typeToConvert.GetElementType()!))!;

        private sealed class Reader<T> : JsonConverter<T[]>
            where T : class
        {
            public override T[] Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options)
            {
                if (reader.TokenType != JsonTokenType.StartArray)
                    throw new JsonException("must be a list.");
                List<T> records = [];
                while (reader.Read() && reader.TokenType != JsonTokenType.EndArray)
                    if (JsonSerializer.Deserialize<T>(ref reader, options) is { } record)
                        records.Add(record);
                return [.. records];
            }

            public override void Write(Utf8JsonWriter writer, T[] value, JsonSerializerOptions options) =>
                JsonSerializer.Serialize<IEnumerable<T>>(writer, value, options);
        }
    }
}
