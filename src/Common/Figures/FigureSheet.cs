using Viruzurive.Common.Pictures;

namespace Viruzurive.Common.Figures;

/// <summary>All pieces of a fighter. Its sheet takes memory only while it is open, unless there is no file to read it from again.</summary>
public sealed class FigureSheet(Atlas drawn, Func<Atlas>? read)
{
    private Atlas? open = drawn;

    public Atlas Open() => open ??= read!();

    public void Close()
    {
        if (read is null)
            return;
        open?.Dispose();
        open = null;
    }
}
