/*
 * Turns JSON text into objects by reflection, and reports faults with line, path and reason. Read
 * chooses by the type: simple values are taken directly, PartsOf tells lists (one part) from
 * tables (two), records are filled after their Plan, and the rest goes to the serializer in
 * ReadOther. Lists, tables and records call Read again for their parts. If the listener throws a
 * ContentException, reading ends there or at the nearest tolerant list; if it returns, reading
 * goes on, with an empty value from Miss where one is needed.
 */
using System.Collections;
using System.Collections.Concurrent;
using System.Globalization;
using System.Numerics;
using System.Reflection;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Text.Json;
using System.Text.Json.Serialization;
using Viruzurive.Common.Content;

namespace Viruzurive.Common.Json;

/// <summary>
/// Makes records from a file and reports its faults. A listener that wants more than the first fault gets the rest too: a misspelt field
/// counts as the one that was meant, and a missing or senseless value is empty. It replaces the serializer for records, which would have
/// two thousand methods compiled at each start; only unknown kinds of values are left to it.
/// </summary>
/// <param name="fault">Gets line, path and reason.</param>
internal sealed class RecordReader(ReadOnlyMemory<byte> file, Action<int, string, string> fault)
{
    /// <param name="Usual">The value of the field when the file doesn't give it.</param>
    /// <param name="Set">Sets the field once the record is made. None for fields that the constructor takes.</param>
    private sealed record Field(
        int Index,
        string Name,
        Type Type,
        bool IsRequired,
        Func<NullabilityInfo> Nullability,
        object? Usual = null,
        Action<object, object?>? Set = null
    );

    /// <param name="Fields">All fields of the record. Those that the constructor takes come first, in its order.</param>
    private sealed record Plan(ConstructorInfo? Constructor, int Taken, OrderedDictionary<string, Field> Fields);

    /// <summary>
    /// Shared by all readers, so that a type's plan outlives a single file. Two threads may
    /// describe the same type at once; the plan stored first serves both.
    /// </summary>
    private static readonly ConcurrentDictionary<Type, Plan> plans = new();
    /// <summary>
    /// Marks a field that the file hasn't given. Null can't do that, being a value that a file can
    /// give.
    /// </summary>
    private static readonly object unset = new();

    /// <exception cref="JsonException">Thrown when the file isn't JSON.</exception>
    public object? Read(Type type)
    {
        using JsonDocument document = JsonDocument.Parse(file);
        return document.RootElement.ValueKind == JsonValueKind.Null ? null : Read(document.RootElement, type, "$");
    }

    private object? Read(JsonElement value, Type type, string path)
    {
        type = Nullable.GetUnderlyingType(type) ?? type;
        // What fits no case, such as an unknown enum name or 1.5 for an int, falls through to
        // ReadOther, where the serializer decides.
        switch (value.ValueKind)
        {
            case JsonValueKind.String when Named(value.GetString()!, type) is { } named:
                return named;
            case JsonValueKind.Number when type == typeof(int) && value.TryGetInt32(out int whole):
                return whole;
            case JsonValueKind.Number when type == typeof(float):
                return value.GetSingle();
            case JsonValueKind.True or JsonValueKind.False when type == typeof(bool):
                return value.GetBoolean();
        }
        Type[] parts = PartsOf(type);
        if (parts.Length == 0 && !IsRecord(type))
            return ReadOther(value, type, path);
        if (parts.Length == 1)
            return value.ValueKind == JsonValueKind.Array
                ? ReadList(value, type, parts[0], path)
                : Miss(value, type, path, "must be a list.");
        if (value.ValueKind != JsonValueKind.Object)
            return Miss(value, type, path, "must have fields of its own.");
        return parts.Length == 2
            ? ReadTable(value, type, parts[0], parts[1], path)
            : ReadRecord(value, plans.GetOrAdd(type, Describe), type, path);
    }

    private object ReadRecord(JsonElement record, Plan plan, Type type, string path)
    {
        object?[] values = new object?[plan.Fields.Count];
        Array.Fill(values, unset);
        List<JsonProperty> strangers = [];
        foreach (JsonProperty given in record.EnumerateObject())
            if (!plan.Fields.TryGetValue(given.Name, out Field? field))
                strangers.Add(given);
            else if (values[field.Index] != unset)
                Tell(given.Value, $"{path}.{given.Name}", "stands there twice.");
            else
                values[field.Index] = ReadField(given, field, path);
        // Comes after the known names, so that only fields still without a value are offered as
        // the meant one. A matched stranger fills its slot, and the next can't get the same field.
        foreach (JsonProperty stranger in strangers)
        {
            string? meant = Spelling.Closest(
                stranger.Name,
                plan.Fields.Values.Where(field => values[field.Index] == unset).Select(field => field.Name)
            );
            Tell(
                stranger.Value,
                $"{path}.{stranger.Name}",
                meant is null ? "is no field that is known here." : $"is no field that is known here: '{meant}' is meant?"
            );
            if (meant is not null)
                values[plan.Fields[meant].Index] = ReadField(stranger, plan.Fields[meant], path);
        }
        // A missing required field is reported and emptied, and an optional constructor argument
        // gets its default. Other fields stay unset, so that the value from their initializer
        // survives.
        foreach (Field open in plan.Fields.Values.Where(field => values[field.Index] == unset))
            if (open.IsRequired)
                values[open.Index] = Miss(record, open.Type, path, $"lacks the field '{open.Name}'.");
            else if (open.Set is null)
                values[open.Index] = open.Usual;
        // Without the flag an exception from the constructor would come wrapped in a
        // TargetInvocationException, and the catch in ReadList would miss a ContentException. A
        // struct that declares no constructor comes from Activator.
        object read = plan.Constructor?.Invoke(BindingFlags.DoNotWrapExceptions, null, values[..plan.Taken], null)
            ?? Activator.CreateInstance(type)!;
        // The object may be a boxed struct; as it stays boxed, setting changes this very value and
        // not a copy.
        foreach (Field field in plan.Fields.Values.Skip(plan.Taken))
            if (values[field.Index] != unset)
                field.Set!(read, values[field.Index]);
        (read as IJsonOnDeserialized)?.OnDeserialized();
        return read;
    }

    /// <summary>
    /// Null is taken directly only where the declaration allows it, and the nullability is looked
    /// up just in that case. Otherwise Read gets the null like any wrong value.
    /// </summary>
    private object? ReadField(JsonProperty given, Field field, string path) =>
        given.Value.ValueKind == JsonValueKind.Null && field.Nullability().WriteState == NullabilityState.Nullable
            ? null
            : Read(given.Value, field.Type, $"{path}.{given.Name}");

    private object ReadList(JsonElement list, Type type, Type part, string path)
    {
        bool isTolerant = type.IsGenericType && type.GetGenericTypeDefinition() == typeof(TolerantList<>);
        List<(int, string)> faults = [];
        ArrayList read = new(list.GetArrayLength());
        foreach ((int index, JsonElement element) in list.EnumerateArray().Index())
            try
            {
                if (IsGap(element, part))
                    Tell(element, $"{path}[{index}]", "is empty.");
                else
                    read.Add(Read(element, part, $"{path}[{index}]"));
            }
            catch (ContentException wrong) when (isTolerant)
            {
                // One bad element doesn't spoil a tolerant list: it is left out, and the list gets
                // its index and message. If the third of four throws, three remain and the fault
                // carries index 2.
                faults.Add((index, wrong.Message));
            }
        Array whole = read.ToArray(part);
        // The array itself serves for an array type or an interface such as IReadOnlyList; other
        // collections, such as List, are built from it.
        return isTolerant ? Activator.CreateInstance(type, whole, faults)!
            : type.IsInstanceOfType(whole) ? whole
            : Activator.CreateInstance(type, whole)!;
    }

    private IDictionary ReadTable(JsonElement table, Type type, Type key, Type part, string path)
    {
        // An interface can't be created, so a Dictionary of the same key and value types takes its
        // place. A class has to implement the non-generic IDictionary.
        IDictionary read = (IDictionary)
            Activator.CreateInstance(type.IsInterface ? typeof(Dictionary<,>).MakeGenericType(key, part) : type)!;
        foreach (JsonProperty entry in table.EnumerateObject())
        {
            // Names are compared after they are read: as int keys, 7 and 07 are the same, and the
            // second is reported.
            object? name =
                key == typeof(int) && int.TryParse(entry.Name, CultureInfo.InvariantCulture, out int number)
                    ? number
                    : Named(entry.Name, key);
            if (name is null)
                Tell(entry.Value, $"{path}.{entry.Name}", "has a name that makes no sense.");
            else if (read.Contains(name))
                Tell(entry.Value, $"{path}.{entry.Name}", "stands there twice.");
            else if (IsGap(entry.Value, part))
                Tell(entry.Value, $"{path}.{entry.Name}", "is empty.");
            else
                read.Add(name, Read(entry.Value, part, $"{path}.{entry.Name}"));
        }
        return read;
    }

    private object? ReadOther(JsonElement value, Type type, string path)
    {
        try
        {
            return value.Deserialize(type, StrictJson.Options) ?? Miss(value, type, path, "is empty.");
        }
        catch (JsonException wrong)
        {
            return Miss(value, type, path + wrong.Path?.TrimStart('$'), StrictJson.SentenceOf(wrong));
        }
    }

    private static Plan Describe(Type type)
    {
        // The public constructor with the most parameters makes the record. Its parameters must
        // come first in the plan, because ReadRecord passes it the first Taken values.
        ConstructorInfo? constructor = type.GetConstructors().MaxBy(constructor => constructor.GetParameters().Length);
        ParameterInfo[] parameters = constructor?.GetParameters() ?? [];
        OrderedDictionary<string, Field> fields = [];
        foreach (ParameterInfo taken in parameters)
            fields.Add(
                taken.Name!,
                new(
                    fields.Count,
                    taken.Name!,
                    taken.ParameterType,
                    !taken.HasDefaultValue,
                    () => new NullabilityInfoContext().Create(taken),
                    taken.HasDefaultValue ? taken.DefaultValue : null
                )
            );
        foreach (PropertyInfo property in type.GetProperties())
            if (property.GetSetMethod() is not null)
                Add(property, property.PropertyType, () => new NullabilityInfoContext().Create(property), property.SetValue);
        foreach (FieldInfo field in type.GetFields())
            if (!field.IsInitOnly && !field.IsStatic)
                Add(field, field.FieldType, () => new NullabilityInfoContext().Create(field), field.SetValue);
        return new(constructor, parameters.Length, fields);

        void Add(MemberInfo member, Type type, Func<NullabilityInfo> nullability, Action<object, object?> set)
        {
            if (member.IsDefined(typeof(JsonIgnoreAttribute)))
                return;
            // A positional record's property bears the name of its constructor parameter and is
            // already there. TryAdd then changes nothing, so the constructor keeps the field and
            // the indices have no gaps.
            fields.TryAdd(
                member.Name,
                new(fields.Count, member.Name, type, member.IsDefined(typeof(RequiredMemberAttribute)), nullability, Set: set)
            );
        }
    }

    /// <summary>Reports a fault, and returns an empty value in place of the wrong one.</summary>
    private object? Miss(JsonElement where, Type type, string path, string reason)
    {
        Tell(where, path, reason);
        if (type == typeof(string))
            return "";
        if (type.IsValueType)
            return Nullable.GetUnderlyingType(type) is null ? RuntimeHelpers.GetUninitializedObject(type) : null;
        // An empty text is read as the type, with a silent listener because the fault has been
        // told already. A record that requires a string and an int thus gets an empty text and 0.
        return new RecordReader(PartsOf(type).Length == 1 ? "[]"u8.ToArray() : "{}"u8.ToArray(), static (_, _, _) => { }).Read(type);
    }

    private void Tell(JsonElement where, string path, string reason)
    {
        file.Span.Overlaps(JsonMarshal.GetRawUtf8Value(where), out int offset);
        fault(file.Span[..offset].Count((byte)'\n') + 1, path, reason);
    }

    /// <summary>
    /// Null means that the text doesn't fit the type. IsDefined accepts exact names only, so a text
    /// like 2, which Enum.Parse would take as a number, is refused.
    /// </summary>
    private static object? Named(string text, Type type) =>
        type == typeof(string) ? text
        : IsId(type) ? Activator.CreateInstance(type, text)
        : type.IsEnum && Enum.IsDefined(type, text) ? Enum.Parse(type, text)
        : null;

    /// <summary>
    /// A string is enumerable but not generic, so it has no parts.
    /// </summary>
    private static Type[] PartsOf(Type type) =>
        type.IsArray ? [type.GetElementType()!]
        : type.IsGenericType && type.IsAssignableTo(typeof(IEnumerable)) ? type.GetGenericArguments()
        : [];

    /// <summary>
    /// Abstract types can't be created here and go to the serializer, as do enums whose name Named
    /// didn't accept.
    /// </summary>
    private static bool IsRecord(Type type) =>
        type == typeof(Vector2)
        || type.Namespace!.StartsWith(nameof(Viruzurive), StringComparison.Ordinal) && !type.IsAbstract && !type.IsEnum && !IsId(type);

    private static bool IsId(Type type) => type.IsGenericType && type.GetGenericTypeDefinition() == typeof(Id<>);

    private static bool IsGap(JsonElement element, Type type) =>
        element.ValueKind == JsonValueKind.Null
        && Nullable.GetUnderlyingType(type) is null
        && type.Namespace?.StartsWith("System.Text.Json", StringComparison.Ordinal) != true;
}
