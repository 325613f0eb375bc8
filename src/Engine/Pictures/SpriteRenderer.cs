/*
 * Draws a sprite, or nothing while there is none, over the same Area from which bounds is taken,
 * so that culling by bounds fits what is painted.
 */
namespace Viruzurive.Engine.Pictures;

/// <summary>Shows one picture at its object's place.</summary>
public sealed class SpriteRenderer : Renderer, IFlammable
{
    private Sprite? shown;
    private Vector2? fixedSize;

    public Sprite? sprite
    {
        get => shown;
        set
        {
            if (shown == value)
                return;
            shown = value;
            MarkChanged();
        }
    }

    /// <summary>The size in units at which the picture is shown, in place of its own.</summary>
    public Vector2? size
    {
        get => fixedSize;
        set
        {
            fixedSize = value;
            MarkChanged();
        }
    }

    public Drawing.Flame? flame { get; set; }

    public override Rectangle bounds => shown is null ? default : new Drawing.Corners(Area, transform.localToWorld).Bounds;

    private Rectangle Area
    {
        get
        {
            Rectangle own = shown!.bounds;
            if (fixedSize is not { } wanted)
                return own;
            // Shadows lie outside of the sprite's size but inside its bounds, so they stretch too:
            // a 2 by 1 picture shown at 4 by 1 doubles its whole width.
            Vector2 grown = wanted / shown.size;
            return new(own.Lower * grown, own.Size * grown);
        }
    }

    protected internal override void Draw(WorldPainter painter)
    {
        if (shown is null)
            return;
        if (flame is not null)
            painter.Batch.flame = flame;
        painter.Draw(shown, Area, transform.localToWorld, look);
        // The batch is shared, so a flame left on it would also reach the pictures drawn next.
        if (flame is not null)
            painter.Batch.flame = null;
    }
}
