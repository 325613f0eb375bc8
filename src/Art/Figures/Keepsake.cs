using SkiaSharp;
using Viruzurive.Art.Baking;
using Viruzurive.Art.Drawing;

namespace Viruzurive.Art.Figures;

/// <summary>The thing that a beaten fighter leaves behind: what he held, leaning with its head to the left.</summary>
public static class Keepsake
{
    private const float Lean = 68;

    /// <summary>How far below the wrist a thing lies in the hand.</summary>
    private const float Below = 14;
    private const float Ink = 4.4f;

    /// <param name="unitsHigh">How high a fighter of usual size is shown, in the units of the place.</param>
    /// <returns>None for somebody who held nothing that can stand alone.</returns>
    public static Artwork? Of(FighterDesign fighter, float unitsHigh)
    {
        if (
            ((HeldThing[])[fighter.Main, fighter.Off]).FirstOrDefault(thing => !thing.HasHand && EndOf(thing, fighter.Dyes) > 0)
            is not { } left
        )
            return null;
        float end = EndOf(left, fighter.Dyes);
        return new StandingDrawing("keepsake", pen =>
            pen.Placed(0, 0, () => pen.Placed(-end, -Below, () => pen.Inked(ink => left.Draw(ink, fighter.Dyes), Ink)), degrees: Lean)
        )
        {
            UnitsPerPaper = unitsHigh / FigureBaker.UnitsHigh * fighter.Size,
        };
    }

    // How far the thing reaches beyond the hand: on that end it stands.
    private static float EndOf(HeldThing thing, Dyes dyes)
    {
        using SKNoDrawCanvas nothing = new(1, 1);
        using Pen sketch = new(nothing);
        thing.Draw(sketch, dyes);
        return sketch.Outline.Select(static path => path.TightBounds.Right).DefaultIfEmpty(0).Max();
    }
}
