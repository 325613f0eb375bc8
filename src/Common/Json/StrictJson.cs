using System.Text.Json;
using System.Text.Json.Serialization;

namespace Viruzurive.Common.Json;

/// <summary>Reads the game's own content: a misspelt, missing or doubled field is an error that names file and place.</summary>
public static class StrictJson
{
    public static readonly JsonSerializerOptions Options = new(JsonSerializerOptions.Strict)
    {
        IncludeFields = true,
        Converters = { new JsonStringEnumConverter(), new IdConverterFactory(), new IntVector2Converter(), new Vector2Converter() },
    };

    public static T ReadFile<T>(string file)
    {
        try
        {
            return Read<T>(File.ReadAllBytes(file), file);
        }
        catch (IOException missing)
        {
            throw new ContentException($"{file}: {missing.Message}", missing);
        }
    }

    public static T Read<T>(ReadOnlySpan<byte> utf8, string file)
    {
        try
        {
            return JsonSerializer.Deserialize<T>(utf8, Options) ?? throw new ContentException($"{file}: holds nothing.");
        }
        catch (JsonException wrong)
        {
            throw new ContentException($"{file}: {Tell(wrong)}", wrong);
        }
    }
    // The reader counts lines from 0 and puts the place behind its sentence.
    private static string Tell(JsonException wrong)
    {
        int end = wrong.Message.IndexOf(" Path: ", StringComparison.Ordinal);
        if (end < 0) end = wrong.Message.IndexOf(" LineNumber: ", StringComparison.Ordinal);
        string sentence = end < 0 ? wrong.Message : wrong.Message[..end];
        return wrong.LineNumber is { } line ? $"line {line + 1}, {wrong.Path}: {sentence}" : sentence;
    }
}
