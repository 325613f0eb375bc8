using Viruzurive.Engine.Drawing;
using Viruzurive.Engine.Pictures;

namespace Viruzurive.Engine.Canvas;

/// <summary>Shows a sprite. Without one nothing is seen.</summary>
public sealed class Image : Graphic, IFlammable
{
    private float filled = 1;

    public Sprite? sprite { get; set; }

    /// <summary>
    /// Whether the sprite keeps its own size instead of filling the rectangle. It is placed with its pivot on that of the rectangle.
    /// </summary>
    public bool keepsSize { get; set; }

    /// <summary>The visible share of the picture, from 0 to 1. Bars are pictures that are shown in part.</summary>
    public float fillAmount
    {
        get => filled;
        set => filled = Math.Clamp(value, 0, 1);
    }
    public FillOrigin fillOrigin { get; set; }

    public Flame? flame { get; set; }

    public void SetNativeSize()
    {
        if (sprite is not null)
            rectangle.size = sprite.size;
    }

    protected internal override void Draw(CanvasPainter painter, in Matrix3x2 place)
    {
        if (sprite is null || filled <= 0)
            return;
        Rectangle area = rectangle.rect;
        if (flame is not null)
            painter.batch.flame = flame;
        if (filled < 1)
        {
            Rectangle before = painter.Clip(Seen(area), place);
            painter.Draw(sprite, Shown(area), place, LookFor(painter));
            painter.Unclip(before);
        }
        else
            painter.Draw(sprite, Shown(area), place, LookFor(painter));
        if (flame is not null)
            painter.batch.flame = null;
    }

    private Rectangle Shown(Rectangle area) =>
        keepsSize ? new(area.Lower + (area.Size - sprite!.size) * rectangle.pivot, sprite.size) : area;

    private Rectangle Seen(Rectangle area)
    {
        Vector2 size = fillOrigin is FillOrigin.Left or FillOrigin.Right
            ? area.Size with
            {
                X = area.Width * filled,
            }
            : area.Size with
            {
                Y = area.Height * filled,
            };
        return fillOrigin is FillOrigin.Left or FillOrigin.Bottom ? new(area.Lower, size) : new(area.Upper - size, size);
    }
}
