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
        catch (Exception missing) when (missing is FileNotFoundException or DirectoryNotFoundException)
        {
            throw new ContentException($"{file}: is missing.", missing);
        }
        catch (IOException unreadable)
        {
            throw new ContentException($"{file}: {unreadable.Message}", unreadable);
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

    /// <summary>For converters that read a part of a file: without a place of its own a fault gets that in the whole file.</summary>
    internal static T? ReadPart<T>(ref Utf8JsonReader reader, JsonSerializerOptions options)
    {
        try
        {
            return JsonSerializer.Deserialize<T>(ref reader, options);
        }
        catch (JsonException wrong)
        {
            throw new JsonException(SentenceOf(wrong), wrong);
        }
    }

    // The reader counts lines from 0 and puts the place behind its sentence.
    private static string Tell(JsonException wrong)
    {
        string sentence = SentenceOf(wrong);
        return wrong.LineNumber is { } line ? $"line {line + 1}, {wrong.Path}: {sentence}" : sentence;
    }

    private static string SentenceOf(JsonException wrong)
    {
        int end = wrong.Message.IndexOf(" Path: ", StringComparison.Ordinal);
        if (end < 0) end = wrong.Message.IndexOf(" LineNumber: ", StringComparison.Ordinal);
        return end < 0 ? wrong.Message : wrong.Message[..end];
    }
}
