using Viruzurive.Common.Pictures;
using Viruzurive.Engine.Drawing;
using Viruzurive.Engine.Screens;

namespace Viruzurive.Tests.Engine.Drawing;

/// <summary>What the screen shows, pixel by pixel, counted from the lower left corner as all places are.</summary>
internal sealed class Seen : IDisposable
{
    private readonly PixelSheet sheet;

    public Seen(Screen screen, Batch batch)
    {
        batch.Flush();
        sheet = screen.Read();
    }

    public unsafe string this[int x, int y]
    {
        get
        {
            Tint tint = new(*(uint*)sheet.At(x, sheet.Height - 1 - y));
            return $"{tint.Red:X2}{tint.Green:X2}{tint.Blue:X2}";
        }
    }

    public void Dispose() => sheet.Dispose();
}
