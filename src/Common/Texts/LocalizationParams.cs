using System.Globalization;
using Viruzurive.Common.Lifetime;

namespace Viruzurive.Common.Texts;

/// <summary>What stands in the places "{name}" of a text.</summary>
public sealed class LocalizationParams : ObjectUnderProfiler
{
    public const string DEFAULT_COLOR = "#ffd83c";

    private readonly OrderedDictionary<string, string> placeholders = [];

    public IReadOnlyDictionary<string, string> values => placeholders;

    public void Add(string name, string value, string? color = null) => placeholders["{" + name + "}"] = Colorize(value, color);

    /// <summary>Numbers are shown without their sign: the text says whether something is lost or won.</summary>
    public void Add(string name, int value, string? color = null) =>
        Add(name, Math.Abs((long)value).ToString(CultureInfo.InvariantCulture), color);

    public static string Colorize(string text, string? color) => string.IsNullOrEmpty(color) ? text : $"<color={color}>{text}</color>";
}
