/*
 * Tests the editing of text without a field or a window: moving the caret, selecting, erasing and
 * inserting. The first test plays a string of key signs on the editor and compares text and caret
 * in one string; the second checks how pasted text is cleaned and cut to the limit.
 */
namespace Viruzurive.Tests.Engine.Controls;

public sealed class TextEditorTests
{
    private readonly TextEditor editor = new();

    // Keys: < > one letter, [ ] a word, { } with selection, - and + erase before and behind the caret, = selects all.
    [Theory]
    [InlineData("one two", "", "one two|")]
    [InlineData("one two", "[x", "one x|two")]
    [InlineData("one two", "[-", "one|two")]
    [InlineData("one two", "[+", "one |wo")]
    [InlineData("one two", "<{{x", "one x|o")]
    [InlineData("one two", "{{<x", "one tx|wo")] // what was selected is left at its beginning
    [InlineData("one two", "{{>x", "one twox|")]
    [InlineData("one two", "=x", "x|")]
    [InlineData("one two", "=-", "|")]
    [InlineData("a😀b", "<-", "a|b")] // two halves of one character go together
    [InlineData("a😀b", "<<x", "ax|😀b")]
    public void Keys_move_select_and_erase(string text, string keys, string expected)
    {
        // SetText leaves the caret at the end, so keys like "<" count from there: in "one two",
        // "<{{" selects "tw", and x takes its place.
        editor.SetText(text);
        foreach (char key in keys)
            _ = key switch
            {
                '<' or '>' => Step(key == '<' ? -1 : 1, false, false),
                '[' or ']' => Step(key == '[' ? -1 : 1, true, false),
                '{' or '}' => Step(key == '{' ? -1 : 1, false, true),
                '-' or '+' => editor.Erase(key == '-' ? -1 : 1, byWord: false),
                '=' => SelectAll(),
                _ => editor.Insert(key.ToString()),
            };
        // The caret is an index into the string, so a bar inserted there shows both results at
        // once.
        Assert.Equal(expected, editor.text.Insert(editor.caret, "|"));
    }

    /// <summary>
    /// A limit of 0 means none. With 5, "abc" has room for "de" only; with 4, one place is left,
    /// too few for a character that takes two.
    /// </summary>
    [Theory]
    [InlineData(5, false, "abc", "defgh", "abcde")]
    [InlineData(0, false, "", "two\nlines\t", "two lines")]
    [InlineData(0, true, "", "two\r\nlines", "two\nlines")]
    [InlineData(4, false, "abc", "😀", "abc")] // half a character is none
    public void What_is_pasted_must_be_allowed_and_fit(int limit, bool manyLines, string before, string pasted, string expected)
    {
        (editor.limit, editor.manyLines) = (limit, manyLines);
        editor.SetText(before);
        editor.Insert(pasted);
        Assert.Equal(expected, editor.text);
    }

    /// <summary>
    /// The arms of a switch expression need a common type, so this and SelectAll return a bool that
    /// nobody reads.
    /// </summary>
    private bool Step(int direction, bool byWord, bool selects)
    {
        editor.Step(direction, byWord, selects);
        return true;
    }

    private bool SelectAll()
    {
        editor.SelectAll();
        return true;
    }
}
