namespace Viruzurive.Engine.Canvas.Layouts;

/// <summary>
/// Puts the object's corner on a whole pixel. What lies in a centred window is rounded alike then, and keeps its even gaps.
/// </summary>
public sealed class WholePixels : LayoutRule
{
    private const float Unseen = .01f;

    protected override void Apply()
    {
        Vector2 corner = rectangle.ToWorld(rectangle.rect.Lower),
            off = new Vector2(MathF.Floor(corner.X + .5f), MathF.Floor(corner.Y + .5f)) - corner;
        if (off.LengthSquared() > Unseen * Unseen)
            rectangle.position += new Vector3(off, 0);
    }
}
