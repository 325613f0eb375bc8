/*
 * Paints a label's selection and caret as plain rectangles in the coordinates of its text. Draw
 * takes its state from Marked, Selection and Caret, builds one matrix out of the label's position
 * and its own, and hands it on. DrawSelection makes a rectangle for each line, and Fill brings
 * every rectangle to whole pixels.
 */
using Viruzurive.Engine.Canvas;
using Viruzurive.Engine.Drawing;
using Viruzurive.Engine.Text;

namespace Viruzurive.Engine.Controls;

/// <summary>The selection and the caret of a text field, drawn behind its letters.</summary>
public sealed class TextMarks : Graphic
{
    private const float CaretWidth = 2;

    /// <summary>The colour of the selection; the caret has the graphic's own colour.</summary>
    public Vector4 selectionColor { get; set; } = new(.25f, .65f, .6f, .35f);

    internal Label? Marked { get; set; }
    /// <summary>
    /// Must be in ascending order: (5, 2) draws nothing, just as the empty (2, 2).
    /// </summary>
    internal (int From, int Until) Selection { get; set; }
    /// <summary>
    /// Null hides the caret, whereas 0 still draws one.
    /// </summary>
    internal int? Caret { get; set; }

    protected internal override void Draw(CanvasPainter painter, in Matrix3x2 place)
    {
        if (Marked is null)
            return;
        // The offset uses local positions alone, so label and marks need the same parent.
        TextBlock text = Marked.block;
        // The text and its marks are both laid out from the label's own corner.
        Matrix3x2 toScreen =
            Matrix3x2.CreateTranslation(
                text.area.Lower
                    + new Vector2(Marked.transform.localPosition.X, Marked.transform.localPosition.Y)
                    - new Vector2(transform.localPosition.X, transform.localPosition.Y)
            ) * place;
        if (Selection.From < Selection.Until)
            DrawSelection(painter, text, toScreen);
        if (Caret is { } gap)
            Fill(
                painter,
                new(TextCaret.PlaceOf(text, gap) - new Vector2(CaretWidth / 2, 0), new(CaretWidth, text.fontSize * 1.1f)),
                toScreen,
                color
            );
    }

    private void DrawSelection(CanvasPainter painter, TextBlock text, in Matrix3x2 toScreen)
    {
        int last = TextCaret.LineOf(text, Selection.Until);
        for (int line = TextCaret.LineOf(text, Selection.From); line <= last; line++)
        {
            Line marked = text.Lines[line];
            // Each line shows only its own share: 3 to 12 on a line from 5 to 10 becomes 5 to 10.
            float from = TextCaret.XOf(text, line, Math.Max(Selection.From, marked.From)),
                until = TextCaret.XOf(text, line, Math.Min(Selection.Until, marked.Until));
            Fill(painter, new(from, TextCaret.BottomOf(text, line), until - from, text.fontSize * 1.1f), toScreen, selectionColor);
        }
    }

    private static void Fill(CanvasPainter painter, Rectangle area, in Matrix3x2 toScreen, Vector4 colour)
    {
        Rectangle pixels = new Corners(area, toScreen).Bounds;
        // Rounding both edges lets rectangles with a common edge meet without a gap. From 10.1 to
        // 10.4 leaves width 0, which the minimum raises to one pixel.
        Vector2 lower = Vector2.Round(pixels.Lower);
        painter.batch.Fill(
            new(lower, Vector2.Max(Vector2.One, Vector2.Round(pixels.Upper) - lower)),
            new Tint(colour with { W = colour.W * painter.alpha })
        );
    }
}
