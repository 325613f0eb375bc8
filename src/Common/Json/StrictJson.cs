using System.Text;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Viruzurive.Common.Json;

/// <summary>Reads the game's own content: a misspelt, missing or doubled field is an error that names file and place.</summary>
public static class StrictJson
{
    /// <summary>The options for the serializer, where it reads or writes the same files.</summary>
    public static readonly JsonSerializerOptions Options = new(JsonSerializerOptions.Strict)
    {
        IncludeFields = true,
        IgnoreReadOnlyProperties = true,
        Converters = { new JsonStringEnumConverter(), new IntVector2Converter(), new Vector2Converter() },
    };

    /// <exception cref="ContentException"/>
    public static T ReadFile<T>(string file) => (T)Read(typeof(T), Load(file), file, static fault => throw fault);

    /// <summary>
    /// Tells all faults of a file. What is misspelt counts as what was meant, and what is missing as empty, so that the rest can be looked
    /// at too.
    /// </summary>
    /// <returns>What the file contains; none when nothing can be made of it.</returns>
    public static T? ReadFile<T>(string file, Action<ContentException> fault)
        where T : class
    {
        try
        {
            return (T)Read(typeof(T), Load(file), file, fault);
        }
        catch (ContentException lost)
        {
            fault(new(lost.Message, lost) { isFileLost = true });
            return null;
        }
    }

    /// <exception cref="ContentException"/>
    public static T Read<T>(ReadOnlyMemory<byte> utf8, string file) => (T)Read(typeof(T), utf8, file, static fault => throw fault);

    private static object Read(Type type, ReadOnlyMemory<byte> utf8, string file, Action<ContentException> fault)
    {
        try
        {
            return new RecordReader(utf8, (line, path, reason) => fault(new($"{file}: line {line}, {path}: {reason}"))).Read(type)
                ?? throw new ContentException($"{file}: holds nothing.");
        }
        catch (JsonException wrong)
        {
            // the serializer counts lines from 0
            throw new ContentException($"{file}: line {wrong.LineNumber + 1}: {SentenceOf(wrong)}", wrong);
        }
        catch (ContentException senseless) when (!senseless.Message.StartsWith(file, StringComparison.Ordinal))
        {
            throw new ContentException($"{file}: {senseless.Message}", senseless); // a record has refused what it was given
        }
    }

    /// <summary>Reads a part of a file for a converter. A fault without a place of its own gets its place in the whole file.</summary>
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

    /// <summary>Gets the serializer's message without the place that it adds at the end.</summary>
    internal static string SentenceOf(JsonException wrong)
    {
        int end = wrong.Message.IndexOf(" Path: ", StringComparison.Ordinal);
        if (end < 0)
            end = wrong.Message.IndexOf(" LineNumber: ", StringComparison.Ordinal);
        return end < 0 ? wrong.Message : wrong.Message[..end];
    }

    private static ReadOnlyMemory<byte> Load(string file)
    {
        try
        {
            // Windows' editors may begin a file with a mark that nobody sees, and that the serializer refuses.
            byte[] text = File.ReadAllBytes(file);
            return text.AsSpan().StartsWith(Encoding.UTF8.Preamble) ? text.AsMemory(Encoding.UTF8.Preamble.Length) : text;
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
}
