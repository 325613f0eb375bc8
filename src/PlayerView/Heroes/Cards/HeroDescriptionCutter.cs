using System.Globalization;

namespace Viruzurive.PlayerView.Heroes.Cards;

/// <summary>
/// Cuts a hero's story to the parts that his level has unlocked. "&lt;lvl=5&gt;" begins the part for level 5. What stands before the first part
/// isn't told.
/// </summary>
/// <param name="moreInfoAppendStringFormat">The text after the last unlocked part; {0} is the level at which the story goes on.</param>
public sealed class HeroDescriptionCutter(string moreInfoAppendStringFormat) : ObjectUnderProfiler
{
    private const string Marker = "<lvl=";

    public string CutDescription(string description, int level)
    {
        int marker = description.IndexOf(Marker, StringComparison.Ordinal);
        if (marker < 0)
            return description;
        string told = "";
        while (true)
        {
            int end = description.IndexOf('>', marker);
            // A marker that is written wrong stays in the text, so that its author notices it.
            if (
                end < 0
                || !int.TryParse(
                    description.AsSpan(marker + Marker.Length, end - marker - Marker.Length),
                    CultureInfo.InvariantCulture,
                    out int from
                )
            )
                return told + description[marker..];
            if (from > level)
                return told.Length == 0
                    ? ""
                    : $"{told}<br>{moreInfoAppendStringFormat.Replace("{0}", from.ToString(CultureInfo.InvariantCulture))}";
            marker = description.IndexOf(Marker, end, StringComparison.Ordinal);
            if (marker < 0)
                return told + description[(end + 1)..];
            told += description[(end + 1)..marker];
        }
    }
}
