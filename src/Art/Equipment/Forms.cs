using Viruzurive.Art.Drawing;

namespace Viruzurive.Art.Equipment;

/// <summary>Outlines that several things share. Long ones stand upright, and the drawing that uses them turns them.</summary>
internal static class Forms
{
    public static readonly Shape Dome = "M-13,9 C-13,-8 -7,-11 0,-11 C7,-11 13,-8 13,9 Z",
        Bowl = "-8,5! -7.4,-5 0,-7 7.4,-5 8,5!",
        Brim = Shapes.Oval(0, 6, 16.6f, 4.6f),
        Coat = "M-5,-15 L5,-15 L12,-11 L16,3 L11,5 L9,-2 L12,16 L-12,16 L-9,-2 L-11,5 L-16,3 L-12,-11 Z",
        Plate = "M-7,-13 Q0,-7 7,-13 L12,-8 L11,4 Q8,15 0,16 Q-8,15 -11,4 L-12,-8 Z",
        Pole = Shapes.Box(-1.8f, -20, 3.6f, 40, 1),
        Cord = Loop(0, -9, 9, 8, 2),
        Strap = "M-17,-5 Q0,0 17,-5 L17,4 Q0,9 -17,4 Z";

    /// <summary>A ring that one can look through.</summary>
    public static Shape Loop(float x, float y, float wide, float high, float width) =>
        FormattableString.Invariant(
            $"M{x - wide},{y} a{wide},{high} 0 1,1 {2 * wide},0 a{wide},{high} 0 1,1 {-2 * wide},0 Z M{x - wide + width},{y} a{wide - width},{high - width} 0 1,0 {2 * (wide - width)},0 a{wide - width},{high - width} 0 1,0 {-2 * (wide - width)},0 Z"
        );

    public static Shape Hoop(float y, float radius, float width) => Loop(0, y, radius, radius, width);
}
