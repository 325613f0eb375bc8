/*
 * Rebuilds a faulty JSON file as one that fits a given type, and reports what is wrong with line,
 * path and reason. Mend parses the bytes and hands the root to Copy, which asks the serializer's
 * description of the type whether to treat a value as a record, a list, a table or a whole.
 * CopyRecord, CopyList and CopyTable come back to Copy for their parts and lengthen the path on
 * the way. The bytes must stay unchanged meanwhile, since Tell finds its line numbers in them.
 */
using System.Runtime.InteropServices;
using System.Text.Json;
using System.Text.Json.Serialization.Metadata;
using Viruzurive.Common.Content;

namespace Viruzurive.Common.Json;

/// <summary>
/// Finds all faults of a file at once, where reading it ends at the first. What it writes anew can be read, so that one wrong letter doesn't hide what is
/// wrong with the rest: a misspelt field counts as the one that was meant, and what is missing or makes no sense is empty.
/// </summary>
internal sealed class FaultFinder(ReadOnlyMemory<byte> file, JsonSerializerOptions options, Action<int, string, string> fault)
{
    /// <summary>
    /// Names that stand twice must get through the parser, so that CopyRecord and CopyTable can
    /// report them with their place.
    /// </summary>
    private static readonly JsonDocumentOptions lenient = new() { AllowDuplicateProperties = true };

    /// <returns>None when it is no JSON at all.</returns>
    public byte[]? Mend(Type type)
    {
        if (Parse() is not { } parsed) return null;
        using JsonDocument document = parsed;
        using MemoryStream mended = new();
        // The writer holds text back until it is disposed; without the inner block the array would
        // lack its end.
        using (Utf8JsonWriter writer = new(mended)) Copy(writer, document.RootElement, type, "$");
        return mended.ToArray();
    }

    private JsonDocument? Parse()
    {
        try
        {
            return JsonDocument.Parse(file, lenient);
        }
        catch (JsonException)
        {
            return null;
        }
    }

    private void Copy(Utf8JsonWriter writer, JsonElement value, Type type, string path)
    {
        Type? optional = Nullable.GetUnderlyingType(type);
        if (optional is not null && value.ValueKind == JsonValueKind.Null)
        {
            writer.WriteNullValue();
            return;
        }
        // A tolerant list goes on as a plain array, so that its elements are checked one by one.
        if (type.IsGenericType && type.GetGenericTypeDefinition() == typeof(TolerantList<>)) type = type.GetGenericArguments()[0].MakeArrayType();
        JsonTypeInfo info = options.GetTypeInfo(optional ?? type);
        // Some fields only the serializer knows: those of converters, and of types that depend on the value.
        if (info.Kind == JsonTypeInfoKind.None || info.PolymorphismOptions is not null) CopyWhole(writer, value, type, path);
        else if (info.Kind == JsonTypeInfoKind.Object && value.ValueKind == JsonValueKind.Object) CopyRecord(writer, value, info, path);
        else if (info.Kind == JsonTypeInfoKind.Enumerable && value.ValueKind == JsonValueKind.Array) CopyList(writer, value, info.ElementType!, path);
        else if (info.Kind == JsonTypeInfoKind.Dictionary && value.ValueKind == JsonValueKind.Object) CopyTable(writer, value, info.ElementType!, path);
        else
        {
            // The JSON has the wrong shape here, such as a number where a list belongs. Tables and
            // records share the second message, as both need an object.
            Tell(value, path, info.Kind == JsonTypeInfoKind.Enumerable ? "must be a list." : "must have fields of its own.");
            WriteEmpty(writer, type);
        }
    }

    private void CopyRecord(Utf8JsonWriter writer, JsonElement record, JsonTypeInfo info, string path)
    {
        Dictionary<string, JsonPropertyInfo> open = info.Properties.Where(field => !field.IsExtensionData).ToDictionary(field => field.Name);
        bool takesAll = info.Properties.Any(field => field.IsExtensionData);
        HashSet<string> seen = [];
        List<JsonProperty> strangers = [];
        writer.WriteStartObject();
        foreach (JsonProperty field in record.EnumerateObject())
            if (!seen.Add(field.Name)) Tell(field.Value, $"{path}.{field.Name}", "stands there twice.");
            else if (open.Remove(field.Name, out JsonPropertyInfo? known)) CopyField(writer, field, known, path);
            else if (takesAll) field.WriteTo(writer);
            else strangers.Add(field);
        // Strangers wait until the well-spelt fields are taken, so a misspelling can't claim a
        // field that stands elsewhere in the record. If the file gives Nmae and Size for Name and
        // Size, only Name is left to guess from. A field once matched is no longer open to the
        // next stranger.
        foreach (JsonProperty stranger in strangers)
        {
            string? meant = Spelling.Closest(stranger.Name, open.Keys);
            Tell(stranger.Value, $"{path}.{stranger.Name}", meant is null ? "is no field that is known here." : $"is no field that is known here: '{meant}' is meant?");
            if (meant is not null && open.Remove(meant, out JsonPropertyInfo? known)) CopyField(writer, stranger, known, path);
        }
        foreach (JsonPropertyInfo missing in open.Values.Where(IsRequired))
        {
            Tell(record, path, $"lacks the field '{missing.Name}'.");
            writer.WritePropertyName(missing.Name);
            WriteEmpty(writer, missing.PropertyType);
        }
        writer.WriteEndObject();
    }

    private void CopyField(Utf8JsonWriter writer, JsonProperty field, JsonPropertyInfo known, string path)
    {
        // A field that can be neither set nor passed to the constructor is known, so it is left
        // out without a report.
        if (known.Set is null && known.AssociatedParameter is null) return;
        writer.WritePropertyName(known.Name);
        if (field.Value.ValueKind == JsonValueKind.Null && known.IsSetNullable) writer.WriteNullValue();
        else Copy(writer, field.Value, known.PropertyType, $"{path}.{field.Name}");
    }

    private void CopyList(Utf8JsonWriter writer, JsonElement list, Type elementType, string path)
    {
        int index = 0;
        writer.WriteStartArray();
        foreach (JsonElement element in list.EnumerateArray())
        {
            // The index counts gaps too, so paths fit the file and not the copy: [1, null, 3]
            // becomes [1, 3], but the 3 is still [2] in a report.
            string place = $"{path}[{index++}]";
            if (IsGap(element, elementType)) Tell(element, place, "is empty.");
            else Copy(writer, element, elementType, place);
        }
        writer.WriteEndArray();
    }

    private void CopyTable(Utf8JsonWriter writer, JsonElement table, Type elementType, string path)
    {
        HashSet<string> seen = [];
        writer.WriteStartObject();
        foreach (JsonProperty entry in table.EnumerateObject())
        {
            string place = $"{path}.{entry.Name}";
            if (!seen.Add(entry.Name)) Tell(entry.Value, place, "stands there twice.");
            else if (IsGap(entry.Value, elementType)) Tell(entry.Value, place, "is empty.");
            else
            {
                writer.WritePropertyName(entry.Name);
                Copy(writer, entry.Value, elementType, place);
            }
        }
        writer.WriteEndObject();
    }

    private void CopyWhole(Utf8JsonWriter writer, JsonElement value, Type type, string path)
    {
        try
        {
            value.Deserialize(type, options);
            value.WriteTo(writer);
        }
        catch (JsonException wrong)
        {
            // The serializer's path starts at this value, so its $ gives way to the path so far:
            // $.a and $.b[0] make $.a.b[0]. The line is that where the whole value begins.
            Tell(value, path + wrong.Path?.TrimStart('$'), StrictJson.SentenceOf(wrong));
            WriteEmpty(writer, type);
        }
    }

    /// <summary>
    /// Writes the least that stands for the type: null, an empty text, list or table, or a default
    /// such as 0. An object gets its required fields, emptied in the same way.
    /// </summary>
    private void WriteEmpty(Utf8JsonWriter writer, Type type)
    {
        JsonTypeInfo info = options.GetTypeInfo(type);
        if (Nullable.GetUnderlyingType(type) is not null) writer.WriteNullValue();
        else if (type == typeof(string)) writer.WriteStringValue("");
        else if (info.Kind == JsonTypeInfoKind.Enumerable) CopyNothing(writer.WriteStartArray, writer.WriteEndArray);
        else if (info.Kind == JsonTypeInfoKind.Dictionary) CopyNothing(writer.WriteStartObject, writer.WriteEndObject);
        else if (type.IsValueType && info.Kind != JsonTypeInfoKind.Object) JsonSerializer.Serialize(writer, Activator.CreateInstance(type), type, options);
        else
        {
            writer.WriteStartObject();
            foreach (JsonPropertyInfo field in info.Properties.Where(IsRequired))
            {
                writer.WritePropertyName(field.Name);
                WriteEmpty(writer, field.PropertyType);
            }
            writer.WriteEndObject();
        }

        static void CopyNothing(Action start, Action end)
        {
            start();
            end();
        }
    }

    private void Tell(JsonElement where, string path, string reason)
    {
        file.Span.Overlaps(JsonMarshal.GetRawUtf8Value(where), out int offset);
        fault(file.Span[..offset].Count((byte)'\n') + 1, path, reason);
    }

    /// <summary>
    /// A constructor parameter without a default is as necessary as a field marked as required.
    /// </summary>
    private static bool IsRequired(JsonPropertyInfo field) =>
        field.IsRequired || field.AssociatedParameter is { HasDefaultValue: false, IsMemberInitializer: false };

    /// <summary>
    /// A Type doesn't tell string from string?, so null counts as a gap for reference types too.
    /// JSON nodes and elements are spared, as they can stand for null themselves.
    /// </summary>
    private static bool IsGap(JsonElement element, Type type) =>
        element.ValueKind == JsonValueKind.Null && Nullable.GetUnderlyingType(type) is null && !typeof(System.Text.Json.Nodes.JsonNode).IsAssignableFrom(type) && type != typeof(JsonElement);
}
