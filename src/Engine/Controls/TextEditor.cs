using System.Text;

namespace Viruzurive.Engine.Controls;

/// <summary>A text that is being typed: where the caret stands, what is selected, and what the keys do to both. Knows no window.</summary>
public sealed class TextEditor
{
    public string text { get; private set; } = "";
    public int caret { get; private set; }

    /// <summary>
    /// The end of the selection that stays where it is while the caret moves. When nothing is selected, it is where the caret is.
    /// </summary>
    public int anchor { get; private set; }

    /// <summary>The most characters; 0 sets no limit.</summary>
    public int limit { get; set; }
    public bool manyLines { get; set; }

    public int selectionStart => Math.Min(caret, anchor);
    public int selectionEnd => Math.Max(caret, anchor);
    public bool hasSelection => caret != anchor;
    public string selection => text[selectionStart..selectionEnd];

    public void SetText(string to)
    {
        text = Allowed(to, limit);
        caret = anchor = text.Length;
    }

    public void MoveTo(int place, bool selects)
    {
        caret = Math.Clamp(place, 0, text.Length);
        if (!selects)
            anchor = caret;
    }

    /// <summary>
    /// Moves the caret by one letter or one word. A single letter's step out of a selection goes to the selection's end on that side.
    /// </summary>
    public void Step(int direction, bool byWord, bool selects)
    {
        if (hasSelection && !selects && !byWord)
            MoveTo(direction < 0 ? selectionStart : selectionEnd, selects: false);
        else
            MoveTo(Next(direction, byWord), selects);
    }

    public void SelectAll() => (anchor, caret) = (0, text.Length);

    /// <returns>Whether the text has changed.</returns>
    public bool Insert(string more)
    {
        int start = selectionStart,
            kept = text.Length - (selectionEnd - start);
        string fitting = Allowed(more, limit > 0 ? Math.Max(0, limit - kept) : 0, none: limit > 0 && kept >= limit);
        if (fitting.Length == 0 && !hasSelection)
            return false;
        text = string.Concat(text.AsSpan(0, start), fitting, text.AsSpan(selectionEnd));
        caret = anchor = start + fitting.Length;
        return true;
    }

    public bool Erase(int direction, bool byWord)
    {
        if (!hasSelection)
            anchor = Next(direction, byWord);
        return hasSelection && Cut();
    }

    private bool Cut()
    {
        int start = selectionStart;
        text = text.Remove(start, selectionEnd - start);
        caret = anchor = start;
        return true;
    }

    private int Next(int direction, bool byWord)
    {
        int at = caret;
        if (byWord)
        {
            while (Beside(at, direction) is { } gap && char.IsWhiteSpace(gap))
                at += direction;
            while (Beside(at, direction) is { } letter && !char.IsWhiteSpace(letter))
                at += direction;
            return at;
        }
        // C# stores some characters in two halves. The caret never stops between them.
        at += direction;
        if (at > 0 && at < text.Length && char.IsLowSurrogate(text[at]))
            at += direction;
        return Math.Clamp(at, 0, text.Length);
    }

    private char? Beside(int at, int direction)
    {
        int index = direction > 0 ? at : at - 1;
        return index >= 0 && index < text.Length ? text[index] : null;
    }

    private string Allowed(string from, int most, bool none = false)
    {
        if (none)
            return "";
        StringBuilder kept = new(from.Length);
        foreach (Rune rune in from.EnumerateRunes())
        {
            if (most > 0 && kept.Length + rune.Utf16SequenceLength > most)
                break;
            if (rune.Value == '\n' && !manyLines)
                kept.Append(' ');
            else if (rune.Value == '\n' || !Rune.IsControl(rune))
                kept.Append(rune);
        }
        return kept.ToString();
    }
}
