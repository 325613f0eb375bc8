using SkiaSharp;
using Viruzurive.Art.Drawing;
using Viruzurive.Common.Content;

namespace Viruzurive.Art.Titles;

/// <summary>Letters as shapes, for the few words that are pictures and the same in every language.</summary>
internal sealed class Lettering(ContentFolder content)
{
    private const string File = "fonts/GentiumBookPlus-Bold.ttf";

    /// <summary>The shapes of a text, one for each letter. All stand on the line y = 0, and the text's middle is x = 0.</summary>
    public IReadOnlyList<Shape> Write(string text, float size, float spacing)
    {
        using SKTypeface face = SKTypeface.FromFile(content.PathOf(File))
            ?? throw new FileNotFoundException("The titles' face is missing.", File);
        using SKFont font = new(face, size);
        float[] widths = [.. text.Select(letter => font.MeasureText(letter.ToString()) + spacing)];
        float x = -(widths.Sum() - spacing) / 2;
        List<Shape> letters = [];
        for (int i = 0; i < text.Length; i++)
        {
            letters.Add(new Shape(font.GetTextPath(text[i].ToString(), new SKPoint(x, 0))));
            x += widths[i];
        }
        return letters;
    }
}
