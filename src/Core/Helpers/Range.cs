using System.Globalization;

namespace Viruzurive.Core.Helpers;

/// <summary>Numbers as a person lists them: "1,3,5-7".</summary>
public sealed class Range
{
    private Range(IReadOnlyList<int> numbers)
    {
        this.numbers = numbers;
    }

    public IReadOnlyList<int> numbers { get; }

    /// <exception cref="ArgumentException">Some piece is neither a number nor two with a line between them.</exception>
    public static Range Parse(string str)
    {
        List<int> numbers = [];
        try
        {
            foreach (string piece in str.Split(','))
                if (piece.Contains('-'))
                    ParseInterval(piece, numbers);
                else
                    numbers.Add(ParseNumber(piece));
        }
        catch (Exception fault) when (fault is FormatException or OverflowException)
        {
            throw new ArgumentException($"Invalid range: {str}.", fault);
        }
        return new(numbers);
    }

    private static void ParseInterval(string piece, List<int> numbers)
    {
        string[] ends = piece.Split('-');
        int last = ParseNumber(ends[1]);
        for (long number = ParseNumber(ends[0]); number <= last; number++)
            numbers.Add((int)number);
    }

    private static int ParseNumber(string piece) => int.Parse(piece.Trim(), NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture);
}
