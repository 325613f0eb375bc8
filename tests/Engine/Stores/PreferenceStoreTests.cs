/*
 * Checks that preferences survive restarts, damage, full disks, locked files and killed processes.
 * A store keeps its values in memory and writes them on Save or Dispose into files named 1, 2 and
 * secured, in a folder that is fresh for each test. Most tests write with one store, spoil the
 * files and open another; the first must be disposed before that, since a folder admits one store
 * at a time. Errors are read from the log, and what the player should be told from TakeFault. Two
 * tests run a writer in a process of its own.
 */
using System.Diagnostics;
using System.Runtime.InteropServices;
using Viruzurive.Common.Stores;
using Viruzurive.Engine.Stores;

namespace Viruzurive.Tests.Engine.Stores;

public sealed class PreferenceStoreTests : IDisposable
{
    private readonly FreshFolder folder = new();

    public void Dispose() => folder.Dispose();

    [Fact]
    public void Every_kind_of_value_is_back_after_a_restart()
    {
        // Save is not called, so it is Dispose that writes the values.
        using (PreferenceStore store = new(folder.path))
        {
            store.SetInt("lowest", int.MinValue);
            store.SetFloat("third", 1 / 3f);
            store.SetBool("on", true);
            store.SetText("city", "Каменный Брод \"7\"\n\\ 😀");
            store.SetInt("gone", 1);
            store.SetInMap("purse", "gold", "5");
            store.SetInMap("purse", "A", "");
            store.SetInMap("purse", "gold", "6");
            store.Delete("gone");
        }

        using PreferenceStore again = new(folder.path);

        Assert.Equal(int.MinValue, again.GetInt("lowest"));
        Assert.Equal(1 / 3f, again.GetFloat("third"));
        Assert.True(again.GetBool("on"));
        Assert.Equal("Каменный Брод \"7\"\n\\ 😀", again.GetText("city"));
        Assert.False(again.Has("gone"));
        // Setting a key again changes its value but not its place, so gold stays ahead of A.
        Assert.Equal("""{"gold":"6","A":""}""", again.GetText("purse"));
        Assert.Equal(["gold", "A"], again.GetMap("purse").Keys);
        // The fallback serves for a key that is not there and also for a value of another kind:
        // "city" is no number and "on" no fraction.
        Assert.Equal(
            (7, true, .5f, "none"),
            (again.GetInt("city", 7), again.GetBool("none", true), again.GetFloat("on", .5f), again.GetText("none", "none"))
        );
        Assert.False(again.TakeFault(out _));
    }

    [Theory]
    [InlineData("cut")]
    [InlineData("one bit turned")]
    [InlineData("no header")]
    [InlineData("endless")]
    public void A_damaged_file_costs_the_last_frame_only(string damage)
    {
        using (PreferenceStore store = new(folder.path))
            for (int frame = 1; frame <= 3; frame++)
            {
                store.SetInt("frame", frame);
                store.Save();
            }
        // Without the secured copy only the two numbered files are left: frame 3 in file 2, which
        // is damaged below, and frame 2 in the other.
        File.Delete(folder["preferences-secured.txt"]);
        byte[] bytes = File.ReadAllBytes(folder["preferences-2.txt"]);
        if (damage == "one bit turned")
            bytes[^5] ^= 1;
        if (damage == "no header")
            bytes.AsSpan(0, 20).Clear();
        File.WriteAllBytes(folder["preferences-2.txt"], damage == "cut" ? bytes[..^9] : bytes);
        if (damage == "endless")
            using (FileStream file = new(folder["preferences-2.txt"], FileMode.Open))
                file.SetLength(1L << 32);

        using (PreferenceStore store = new(folder.path))
        {
            Assert.Equal(2, store.GetInt("frame"));
            Assert.Single(LoggedErrors.Take());
            Assert.True(store.TakeFault(out PreferenceFault fault));
            Assert.Equal(PreferenceFault.FileDamaged, fault);
            store.SetInt("frame", 9);
        }

        using PreferenceStore mended = new(folder.path);
        Assert.Equal(9, mended.GetInt("frame"));
        // The fault was told once. The save after it left whole files, and the damaged one is kept
        // under another name.
        Assert.False(mended.TakeFault(out _));
        Assert.True(File.Exists(folder["preferences-damaged.txt"]));
    }

    [Theory]
    [InlineData("rest 1", "rest 2", "rest secured")]
    [InlineData("", "", "")]
    public void Without_a_whole_copy_all_begins_anew_the_player_is_told_and_every_rest_is_kept(params string[] rests)
    {
        // Case two has three empty files. They still count as lost preferences and not as a first
        // start, but there is nothing in them to keep.
        foreach ((string name, string rest) in ((string[])["1", "2", "secured"]).Zip(rests))
            File.WriteAllText(folder[$"preferences-{name}.txt"], rest);
        using PreferenceStore store = new(folder.path);
        // One error for the loss as a whole, not one for each file.
        Assert.Single(LoggedErrors.Take());
        Assert.True(store.TakeFault(out PreferenceFault fault));
        Assert.Equal(PreferenceFault.FilesLost, fault);
        Assert.Equal(
            rests.Where(static rest => rest.Length > 0),
            Directory.GetFiles(folder.path, "*-damaged*").Select(File.ReadAllText).Order()
        );
    }

    [Fact]
    public void What_a_newer_game_has_written_stays_as_it_is()
    {
        using (PreferenceStore store = new(folder.path))
            store.SetInt("gold", 5);
        // 12 begins with the same digit as 1, so a check that compared only the beginning of the
        // header would take the file for its own.
        string newer = File.ReadAllText(folder["preferences-2.txt"]).Replace("viruzurive 1 ", "viruzurive 12 ");
        File.WriteAllText(folder["preferences-2.txt"], newer);
        // The secured copy still has the old number, but the store must refuse to open rather than
        // go back to it and lose what the newer game wrote.
        Assert.Equal(folder.path, Assert.Throws<NewerStoreException>(() => new PreferenceStore(folder.path)).place);
        Assert.Equal(newer, File.ReadAllText(folder["preferences-2.txt"]));
    }

    [Fact]
    public void What_a_disk_refuses_is_kept_and_tried_again()
    {
        string missing = folder["disk"];
        File.WriteAllText(missing, ""); // no folder can be made of this name
        // Opening does not throw although the folder cannot be made; the store works from memory.
        PreferenceStore store = new(missing);
        store.SetInt("gold", 5);

        Assert.False(store.Save());
        Assert.False(store.Save());
        Assert.Equal(5, store.GetInt("gold"));
        Assert.NotEmpty(LoggedErrors.Take());
        Assert.True(store.TakeFault(out PreferenceFault fault));
        Assert.Equal(PreferenceFault.NotSaved, fault);
        // Taking a fault clears it, and two failed saves have left only one.
        Assert.False(store.TakeFault(out _));

        File.Delete(missing);
        // Nothing was set since the failure, so the store must remember by itself that values are
        // still unsaved. It also makes the folder now.
        Assert.True(store.Save());
        // Has to come before the next store, which would otherwise be refused.
        store.Dispose();
        using PreferenceStore again = new(missing);
        Assert.Equal(5, again.GetInt("gold"));
    }

    /// <summary>A battle makes the save longer, and a full disk takes only the beginning of it.</summary>
    [Fact]
    public void What_a_full_disk_has_taken_of_a_long_save_spoils_no_shorter_one()
    {
        if (!OperatingSystem.IsLinux())
            return;
        // The size limit holds for a whole process, so the writer gets one of its own and the
        // other tests keep theirs unlimited.
        using (Process game = KilledProcess.Start(FightOnFullDisk, folder.path))
            game.WaitForExit();
        File.Delete(folder["preferences-secured.txt"]); // it would find no room there
        using PreferenceStore store = new(folder.path);
        Assert.Equal(5, store.GetInt("silver"));
        Assert.False(store.TakeFault(out _));
    }

    [Fact]
    public void An_unreadable_map_begins_anew_and_its_text_is_kept()
    {
        using PreferenceStore store = new(folder.path);
        store.SetText("collection_purse", """{"gold":"5","wood""");

        // Reading already finds the text cut off and gives an empty map; the write then starts
        // from that. Both together log one error.
        Assert.Empty(store.GetMap("collection_purse"));
        store.SetInMap("collection_purse", "gold", "1");

        Assert.Single(LoggedErrors.Take());
        Assert.Equal("""{"gold":"1"}""", store.GetText("collection_purse"));
        // The old text moves to a key with "_damaged" at its end, so the new map does not
        // overwrite it.
        Assert.Equal("""{"gold":"5","wood""", store.GetText("collection_purse_damaged"));
        Assert.True(store.TakeFault(out PreferenceFault fault));
        Assert.Equal(PreferenceFault.MapDamaged, fault);
    }

    [Fact]
    public void A_second_game_on_the_same_data_is_refused()
    {
        using PreferenceStore first = new(folder.path);
        // The first store holds the folder until it is disposed, even against another store in the
        // same process.
        Assert.Throws<StoreInUseException>(() => new PreferenceStore(folder.path));
    }

    [Theory]
    [InlineData("2")]
    [InlineData("secured")]
    public void A_virus_scanner_that_holds_the_only_copy_delays_the_game_and_no_more(string copy)
    {
        using (PreferenceStore store = new(folder.path))
            store.SetInt("gold", 5);
        foreach (string name in ((string[])["1", "2", "secured"]).Where(name => name != copy))
            File.Delete(folder[$"preferences-{name}.txt"]);
        // FileShare.None keeps everybody else out until the timer lets go after 200 milliseconds.
        // The constructor must wait and try again, for a locked file is not a damaged one and no
        // other copy is left.
        FileStream scanner = new(folder[$"preferences-{copy}.txt"], FileMode.Open, FileAccess.ReadWrite, FileShare.None);
        using Timer end = new(_ => scanner.Dispose(), null, 200, Timeout.Infinite);
        using PreferenceStore again = new(folder.path);
        Assert.Equal(5, again.GetInt("gold"));
    }

    [Fact]
    public void A_quiet_frame_touches_neither_disk_nor_memory()
    {
        using PreferenceStore store = new(folder.path);
        // The first of these frames writes the values. Those that follow set the same ones, so
        // nothing is left to save.
        for (int frame = 0; frame < 2; frame++)
            QuietFrame(store);
        DateTime untouched = File.GetLastWriteTimeUtc(folder["preferences-2.txt"]);

        Assert.Equal(
            0,
            Garbage.Of(() =>
            {
                for (int frame = 0; frame < 300; frame++)
                    QuietFrame(store);
            })
        );
        Assert.Equal(untouched, File.GetLastWriteTimeUtc(folder["preferences-2.txt"]));

        static void QuietFrame(PreferenceStore store)
        {
            store.SetInt("gold", 5);
            store.SetBool("on", true);
            store.SetInMap("purse", "gold", "5");
            store.Save();
        }
    }

    [Fact]
    public void A_killed_process_leaves_whole_frames()
    {
        // The fixed seed gives the same delays in each run.
        Random moments = new(11);
        for (int kill = 0; kill < KilledProcess.Times; kill++)
        {
            int last = KilledProcess.RunAndKill(WriteForEver, folder.path, moments.Next(60));

            using PreferenceStore store = new(folder.path);
            int found = store.GetInt("0");
            // The writer prints a frame after saving it. Killed between the two, it leaves one
            // frame more on disk than it has reported.
            Assert.InRange(found, last, last + 1);
            // All keys were set to the same number before one save, so a different number among
            // them would mean a frame that was written in part.
            for (int key = 0; key < 50; key++)
                Assert.Equal(found, store.GetInt(key.ToString()));
            Assert.Equal(found.ToString(), store.GetMap("map")["last"]);
            Assert.False(store.TakeFault(out _));
        }
    }

    /// <summary>
    /// Runs in the process of its own. Profile and battle need 29,000 characters and the limit is
    /// 24,000 bytes, so the long save breaks off partway; with the battle emptied, about 20,000 fit
    /// again. The shorter save must then be readable although a longer, broken one was written
    /// before it.
    /// </summary>
    private static void FightOnFullDisk(string folder)
    {
        const int TooLongSignal = 25,
            FileSize = 1;
        using PosixSignalRegistration lives = PosixSignalRegistration.Create((PosixSignal)TooLongSignal, static signal =>
            signal.Cancel = true
        );
        using PreferenceStore store = new(folder);
        store.SetText("profile", new('a', 20_000));
        store.Save();
        store.SetInt("silver", 4);
        store.Save();
        _ = SetLimit(FileSize, [24_000, 24_000]);
        store.SetText("battle", new('b', 9_000));
        Assert.Throws<ArgumentOutOfRangeException>(() => store.Save()); // a full disk would say it otherwise, and take as much
        store.SetText("battle", "");
        store.SetInt("silver", 5);
        Assert.True(store.Save());
    }

    /// <summary>
    /// The array stands for the C structure of two numbers, first the soft and then the hard limit.
    /// </summary>
    [DllImport("libc", EntryPoint = "setrlimit")]
    private static extern int SetLimit(int what, long[] softAndHard);

    private static void WriteForEver(string folder)
    {
        PreferenceStore store = new(folder);
        // Goes on from the frame that the last killed process left, so the numbers keep rising
        // over all kills.
        for (int frame = store.GetInt("0") + 1; ; frame++)
        {
            for (int key = 0; key < 50; key++)
                store.SetInt(key.ToString(), frame);
            // Texts of 0 to 699 characters under 500 changing keys make the saves grow and shrink,
            // so short ones also follow longer ones.
            store.SetInMap("map", (frame % 500).ToString(), new string('x', frame % 700));
            store.SetInMap("map", "last", frame.ToString());
            store.Save();
            Console.WriteLine(frame);
        }
    }
}
