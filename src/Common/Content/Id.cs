using System.ComponentModel;
using System.Globalization;
using System.Text.Json.Serialization;
using Viruzurive.Common.Json;

namespace Viruzurive.Common.Content;

/// <summary>
/// Names a record of one kind, so that a hero's id is never taken for a spell's and <c>./check</c> finds every dead one. In the files it is
/// a plain text.
/// </summary>
[JsonConverter(typeof(IdConverterFactory)), TypeConverter(typeof(IdTextConverter))]
public readonly record struct Id<TKind>(string Text) : IId
    where TKind : Kind
{
    public bool isEmpty => string.IsNullOrEmpty(Text);
    Type IId.kind => typeof(TKind);

    public override string ToString() => Text ?? "";

    public static implicit operator string(Id<TKind> id) => id.ToString();
}

/// <summary>An id of any kind.</summary>
internal interface IId
{
    Type kind { get; }
}

/// <summary>Lets libraries that know nothing of ids read and write them as texts.</summary>
internal sealed class IdTextConverter(Type type) : TypeConverter
{
    public override bool CanConvertFrom(ITypeDescriptorContext? context, Type sourceType) => sourceType == typeof(string);

    public override bool CanConvertTo(ITypeDescriptorContext? context, Type? destinationType) => destinationType == typeof(string);

    public override object? ConvertFrom(ITypeDescriptorContext? context, CultureInfo? culture, object value) =>
        Activator.CreateInstance(type, value);

    public override object? ConvertTo(ITypeDescriptorContext? context, CultureInfo? culture, object? value, Type destinationType) =>
        value?.ToString();
}
