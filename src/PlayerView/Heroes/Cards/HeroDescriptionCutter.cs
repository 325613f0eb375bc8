using System.Globalization;

namespace Viruzurive.PlayerView.Heroes.Cards;

/// <summary>A hero's story is written in parts, and goes on as he rises: "&lt;lvl=5&gt;" begins what a hero of level 5 may be asked about.</summary>
/// <param name="moreInfoAppendStringFormat">Says with {0} at which level it goes on.</param>
public sealed class HeroDescriptionCutter(string moreInfoAppendStringFormat) : ObjectUnderProfiler
{
    private const string Marker = "<lvl=";

    public string CutDescription(string description, int level)
    {
        int marker = description.IndexOf(Marker, StringComparison.Ordinal);
        if (marker < 0)
            return description;
        string told = description[..marker];
        while (true)
        {
            int end = description.IndexOf('>', marker);
            // Whoever wrote it wrong would rather see it than lose it.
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
