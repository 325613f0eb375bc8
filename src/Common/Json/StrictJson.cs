using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;

namespace Viruzurive.Common.Json;

/// <summary>Reads the game's own content: a misspelt, missing or doubled field is an error that names file and place.</summary>
public static class StrictJson
{
    public static readonly JsonSerializerOptions Options = new(JsonSerializerOptions.Strict)
    {
        IncludeFields = true,
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { RequireFieldsOfStructs } },
        Converters = { new JsonStringEnumConverter(), new IntVector2Converter(), new Vector2Converter() },
    };

    /// <summary>For whoever wants to know all faults: no list leaves anything out.</summary>
    private static readonly JsonSerializerOptions strictest = new(Options) { Converters = { new TolerantListConverterFactory(isTolerant: false) } };

    /// <exception cref="ContentException"/>
    public static T ReadFile<T>(string file) => Read<T>(Load(file), file);

    /// <summary>Tells all faults of a file. What is misspelt counts as what was meant, and what is missing as empty, so that the rest can be looked at too.</summary>
    /// <returns>None when nothing can be made of it.</returns>
    public static T? ReadFile<T>(string file, Action<ContentException> fault) where T : class
    {
        try
        {
            byte[] utf8 = Load(file);
            try
            {
                return Read<T>(utf8, file, strictest);
            }
            catch (ContentException wrong) when (wrong.InnerException is JsonException)
            {
                FaultFinder finder = new(utf8, strictest, (line, path, reason) => fault(new($"{file}: {Place(line, path)}: {reason}")));
                if (finder.Mend(typeof(T)) is { } mended) return Read<T>(mended, file);
                throw;
            }
        }
        catch (ContentException lost)
        {
            fault(new(lost.Message, lost) { isFileLost = true });
            return null;
        }
    }

    /// <exception cref="ContentException"/>
    public static T Read<T>(ReadOnlySpan<byte> utf8, string file) => Read<T>(utf8, file, Options);

    private static T Read<T>(ReadOnlySpan<byte> utf8, string file, JsonSerializerOptions options)
    {
        try
        {
            T read = JsonSerializer.Deserialize<T>(utf8, options) ?? throw new ContentException($"{file}: holds nothing.");
            if (utf8.IndexOf("null"u8) >= 0) RefuseGaps(utf8);
            return read;
        }
        catch (JsonException wrong)
        {
            throw new ContentException($"{file}: {Tell(wrong)}", wrong);
        }
        catch (ContentException senseless) when (!senseless.Message.StartsWith(file, StringComparison.Ordinal))
        {
            throw new ContentException($"{file}: {senseless.Message}", senseless);   // a record has refused what it was given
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

    /// <summary>What went wrong, without the place that the serializer puts behind it.</summary>
    internal static string SentenceOf(JsonException wrong)
    {
        int end = wrong.Message.IndexOf(" Path: ", StringComparison.Ordinal);
        if (end < 0) end = wrong.Message.IndexOf(" LineNumber: ", StringComparison.Ordinal);
        return end < 0 ? wrong.Message : wrong.Message[..end];
    }

    private static byte[] Load(string file)
    {
        try
        {
            return File.ReadAllBytes(file);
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

    // The serializer lets an empty place in a list pass, and the code would stumble over it later.
    private static void RefuseGaps(ReadOnlySpan<byte> utf8)
    {
        Utf8JsonReader reader = new(utf8);
        Stack<JsonTokenType> open = [];
        while (reader.Read())
            switch (reader.TokenType)
            {
                case JsonTokenType.StartArray or JsonTokenType.StartObject:
                    open.Push(reader.TokenType);
                    break;
                case JsonTokenType.EndArray or JsonTokenType.EndObject:
                    open.Pop();
                    break;
                case JsonTokenType.Null when open.TryPeek(out JsonTokenType holder) && holder == JsonTokenType.StartArray:
                    throw new JsonException("A place in this list is empty.", "a list", utf8[..(int)reader.TokenStartIndex].Count((byte)'\n'), null);
            }
    }

    // The reader counts lines from 0.
    private static string Tell(JsonException wrong) =>
        wrong.LineNumber is { } line ? $"{Place(line + 1, wrong.Path)}: {SentenceOf(wrong)}" : SentenceOf(wrong);

    private static string Place(long line, string? path) => $"line {line}, {path}";

    // Of a class the serializer asks for what its constructor takes. A struct it would fill up with zeros.
    private static void RequireFieldsOfStructs(JsonTypeInfo type)
    {
        if (!type.Type.IsValueType || type.Kind != JsonTypeInfoKind.Object) return;
        HashSet<string?> asked =
            [.. type.Type.GetConstructors().SelectMany(constructor => constructor.GetParameters()).Where(parameter => !parameter.HasDefaultValue).Select(parameter => parameter.Name)];
        foreach (JsonPropertyInfo field in type.Properties)
            if (field.Set is not null && asked.Contains(field.Name)) field.IsRequired = true;
    }
}
