/*
 * Checks how a profile is opened, saved, cleared and recovered, with real files in a fresh folder.
 * Changes are held in memory until world.Step ends a frame and puts them on the disk together, and
 * most tests turn on what happens before or after that step. A profile opened later on the same
 * folder shows what was really saved. Failures come from a factory that fails, from a file
 * standing where a folder is needed, and from a process killed at work.
 */
using Viruzurive.Player.Arenas;
using Viruzurive.Player.Heroes.Equipment;
using Viruzurive.Player.Money;
using Viruzurive.Player.Storage;
using Viruzurive.Tests.PlayerView.Profile;

namespace Viruzurive.Tests.Player.Storage;

public sealed class ProfileLoadingTests : IDisposable
{
    private readonly FreshFolder folder = new();

    public void Dispose() => folder.Dispose();

    [Fact]
    public void A_new_profile_has_all_sections_and_writes_none()
    {
        using LoadedProfile profile = new(folder.path);

        Assert.Equal(.5f, profile.progress, .0001f);
        Assert.All(profile.storages, storage => Assert.False(profile.preferences.Has("collection_" + storage.profileChunkId)));
        // Arena storages are registered under a name, so asking for the type alone finds none.
        Assert.IsType<SurvivalStorage>(profile.Get<IArenaModeStorage>("Survival"));
        Assert.Null(profile.services.Get<IArenaModeStorage>());
        Assert.Equal(36, profile.Get<IUserInfoStorage>().userGameId.Length);
    }

    [Fact]
    public void A_section_that_cant_be_read_is_read_again_when_the_player_has_read_why()
    {
        FailingFactory factory = new();
        using LoadedProfile profile = new(folder.path, factory);
        Assert.Equal(["default/ID_NO_INTERNET_CONNECTION(ERROR_NO: 3022)"], profile.messages);
        // "survival" is there twice in a row: its first reading fails, the message is shown, and
        // it is read again before the next section has its turn.
        Assert.Equal(["colliseum", "survival", "survival", "one_vs_one"], factory.Reads[21..25]);
        Assert.Contains(profile.storages, storage => storage.profileChunkId == "survival");
        Assert.Contains(profile.storages, storage => storage.profileChunkId == "heroes_premium");
    }

    [Fact]
    public void All_changes_of_a_frame_reach_the_disk_with_its_end()
    {
        using LoadedProfile profile = new(folder.path);
        List<bool> flushed = [];
        profile.Get<IDeviceDisk>().OnDataFlushed += flushed.Add;
        // A frame that leaves no bytes in the files reports true as well, so two steps give two
        // entries in the list.
        profile.world.Step(.02f);
        profile.Get<IPurse>().SetCurrencyAmount("gold", 5);
        Assert.Equal(0, BytesOnDisk());
        profile.world.Step(.02f);
        Assert.NotEqual(0, BytesOnDisk());
        Assert.Equal([true, true], flushed);
    }

    [Fact]
    public void Cleared_progress_never_comes_back()
    {
        using (LoadedProfile profile = new(folder.path))
        {
            profile.Get<IPurse>().SetCurrencyAmount("gold", 5);
            profile.Get<ITutorialStorage>().activeScenario = "first";
            // Puts the old progress on the disk, so that the clearing has something there to
            // remove.
            profile.world.Step(.02f);
            bool cleared = false;
            profile.Get<IProgressCleaner>().ClearProgress(["tutorial"], () => cleared = true);
            // Checked without another step: the clearing is finished when the call returns, and it
            // leaves the profile closed until Reload.
            Assert.Equal((true, false), (cleared, profile.isOpened));

            // Somebody who still holds the old profile adds to what was in it, before and after the game is loaded anew.
            IPurse forgotten = profile.Get<IPurse>();
            forgotten.SetCurrencyAmount("gold", 6);
            profile.Reload();
            Assert.Equal(0, profile.Get<IPurse>().GetCurrencyAmount("gold"));
            forgotten.SetCurrencyAmount("wood", 7);
            profile.Get<IPurse>().SetCurrencyAmount("gold", 1);
            profile.world.Step(.02f);
        }
        using LoadedProfile again = new(folder.path);
        // Neither the 5 from before, nor the 6 and the wood written through the old purse, came
        // through; only the 1 set in the new one. The tutorial stayed because its section was
        // named in the call.
        Assert.Equal("""{"gold":"1"}""", again.preferences.GetText("collection_purse"));
        Assert.Equal("first", again.Get<ITutorialStorage>().activeScenario);
    }

    [Fact]
    public void A_clearing_that_the_disk_refuses_is_taken_back()
    {
        string blocked = folder["disk"];
        File.WriteAllText(blocked, ""); // no folder can be made of this name
        using LoadedProfile profile = new(blocked);
        profile.Get<IPurse>().SetCurrencyAmount("gold", 5);
        // The callback belongs to success alone, so a call of it fails the test. The profile is
        // closed even so, but the 5 gold are still in its preferences.
        profile.Get<IProgressCleaner>().ClearProgress(null, () => Assert.Fail("Nothing was cleared."));

        Assert.Equal(["default/ID_CANNOT_CLEAR_USER_PROGRESS"], profile.messages);
        Assert.False(profile.isOpened);
        Assert.Equal("""{"gold":"5"}""", profile.preferences.GetText("collection_purse"));
        Assert.NotEmpty(LoggedErrors.Take());
    }

    [Fact]
    public void The_player_is_told_once_that_nothing_can_be_saved()
    {
        File.WriteAllText(folder["disk"], "");
        using LoadedProfile profile = new(folder["disk"]);
        profile.Get<IPurse>().SetCurrencyAmount("gold", 5);
        // Saving fails in more than one frame here, but the message must come only with the first
        // failure.
        for (int frame = 0; frame < 5; frame++)
            profile.world.Step(.02f);
        Assert.Equal(["default/ID_PROGRESS_NOT_SAVED"], profile.messages);
        Assert.NotEmpty(LoggedErrors.Take());
    }

    [Fact]
    public void A_killed_game_loses_no_half_of_a_purchase()
    {
        // A fixed seed repeats the same row of waiting times from 0 to 79, though where exactly
        // the kill strikes still varies.
        Random moments = new(5);
        for (int kill = 0; kill < KilledProcess.Times; kill++)
        {
            int last = KilledProcess.RunAndKill(BuyForEver, folder.path, moments.Next(80));

            using LoadedProfile profile = new(folder.path);
            int bought = profile.Get<IInventoryStorage>().GetInventoryAmount("helmet");
            // The count is printed after the step that saves it. A kill between the two leaves one
            // helmet more on the disk than was read, hence last + 1.
            Assert.InRange(bought, last, last + 1);
            // The purse begins at 0 and may go below it, so 3 helmets mean -15 gold. Any other
            // amount would mean that only one side of a purchase was saved.
            Assert.Equal(-5 * bought, profile.Get<IPurse>().GetCurrencyAmount("gold"));
            Assert.Empty(profile.messages);
        }
    }

    private static void BuyForEver(string folder)
    {
        LoadedProfile profile = new(folder);
        // Each round changes the purse and the inventory within one frame and prints only after
        // the step. The loop has no end of its own; the kill ends it, and the next run goes on
        // from the saved count.
        while (true)
        {
            IPurse purse = profile.Get<IPurse>();
            IInventoryStorage inventory = profile.Get<IInventoryStorage>();
            purse.SetCurrencyAmount("gold", purse.GetCurrencyAmount("gold") - 5);
            inventory.SetInventoryAmount("helmet", inventory.GetInventoryAmount("helmet") + 1);
            profile.world.Step(.02f);
            Console.WriteLine(inventory.GetInventoryAmount("helmet"));
        }
    }

    private long BytesOnDisk() => new DirectoryInfo(folder.path).GetFiles("preferences-?.txt").Sum(file => file.Length);
}
