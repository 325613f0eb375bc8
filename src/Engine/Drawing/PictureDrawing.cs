using Viruzurive.Common.Pictures;

namespace Viruzurive.Engine.Drawing;

/// <summary>
/// Puts the pictures of an atlas on the screen, shadows and ornaments included.
/// Sharp ones come to lie on whole pixels wherever they are shown at the size at which they were baked.
/// </summary>
public static class PictureDrawing
{
    private const float Alike = .001f;
    private const float MostGrowth = 4; // what is stretched farther is a plain area with hard edges

    /// <summary>Draws a picture at its own size, its pivot at the origin of the place.</summary>
    public static void Draw(this Batch batch, Texture texture, Picture picture, in Matrix3x2 place, in Look look)
    {
        (PixelArea area, float unit) = (picture.Area, 1 / picture.PixelsPerUnit);
        Vector2 size = new Vector2(area.Width, area.Height) * unit;
        Corners to = new(new Rectangle(-picture.Pivot * size, size).Grown(picture.Bleed * unit), place);
        bool isSharp = IsSharp(texture, picture, place);
        if (isSharp)
            to = to.Moved(Vector2.Round(to.LowerLeft) - to.LowerLeft);
        batch.Draw(texture, texture.Cut(WithBleed(picture), isMixed: !isSharp), to, look, look.Tint);
    }

    /// <summary>
    /// Draws a picture so that it fills a box. The edges that its cuts mark keep their size; a picture without cuts is stretched as a
    /// whole.
    /// </summary>
    public static void Draw(this Batch batch, Texture texture, Picture picture, Rectangle box, in Matrix3x2 place, in Look look)
    {
        bool isSharp = IsSharp(texture, picture, place) && place is { M11: > 0, M22: > 0 };
        (Vector2 size, Matrix3x2 toScreen) = isSharp ? OnWholePixels(picture, box, place) : Free(picture, box, place);
        if (size.X <= 0 || size.Y <= 0)
            return;
        isSharp &= !IsResized(picture, size);

        Span<Strip> across = stackalloc Strip[Strip.Most],
            down = stackalloc Strip[Strip.Most];
        PixelArea area = picture.Area;
        Cut cut = picture.Cut;
        across = across[..Strip.Slice(across, area.X, area.Width, cut.Left, cut.Right, cut.Grain, picture.Bleed, size.X)];
        down = down[..Strip.Slice(down, area.Y, area.Height, cut.Top, cut.Bottom, cut.Grain, picture.Bleed, size.Y)];
        for (int row = 0; row < down.Length; row++)
        for (int column = 0; column < across.Length; column++)
        {
            (Strip h, Strip v) = (across[column], down[row]);
            // Only the edges of a picture have a grain and are put together from many strips. The middle is drawn as one piece.
            if (cut.Grain > 0 && row > 0 && row < down.Length - 1 && column > 0 && column < across.Length - 1)
            {
                if (row > 1 || column > 1)
                    continue;
                (h, v) = (h.UpTo(across[^2]), v.UpTo(down[^2]));
            }
            Rectangle to = new(h.To, size.Y - v.To - v.Size, h.Size, v.Size);
            // A plain pixel that is stretched and mixed would take in its neighbour's colour.
            Vector2 inset = isSharp ? default : new(h.IsStretched ? .5f : 0, v.IsStretched ? .5f : 0);
            batch.Draw(
                texture,
                texture.Cut(new(h.From, v.From, h.Length, v.Length), isMixed: !isSharp, inset),
                new Corners(to, toScreen),
                look,
                look.Tint
            );
        }
    }

    private static bool IsSharp(Texture texture, Picture picture, in Matrix3x2 place) =>
        texture.IsSharp
        && place is { M12: 0, M21: 0 }
        && MathF.Abs(MathF.Abs(place.M11) / picture.PixelsPerUnit - 1) < Alike
        && MathF.Abs(MathF.Abs(place.M22) / picture.PixelsPerUnit - 1) < Alike;

    // Whether an icon is drawn larger or smaller than it was baked. It is then drawn smoothly: with single pixels doubled, its lines would
    // be ragged.
    private static bool IsResized(Picture picture, Vector2 size)
    {
        if (picture.Cut is not { Left: 0, Right: 0, Top: 0, Bottom: 0 })
            return false;
        Vector2 growth = size / new Vector2(picture.Area.Width, picture.Area.Height);
        return size.X != picture.Area.Width && size.Y != picture.Area.Height && MathF.Max(growth.X, growth.Y) < MostGrowth;
    }

    private static (Vector2 Size, Matrix3x2 ToScreen) OnWholePixels(Picture picture, Rectangle box, in Matrix3x2 place)
    {
        Vector2 lower = Vector2.Round(Vector2.Transform(box.Lower, place)),
            size = Vector2.Round(Vector2.Transform(box.Upper, place)) - lower;
        // Rounding may add or take a pixel; a picture that can't be stretched without harm keeps its own size then.
        if (picture.Cut is { Left: 0, Right: 0 } && MathF.Abs(size.X - picture.Area.Width) <= 1)
            size.X = picture.Area.Width;
        if (picture.Cut is { Top: 0, Bottom: 0 } && MathF.Abs(size.Y - picture.Area.Height) <= 1)
            size.Y = picture.Area.Height;
        return (size, Matrix3x2.CreateTranslation(lower));
    }

    private static (Vector2 Size, Matrix3x2 ToScreen) Free(Picture picture, Rectangle box, in Matrix3x2 place)
    {
        Matrix3x2 toScreen = Matrix3x2.CreateScale(1 / picture.PixelsPerUnit);
        toScreen.Translation = box.Lower;
        return (box.Size * picture.PixelsPerUnit, toScreen * place);
    }

    private static PixelArea WithBleed(Picture picture)
    {
        (int x, int y, int width, int height) = picture.Area;
        int bleed = picture.Bleed;
        return new(x - bleed, y - bleed, width + 2 * bleed, height + 2 * bleed);
    }
}
