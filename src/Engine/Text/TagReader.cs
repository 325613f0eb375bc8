/*
 * Walks once through a text and refills the caller's list with signs. Read offers each bracket to
 * TakeTag, and what that refuses goes letter by letter to AddLetter, which picks the face,
 * measures and decides about line breaks. TakeTag changes the colours and the two counters, and
 * the letters after it obey them. AddLetter may also change signs already listed, for kerning,
 * punctuation after pictures and ranges of numbers.
 */
using System.Text;
using Viruzurive.Common.Logging;
using Viruzurive.Engine.Drawing;

namespace Viruzurive.Engine.Text;

/// <summary>
/// Splits a text into signs. It understands &lt;color=#..&gt;, &lt;b&gt;, &lt;br&gt;, &lt;nobr&gt; and &lt;sprite ..&gt; in any case;
/// whatever else stands in brackets is text.
/// </summary>
internal sealed class TagReader(Fonts fonts, IInlinePictures? pictures)
{
    /// <summary>
    /// The last colour is the one in force, so closing a tag brings back the one around it.
    /// </summary>
    private readonly List<Tint> colours = [];
    private int bold;
    private int unbroken;

    /// <param name="plain">Whether tags are shown as text, for what players type.</param>
    public void Read(string text, Face face, List<Sign> signs, bool plain = false)
    {
        // The state is reset for each text, so a tag left open doesn't reach into the next one.
        signs.Clear();
        colours.Clear();
        bold = unbroken = 0;
        for (int at = 0; at < text.Length; )
        {
            // Without a closing bracket the end is -1, and the "<" is read as a letter.
            int end = !plain && text[at] == '<' ? text.IndexOf('>', at) : -1;
            if (end > 0 && TakeTag(text.AsSpan(at + 1, end - at - 1), signs))
            {
                at = end + 1;
                continue;
            }
            // A pair of surrogates takes two chars and makes one letter. A lone one yields the
            // replacement character and a length of 1, so the loop still moves on.
            Rune.DecodeFromUtf16(text.AsSpan(at), out Rune rune, out int length);
            at += length;
            if (rune.Value == '\n')
                signs.Add(new() { EndsLine = true });
            else if (rune.Value != '\r')
                AddLetter(rune, bold > 0 && face == Face.Body ? Face.Bold : face, IsHyphen(rune) && IsWithinWord(text, at), signs);
        }
    }

    private void AddLetter(Rune rune, Face face, bool breaksWord, List<Sign> signs)
    {
        face = fonts.FindFor(rune, face);
        (ushort glyph, float advance) = fonts[face].Measure(rune);
        // Glyph numbers and kerning hold only within one face, so a change of face brings no
        // kerning. The sign is a copy of a struct and must be written back.
        if (signs.Count > 0 && signs[^1] is { IsPicture: false, EndsLine: false } before && before.Face == face)
        {
            before.Advance += fonts[face].Kern(before.Glyph, glyph);
            signs[^1] = before;
        }
        else if (signs.Count > 0 && signs[^1] is { IsPicture: true } picture && rune.Value is '.' or ',' or ';' or ':' or '?' or '!')
        {
            picture.EndsClosely = true;
            signs[^1] = picture;
        }
        // A no-break space counts as white space too, so it is excluded by name.
        bool mayBreak = unbroken == 0 && (breaksWord || Rune.IsWhiteSpace(rune) && rune.Value != '\u00A0');
        // This is the space after the hyphen. The one before it was already allowed to break, so
        // that is taken back in the list.
        if (mayBreak && signs is [.., { Rune: var end }, { IsSpace: true } gap, { Rune.Value: '-' }] && Rune.IsDigit(end))
        {
            // A range such as "1 - 2" stays on one line.
            gap.MayBreak = mayBreak = false;
            signs[^2] = gap;
        }
        // Binds is worked out before the sign is added, while the list still ends with the word
        // before this space.
        signs.Add(
            new()
            {
                Rune = rune,
                Face = face,
                Glyph = glyph,
                Advance = advance,
                Colour = colours.Count > 0 ? colours[^1] : null,
                MayBreak = mayBreak,
                Binds = mayBreak && !breaksWord && ShortWords.StandAtEndOf(signs),
            }
        );
    }

    private static bool IsHyphen(Rune rune) => rune.Value is '-' or '\u2013' or '\u2014';

    /// <summary>Whether a word may be broken here: enough of it has to stand on both sides, unlike the end of "кто-то".</summary>
    private static bool IsWithinWord(string text, int next) =>
        next >= 2
        && next + 2 < text.Length
        && char.IsLetter(text[next - 2])
        && char.IsLetter(text[next])
        && char.IsLetter(text[next + 1])
        && char.IsLetter(text[next + 2]);

    /// <summary>
    /// Returns false for a tag it doesn't know, or a colour it can't parse, and Read then shows the
    /// bracket as text.
    /// </summary>
    private bool TakeTag(ReadOnlySpan<char> tag, List<Sign> signs)
    {
        if (Is(tag, "br") || Is(tag, "br/"))
            signs.Add(new() { EndsLine = true });
        else if (Is(tag, "b"))
            bold++;
        else if (Is(tag, "/b"))
            bold--;
        else if (Is(tag, "nobr"))
            unbroken++;
        else if (Is(tag, "/nobr"))
            unbroken--;
        else if (Is(tag, "/color"))
            EndColour();
        else if (tag.StartsWith("color=", StringComparison.OrdinalIgnoreCase) && Tint.TryParse(tag[6..].Trim('"'), out Tint colour))
            colours.Add(colour);
        else if (tag.StartsWith("sprite", StringComparison.OrdinalIgnoreCase))
            AddPicture(tag[6..], signs);
        else
            return false;
        return true;
    }

    private void EndColour()
    {
        // An end tag without a beginning is ignored.
        if (colours.Count > 0)
            colours.RemoveAt(colours.Count - 1);
    }

    /// <summary>
    /// For &lt;sprite="currencies" index=2&gt; the sheet is "currencies" and, as there is no name,
    /// the picture is "2".
    /// </summary>
    private void AddPicture(ReadOnlySpan<char> tag, List<Sign> signs)
    {
        string sheet = tag.StartsWith('=') ? Value(tag[1..]) : "",
            name = After(tag, "name="),
            picture = name.Length > 0 ? name : After(tag, "index=");
        // An unknown picture is logged but still gets its sign, which Sign.Width makes as wide as
        // the text's size.
        Sign sign = new() { IsPicture = true, Picture = pictures?.Find(sheet, picture) };
        if (sign.Picture is null)
            Log.Error($"TagReader.AddPicture ~ no picture for the text [{sheet}/{picture}]");
        signs.Add(sign);
    }

    private static string After(ReadOnlySpan<char> tag, string field)
    {
        int at = tag.IndexOf(field, StringComparison.OrdinalIgnoreCase);
        return at < 0 ? "" : Value(tag[(at + field.Length)..]);
    }

    /// <summary>
    /// A quoted value may contain spaces and ends at the next quote, a bare one at the first space.
    /// Without such an end, all the rest is taken.
    /// </summary>
    private static string Value(ReadOnlySpan<char> from)
    {
        bool isQuoted = from.StartsWith('"');
        if (isQuoted)
            from = from[1..];
        int end = from.IndexOf(isQuoted ? '"' : ' ');
        return (end < 0 ? from : from[..end]).ToString();
    }

    private static bool Is(ReadOnlySpan<char> tag, string name) => tag.Equals(name, StringComparison.OrdinalIgnoreCase);
}
