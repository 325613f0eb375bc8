/*
 * Holds four edge widths, sums opposite ones for measuring and cuts them off a rectangle.
 */
namespace Viruzurive.Engine.Canvas.Layouts;

public readonly record struct Margins(float Left, float Bottom, float Right, float Top)
{
    public Margins(float all)
        : this(all, all, all, all) { }

    public Margins(float across, float down)
        : this(across, down, across, down) { }

    public float Across => Left + Right;
    public float Down => Bottom + Top;

    /// <summary>
    /// With Left 10 and Right 20, an area from 0 to 100 keeps 10 to 80.
    /// </summary>
    public Rectangle Within(Rectangle area) =>
        Rectangle.Between(area.Lower + new Vector2(Left, Bottom), area.Upper - new Vector2(Right, Top));
}
