using Viruzurive.Engine.Drawing;
using Viruzurive.Engine.Pictures;
using Viruzurive.Engine.Text;

namespace Viruzurive.Engine.Canvas;

/// <summary>The tools with which a graphic draws itself.</summary>
public sealed class CanvasPainter
{
    private readonly Lazy<TextPainter> texts;

    internal CanvasPainter(Batch batch, Lazy<TextPainter> texts)
    {
        (this.batch, this.texts) = (batch, texts);
    }

    public Batch batch { get; }

    /// <summary>How much of a graphic the groups above it let be seen.</summary>
    public float alpha { get; internal set; } = 1;

    /// <summary>Draws the sprite so that it fills the area. The edges that its cuts mark keep their size.</summary>
    public void Draw(Sprite sprite, Rectangle area, in Matrix3x2 place, in Look look) =>
        batch.Draw(sprite.texture, sprite.picture, area, place, look);

    public void Draw(TextBlock text, in Matrix3x2 place, in Look look) => texts.Value.Draw(text, place, look);

    /// <summary>Limits the following drawing to the area, until the returned value is passed to <see cref="Unclip"/>.</summary>
    public Rectangle Clip(Rectangle area, in Matrix3x2 place)
    {
        Rectangle before = batch.clip,
            seen = new Corners(area, place).Bounds;
        Vector2 lower = Vector2.Round(seen.Lower);
        batch.clip = before.Common(Rectangle.Between(lower, Vector2.Round(seen.Upper)));
        return before;
    }

    public void Unclip(Rectangle before) => batch.clip = before;
}
