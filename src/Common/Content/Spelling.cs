namespace Viruzurive.Common.Content;

/// <summary>Finds what somebody meant who has mistyped a name.</summary>
internal static class Spelling
{
    /// <returns>None when nothing is similar enough.</returns>
    public static string? Closest(string word, IEnumerable<string> names)
    {
        string? closest = null;
        int least = Math.Max(1, word.Length / 3) + 1;
        foreach (string name in names)
            if (Math.Abs(name.Length - word.Length) < least && Distance(word, name) is int distance && distance < least)
                (closest, least) = (name, distance);
        return closest;
    }

    /// <summary>Writes the end of an error message that suggests a similar name; empty when there is none.</summary>
    public static string Hint(string word, IEnumerable<string> names) =>
        Closest(word, names) is { } meant ? $", but there is '{meant}'" : "";

    // How many letters are to be put in, left out or changed; capitals don't count.
    private static int Distance(string from, string to)
    {
        int[] row = [.. Enumerable.Range(0, to.Length + 1)];
        for (int i = 1; i <= from.Length; i++)
        {
            (int diagonal, row[0]) = (row[0], i);
            for (int j = 1; j <= to.Length; j++)
            {
                int change = diagonal + (char.ToUpperInvariant(from[i - 1]) == char.ToUpperInvariant(to[j - 1]) ? 0 : 1);
                diagonal = row[j];
                row[j] = Math.Min(change, Math.Min(row[j], row[j - 1]) + 1);
            }
        }
        return row[^1];
    }
}
