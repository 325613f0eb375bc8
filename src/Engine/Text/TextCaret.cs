namespace Viruzurive.Engine.Text;

/// <summary>
/// Finds the gaps between the letters of a plain text, where a caret can stand. They are counted as the text's characters are.
/// </summary>
internal static class TextCaret
{
    /// <summary>The foot of the gap, in the units of the text's area.</summary>
    public static Vector2 PlaceOf(TextBlock block, int gap)
    {
        int line = LineOf(block, gap);
        return new(XOf(block, line, gap), BottomOf(block, line));
    }

    public static int LineOf(TextBlock block, int gap)
    {
        ReadOnlySpan<Line> lines = block.Lines;
        int line = lines.Length - 1;
        while (line > 0 && lines[line].From > gap)
            line--;
        return line;
    }

    public static int GapAt(TextBlock block, Vector2 point)
    {
        ReadOnlySpan<Line> lines = block.Lines;
        int line = 0;
        while (line < lines.Length - 1 && point.Y < BottomOf(block, line))
            line++;
        return GapAt(block, line, point.X);
    }

    public static int GapAt(TextBlock block, int line, float x)
    {
        (int from, int until, _) = block.Lines[line];
        int first = FirstLetter(block, line);
        for (int i = from; i < until; i++)
        {
            Rectangle letter = block.letters[first + i - from].Place;
            if (x < letter.Middle.X)
                return i;
        }
        // The caret stays before the space at which a line was broken: behind it, it would stand on the next line.
        bool wrapped = line < block.Lines.Length - 1 && block.Lines[line + 1].From == until;
        return wrapped && until > from ? until - 1 : until;
    }

    public static float BottomOf(TextBlock block, int line) =>
        block.FirstBaseline - line * block.fontSize * block.style.LineHeight - Letter.Depth * block.fontSize;

    public static float XOf(TextBlock block, int line, int gap)
    {
        (int from, int until, _) = block.Lines[line];
        int first = FirstLetter(block, line);
        if (from == until)
            return block.area.Width * block.align.X;
        if (gap < until)
            return block.letters[first + gap - from].Place.Left;
        return block.letters[first + until - 1 - from].Place.Right;
    }

    // Finds the character with which a line begins. Line feeds count as characters, but are no letters.
    private static int FirstLetter(TextBlock block, int line)
    {
        int letters = 0;
        foreach (Line before in block.Lines[..line])
            letters += before.Until - before.From;
        return letters;
    }
}
