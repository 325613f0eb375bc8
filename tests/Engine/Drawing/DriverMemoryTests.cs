/*
 * Checks that textures painted and released within one busy frame do not keep their memory in the
 * process. The test paints once to warm up, reads the resident memory, paints 48 pictures in one
 * go and reads it again.
 */
using System.Globalization;
using Viruzurive.Engine.Drawing;
using Viruzurive.Engine.Screens;

namespace Viruzurive.Tests.Engine.Drawing;

[Collection(nameof(MeasuresMemory))]
public sealed class DriverMemoryTests
{
    private const int Side = 1000,
        Pictures = 48,
        Layers = 12;

    /// <summary>The game paints its lands in this way: picture by picture, without time to free memory in between.</summary>
    [Fact]
    public void What_a_busy_frame_painted_with_and_freed_is_gone_in_the_next()
    {
        if (!OperatingSystem.IsLinux())
            return; // elsewhere no software paints
        using Screen screen = Screen.OpenOffscreen(40, 30);
        Batch batch = new(screen);
        Paint(batch, 1);
        // Read only after one picture has been painted, so that what the first painting sets up
        // once is not counted as growth.
        double before = Megabytes();
        Paint(batch, Pictures);
        // The pictures hold 48 * 1000 * 1000 * 4 bytes, or 192 MB, together; growth up to a
        // quarter, 48 MB, passes.
        Assert.InRange(Megabytes() - before, -100, Pictures * Side * Side * 4e-6 / 4);
    }

    private static void Paint(Batch batch, int pictures)
    {
        batch.Begin(Tint.Black);
        for (int i = 0; i < pictures; i++)
        {
            Texture picture = batch.textures.CreateTarget(Side, Side);
            batch.Into(picture);
            for (int layer = 0; layer < Layers; layer++)
                batch.Fill(new(0, 0, Side, Side), new(Tint.White.Faded(.1f)));
            batch.Flush();
            picture.Release();
        }
        // Empty frames follow, since released textures need only be gone by a later frame.
        for (int frame = 0; frame < 3; frame++)
        {
            batch.Begin(Tint.Black);
            batch.Flush();
        }
    }

    private static double Megabytes()
    {
        const string Mark = "RssAnon:";
        string line = File.ReadLines("/proc/self/status").First(static line => line.StartsWith(Mark, StringComparison.Ordinal));
        return double.Parse(line[Mark.Length..^"kB".Length], CultureInfo.InvariantCulture) / 1000;
    }
}
