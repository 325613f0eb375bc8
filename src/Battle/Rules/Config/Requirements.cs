using System.Globalization;
using Viruzurive.Common.Content;

namespace Viruzurive.Battle.Rules.Config;

/// <summary>What the spell book asks for, written "gold:100, gems_5".</summary>
public static class Requirements
{
    public const string Free = "free";

    /// <summary>Reads requirements from their text. A "free" anywhere in it means that nothing is asked for.</summary>
    public static OrderedDictionary<string, int> Parse(string requirements)
    {
        OrderedDictionary<string, int> parsed = [];
        foreach (string item in requirements.Replace(" ", "", StringComparison.Ordinal).Split(',', StringSplitOptions.RemoveEmptyEntries))
        {
            if (item == Free)
                return new() { [Free] = 0 };
            string[] parts = item.Split(item.Contains(':') ? ':' : '_');
            if (parts.Length > 1)
                parsed[parts[0]] = int.TryParse(parts[1], NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out int amount)
                    ? amount
                    : 0;
        }
        return parsed;
    }
}

/// <summary>Marks a text with requirements of one kind.</summary>
public sealed class RequiresAttribute<TKind> : HoldsIdsAttribute
    where TKind : Kind
{
    public override object Read(string text) =>
        Requirements.Parse(text).Keys.Where(name => name != Requirements.Free).Select(name => new Id<TKind>(name)).ToArray();
}
