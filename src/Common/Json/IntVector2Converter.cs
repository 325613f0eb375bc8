using System.Text.Json;
using System.Text.Json.Serialization;
using Viruzurive.Common.Vectors;

namespace Viruzurive.Common.Json;

/// <summary>Cells and steps stand in the files as {"x": 1, "y": 2}.</summary>
public sealed class IntVector2Converter : JsonConverter<IntVector2>
{
    private readonly record struct Pair(int x, int y);

    public override IntVector2 Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options)
    {
        Pair pair = StrictJson.ReadPart<Pair>(ref reader, options);
        return new(pair.x, pair.y);
    }

    public override void Write(Utf8JsonWriter writer, IntVector2 value, JsonSerializerOptions options)
    {
        writer.WriteStartObject();
        writer.WriteNumber("x", value.x); // also where 0 is left out elsewhere: readers want both
        writer.WriteNumber("y", value.y);
        writer.WriteEndObject();
    }
}
