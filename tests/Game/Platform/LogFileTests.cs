/*
 * Tries the log against a full disk, two open logs on one file, and endless output. The tests
 * write through the static Log while a LogFile is open, and read the file back after the logs are
 * disposed.
 */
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
        // The log's own file name leads to the full device, so the test passes when neither the
        // write nor the disposal throws.
        File.CreateSymbolicLink(folder[LogFile.Name], "/dev/full");
        using LogFile log = new(folder.path, TimeProvider.System);
        Log.Info("Something that nobody will read");
    }

    [Fact]
    public void Two_games_write_their_lines_one_after_the_other()
    {
        using FreshFolder folder = new();
        using (LogFile first = new(folder.path, TimeProvider.System))
        using (LogFile second = new(folder.path, TimeProvider.System))
        {
            // Both logs are open, so one call gives two lines in the shared file.
            Log.Info("One");
            Log.Info("Two");
        }
        Assert.Equal(["One", "One", "Two", "Two"], File.ReadLines(folder[LogFile.Name]).Select(static line => line[^3..]));
    }

    [Fact]
    public void What_fails_in_every_frame_leaves_room_on_the_disk()
    {
        const int Megabyte = 1 << 20;
        using FreshFolder folder = new();
        using (LogFile log = new(folder.path, TimeProvider.System))
            for (int i = 0; i < 40; i++)
                Log.Info(new('x', Megabyte));
        // Of 40 megabytes offered, the file keeps between 10 and 20.
        Assert.InRange(new FileInfo(folder[LogFile.Name]).Length, 10 * Megabyte, 20 * Megabyte);
    }
}
