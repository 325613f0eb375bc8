using System.Text;

namespace Viruzurive.Engine.Text;

/// <summary>Words of up to three letters that belong to the next one, so that a line shouldn't end in them.</summary>
internal static class ShortWords
{
    private const string All =
        " а в и к о с у во до за из ко на не ни но об от по со без для над под при про a i an at by in of on to for the ";

    /// <returns>Whether one of them is the last word so far.</returns>
    public static bool StandAtEndOf(List<Sign> signs)
    {
        Span<char> word = [' ', ' ', ' ', ' ', ' '];
        int start = word.Length - 1;
        for (int at = signs.Count - 1; at >= 0 && !IsBefore(signs[at]); at--)
        {
            Rune rune = signs[at].Rune;
            if (start == 1 || !rune.IsBmp || !Rune.IsLetter(rune))
                return false;
            word[--start] = (char)Rune.ToLowerInvariant(rune).Value;
        }
        return start < word.Length - 1 && All.AsSpan().Contains(word[(start - 1)..], StringComparison.Ordinal);
    }

    private static bool IsBefore(in Sign sign) => sign.IsPicture || sign.EndsLine || sign.IsSpace || sign.Rune.Value is '«' or '"' or '(';
}
