using System.Text.RegularExpressions;

namespace Viruzurive.Music.Notation;

/// <summary>
/// A figure of one bar that follows the chords: either single degrees from a floor upwards,
/// or whole chords whose voices move as little as they can.
/// </summary>
public sealed partial record Pattern(int Floor, int Ceiling, int Voices, IReadOnlyList<string> Tokens)
{
    /// <summary>Reads "from D3: 1e 5 8" or "voices 3 A3-D5: xh.".</summary>
    public static Pattern Parse(string text)
    {
        Match match = Form().Match(text);
        if (!match.Success)
            throw new FormatException($"'{text}' is no pattern.");
        string[] tokens = match.Groups["tokens"].Value.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        return match.Groups["from"].Success
            ? new Pattern(Pitch.Parse(match.Groups["from"].Value), 127, 0, tokens)
            : new Pattern(
                Pitch.Parse(match.Groups["low"].Value),
                Pitch.Parse(match.Groups["high"].Value),
                int.Parse(match.Groups["voices"].Value),
                tokens
            );
    }

    [GeneratedRegex(@"^(from (?<from>\S+)|voices (?<voices>\d) (?<low>\w#?\d)-(?<high>\w#?\d))\s*:(?<tokens>.+)$")]
    private static partial Regex Form();
}
