using Viruzurive.Engine.Drawing;
using Viruzurive.Engine.Text;

namespace Viruzurive.Engine.Pictures;

/// <summary>Draws in units of the world what one camera sees.</summary>
public sealed class WorldPainter(Batch batch, Lazy<TextPainter> texts)
{
    private const float MostGrowth = 4;

    private Matrix3x2 toScreen = Matrix3x2.Identity;

    public Batch Batch => batch;
    public Rectangle seen { get; private set; }
    public float pixelsPerUnit { get; private set; } = 1;

    /// <summary>The transformation from units of the world to pixels of the screen.</summary>
    public ref readonly Matrix3x2 view => ref toScreen;

    public void Draw(Sprite sprite, in Matrix3x2 place, in Look look) => Draw(sprite, sprite.bounds, place, look);

    /// <param name="area">Where the picture goes, as its own object sees it.</param>
    public void Draw(Sprite sprite, Rectangle area, in Matrix3x2 place, in Look look)
    {
        Corners to = new(area, place * toScreen);
        Vector2 across = to.UpperRight - to.LowerLeft,
            own = new(sprite.area.Width, sprite.area.Height);
        // A picture that is stretched a little is drawn smoothly. One that is stretched much farther is a plain area, whose edges have to
        // stay hard.
        bool isMixed = to.LowerLeft.Y != to.LowerRight.Y || across != own && MathF.Abs(across.X) < own.X * MostGrowth;
        batch.Draw(sprite.texture, sprite.texture.Cut(sprite.area, isMixed), to, look, look.Tint);
    }

    public void Draw(TextBlock text, in Matrix3x2 place, in Look look) => texts.Value.Draw(text, place * toScreen, look);

    internal void Look(Camera camera)
    {
        seen = camera.seen;
        pixelsPerUnit = camera.pixelSize.Y / seen.Height;
        toScreen = Matrix3x2.CreateTranslation(-seen.Lower) * Matrix3x2.CreateScale(pixelsPerUnit);
    }
}
