/*
 * Times the drawing of one made-up picture on an offscreen screen. Prepare creates the textures,
 * the target and the text once and returns an action that draws the whole picture; Take has that
 * action measured for a fixed number of frames. Dots paints the sheets, and Cell picks the part of
 * a sheet that each piece shows.
 */
using System.Numerics;
using Viruzurive.Common.Content;
using Viruzurive.Common.Pictures;
using Viruzurive.Common.Vectors;
using Viruzurive.Engine.Drawing;
using Viruzurive.Engine.Screens;
using Viruzurive.Engine.Text;

namespace Viruzurive.Bench;

/// <summary>
/// Measures how fast this machine's driver draws at the moment. It uses a fixed picture that is about as rich as a battle's.
/// </summary>
internal sealed class DrawingWork : IMeasurement
{
    private const int Frames = 300;
    private const int SheetSide = 2048;
    private const int Dot = 64;

    public IReadOnlyList<string> names => ["drawing_ms_p50", "drawing_ms_p99", "drawing_bytes"];

    public IEnumerable<Figure> Take()
    {
        using Screen screen = Screen.OpenOffscreen(1280, 720);
        Batch batch = new(screen);
        FrameMeasurement taken = FrameMeasurement.Take(screen, Frames, Prepare(batch));
        return
        [
            new("drawing_ms_p50", taken.Median, "ms"),
            new("drawing_ms_p99", taken.Slow, "ms"),
            new("drawing_bytes", taken.Garbage, "bytes"),
        ];
    }

    private static Action Prepare(Batch batch)
    {
        Texture floor = batch.textures.Create(Dots()),
            fighters = batch.textures.Create(Dots(), smooth: true),
            windows = batch.textures.Create(Dots());
        Texture ground = batch.textures.CreateTarget(1280, 720);
        Fonts fonts = new(ContentFolder.Find());
        TextPainter texts = new(batch, fonts);
        // The sentence has 23 characters with its space, so 13 copies make 299.
        TextBlock text = new(fonts, new(Face.Body, 16, Tint.White))
        {
            text = string.Concat(Enumerable.Repeat("Three hundred letters. ", 13)),
            area = new(20, 20, 600, 0),
            wraps = true,
        };
        int frame = 0;
        return () =>
        {
            frame++;
            batch.Begin(ground);
            // Ten rows of 20 tiles. Each is 100 wide but only 62 from the next, so neighbours
            // overlap.
            for (int i = 0; i < 200; i++)
                batch.Draw(floor, Cell(i, 100, 62), new Rectangle(i % 20 * 62, i / 20 * 66, 100, 62), Look.Plain);
            for (int i = 0; i < 12 * 14 * 2; i++)
            {
                // 336 pieces make 12 fighters of 28, and each of the 14 places is drawn twice.
                // Piece 45 belongs to fighter 1, place 3, and lands at 250, 200.
                int fighter = i / 28,
                    piece = i % 14;
                // The rectangle lies around the origin and is turned before it is moved, so each
                // piece spins about its own centre.
                Matrix3x2 place =
                    Matrix3x2.CreateRotation(frame * .02f + piece)
                    * Matrix3x2.CreateTranslation(100 + fighter * 90 + piece % 4 * 20, 200 + piece / 4 * 40);
                batch.Draw(fighters, Cell(i, 50, 62), new Corners(new Rectangle(-25, -31, 50, 62), place), Look.Plain);
            }
            for (int i = 0; i < 100; i++)
                batch.Draw(windows, Cell(i, 60, 40), new Rectangle(i % 20 * 64, i / 20 * 44, 60, 40), Look.Plain);
            texts.Draw(text, Matrix3x2.Identity, Look.Plain);
            batch.Flush();
        };
    }

    /// <summary>
    /// Cells start 128 pixels apart, 16 to a row, which fills the 2048 of the sheet; i = 17 starts
    /// at 128, 128. After 256 cells they repeat, so any i stays inside.
    /// </summary>
    private static PixelArea Cell(int i, int width, int height) => new(i % 16 * 2 * Dot, i / 16 % 16 * 2 * Dot, width, height);

    private static unsafe PixelSheet Dots()
    {
        PixelSheet sheet = new(SheetSide, SheetSide);
        Span<Tint> pixels = new((void*)sheet.Pixels, SheetSide * SheetSide);
        for (int i = 0; i < pixels.Length; i++)
        {
            // Measures from the middle of the pixel's own 64-pixel square. Pixels nearer than 28.8
            // get a colour from the three low bytes of their index, and the rest stay empty.
            Vector2 at = new Vector2(i % SheetSide % Dot, i / SheetSide % Dot) - new Vector2(Dot / 2);
            pixels[i] = at.Length() < Dot * .45f ? new((byte)i, (byte)(i >> 8), (byte)(i >> 16)) : Tint.None;
        }
        return sheet;
    }
}
