/*
 * Gives the sheets a simple way to compose pictures with the engine, on a screen that isn't shown.
 * The constructor opens the screen and begins a batch on it; Add then registers atlases, whose
 * pictures Place and Stand find by name. Later drawings cover earlier ones, and Save finishes the
 * batch and writes the file. Callers count y downwards, while the batch counts it upwards, so each
 * drawing method turns it round with the height.
 */
using System.Numerics;
using Viruzurive.Common.Content;
using Viruzurive.Common.Pictures;
using Viruzurive.Common.Vectors;
using Viruzurive.Engine.Drawing;
using Viruzurive.Engine.Screens;
using Viruzurive.Engine.Text;

namespace Viruzurive.Tools.Sheets;

/// <summary>Lays baked pictures on a sheet by the engine's own drawing. Places are units from the upper left corner.</summary>
internal sealed class PictureBoard : IDisposable
{
    private static readonly Tint caption = Tint.Parse("#3A2430"),
        halo = Tint.Parse("#FFF3D6");

    private readonly Screen screen;
    private readonly Batch batch;
    private readonly Fonts fonts = new(ContentFolder.Find());
    private readonly TextPainter painter;
    /// <summary>
    /// Shared by all added atlases, so names have to differ between them: a later picture replaces
    /// an earlier one of the same name.
    /// </summary>
    private readonly Dictionary<string, (Texture Texture, Picture Picture)> pictures = [];
    private readonly float scale,
        height;

    public PictureBoard(float width, float height, float scale, string ground)
    {
        (this.scale, this.height) = (scale, height);
        // Rounds up so that a part of a pixel at the edge isn't cut off: 100.2 pixels become 101.
        screen = Screen.OpenOffscreen((int)MathF.Ceiling(width * scale), (int)MathF.Ceiling(height * scale));
        batch = new(screen);
        painter = new(batch, fonts);
        batch.Begin(Tint.Parse(ground));
    }

    /// <summary>
    /// Has to be called before a picture of the atlas is placed, as an unknown name throws.
    /// </summary>
    public void Add(Atlas atlas, bool smooth = false)
    {
        Texture texture = batch.textures.Create(atlas.Sheet, smooth);
        foreach (Picture picture in atlas.Pictures)
            pictures[picture.Name] = (texture, picture);
    }

    /// <summary>Places a picture with its upper left corner at x, y. A width or height of 0 keeps the picture's own.</summary>
    public void Place(string name, float x, float y, float wide = 0, float high = 0)
    {
        (Texture texture, Picture picture) = pictures[name];
        // Areas are in pixels, so dividing by the scale gives units. This fits atlases baked at
        // the board's own scale; others need both sizes given, as the ridges of FieldSheet do.
        Vector2 size = new(wide > 0 ? wide : picture.Area.Width / scale, high > 0 ? high : picture.Area.Height / scale);
        // The rectangle begins at its lower corner, which is why the picture's height is taken off
        // as well.
        batch.Draw(texture, picture, new Rectangle(new(x, height - y - size.Y), size), Matrix3x2.CreateScale(scale), Look.Plain);
    }

    /// <summary>Places a picture with its pivot at x, y.</summary>
    public void Stand(string name, float x, float y, float size = 1, float degrees = 0, Tint? tint = null)
    {
        (Texture texture, Picture picture) = pictures[name];
        // Turns and scales around the pivot first and moves it last; in another order the picture
        // would swing away from its place. The angle is negated because y points up here, so
        // positive degrees turn clockwise.
        Matrix3x2 place =
            Matrix3x2.CreateRotation(-degrees * MathF.PI / 180)
            * Matrix3x2.CreateScale(scale * size)
            * Matrix3x2.CreateTranslation(x * scale, (height - y) * scale);
        batch.Draw(texture, picture, place, new(tint ?? Tint.White));
    }

    /// <summary>
    /// Fill passes pixels directly without a matrix, so the scale is multiplied into each value.
    /// </summary>
    public void Fill(float x, float y, float wide, float high, Tint colour) =>
        batch.Fill(new(x * scale, (height - y - high) * scale, wide * scale, high * scale), colour);

    public void Write(string text, float x, float y, float size = 12)
    {
        TextBlock block = new(fonts, new TextStyle(Face.Body, size, caption) { Halo = halo })
        {
            text = text,
            area = new(x, height - y, 0, 0),
        };
        painter.Draw(block, Matrix3x2.CreateScale(scale), Look.Plain);
    }

    public void Save(string file)
    {
        // Drawings may still wait in the batch, and without the flush they would be missing from
        // the file.
        batch.Flush();
        screen.Save(file);
    }

    public void Dispose() => screen.Dispose();
}
