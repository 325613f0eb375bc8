/*
 * Reads a point through a small record, so that the options' rules for missing or unknown fields
 * hold for it too, and writes the two numbers by hand.
 */
using System.Numerics;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Viruzurive.Common.Json;

/// <summary>Points stand in the files as {"x": 1.5, "y": 2}.</summary>
public sealed class Vector2Converter : JsonConverter<Vector2>
{
    /// <summary>
    /// The parameter names are the JSON names and must match those in Write.
    /// </summary>
    private readonly record struct Pair(float x, float y);

    public override Vector2 Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options)
    {
        Pair pair = StrictJson.ReadPart<Pair>(ref reader, options);
        return new(pair.x, pair.y);
    }

    public override void Write(Utf8JsonWriter writer, Vector2 value, JsonSerializerOptions options)
    {
        writer.WriteStartObject();
        writer.WriteNumber("x", value.X);
        writer.WriteNumber("y", value.Y);
        writer.WriteEndObject();
    }
}
