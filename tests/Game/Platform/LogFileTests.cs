using Viruzurive.Game.Platform;

namespace Viruzurive.Tests.Game.Platform;

public sealed class LogFileTests
{
    [Fact]
    public void A_full_disk_ends_neither_the_game_nor_its_leaving()
    {
        if (!File.Exists("/dev/full"))
            return; // a file that is always full, as only some systems have one
        using FreshFolder folder = new();
        File.CreateSymbolicLink(folder[LogFile.Name], "/dev/full");
        using LogFile log = new(folder.path, TimeProvider.System);
        Log.Info("Something that nobody will read");
    }
}
