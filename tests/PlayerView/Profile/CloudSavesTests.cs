/*
 * Checks what happens when a profile is connected to a folder of saves: which profile wins, what
 * the player hears and what is left in the folder. That folder stands for the cloud, and what one
 * Device writes with Flush another finds with Connect. A second Device on the same data folder
 * stands for a restart of the game. The player's answers are queued when a Device is made, and his
 * questions and messages are read from heard afterwards. Each case gets a FreshFolder, because
 * xUnit makes an instance for each case and disposes it.
 */
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Money;
using Viruzurive.Player.Storage;
using Viruzurive.PlayerView.Profile.Cloud;

namespace Viruzurive.Tests.PlayerView.Profile;

public sealed class CloudSavesTests : IDisposable
{
    private readonly FreshFolder folder = new();

    public void Dispose() => folder.Dispose();

    /// <summary>
    /// A cloud profile that is behind loses without a question: level 5 beats level 4 although the
    /// gold is 10 to 99, and at equal levels 10 gold beats 9. One that is equal or ahead leads to a
    /// question if that is allowed, and otherwise replaces the local profile.
    /// </summary>
    [Theory]
    // The columns: level and gold here; level and gold in the cloud; whether a question is allowed; whether the player chooses the local
    // profile; whether it is kept; whether he was asked.
    [InlineData(5, 10, 4, 99, true, false, true, false)]
    [InlineData(5, 10, 5, 9, true, false, true, false)]
    [InlineData(5, 10, 5, 10, true, true, true, true)]
    [InlineData(5, 10, 5, 10, true, false, false, true)]
    [InlineData(5, 10, 5, 10, false, false, false, false)]
    [InlineData(5, 10, 6, 0, true, false, false, true)]
    [InlineData(0, 0, 6, 0, false, false, false, false)]
    public void The_better_profile_stays_and_equal_ones_are_chosen_from(
        int level,
        int gold,
        int savedLevel,
        int savedGold,
        bool mayAsk,
        bool choosesLocal,
        bool keepsLocal,
        bool asked
    )
    {
        // The other device is disposed before the second one starts, so the two meet only through
        // the saves folder.
        using (Device other = new(folder["other"], folder["saves"]))
        {
            other.Play(savedLevel, savedGold);
            // The name tells which profile survived, which level and gold can't do when they are
            // equal on both sides.
            other.profile.Get<IUserInfoStorage>().cityName = "Saved";
            other.Connect();
            other.Flush();
        }
        using Device device = new(folder["here"], folder["saves"], choosesLocal);
        device.Play(level, gold);
        device.profile.Get<IUserInfoStorage>().cityName = "Here";

        // Connect returns whether the local profile was replaced, hence the negation.
        Assert.Equal(!keepsLocal, device.Connect(resolveConflict: mayAsk));

        Assert.Equal(keepsLocal ? "Here" : "Saved", device.profile.Get<IUserInfoStorage>().cityName);
        Assert.Equal(asked ? [$"{level} {gold} or {savedLevel} {savedGold}"] : [], device.heard);
        Assert.True(device.saves.activated);
        Assert.True(device.saves.synchronizationCompleted);

        // Once the device is connected, its profile is saved to the cloud and no longer read from there.
        device.Play(1, 1);
        device.Flush();
        Assert.False(device.Connect());
        Assert.Equal(1, device.currentCityLevel);
        // In every row the save that was in the cloud at first must have been put aside when the
        // device wrote its own, even where the local profile won.
        Assert.NotEmpty(Directory.GetFiles(folder["saves/replaced"]));
    }

    [Fact]
    public void Without_a_saved_game_the_profile_is_connected_and_the_player_is_told()
    {
        using Device device = new(folder["here"], folder["saves"]);
        Assert.False(device.Connect(notify: true));
        Assert.Equal(["remote_saves/ID_CANNOT_FIND_REMOTE_SAVE_FIRST_LAUNCH"], device.heard);
        // False only means that nothing was replaced. The profile is connected all the same and
        // has the network's user id.
        Assert.Equal(device.network.socialUserId, device.profile.Get<IUserInfoStorage>().socialNetworkUserId);
    }

    /// <param name="zeros">Whether zeros follow, as after a power cut or while the file is being synchronised.</param>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_saved_game_that_is_cut_anywhere_replaces_nothing(bool zeros)
    {
        using (Device other = new(folder["other"], folder["saves"]))
        {
            other.Play(9, 9);
            other.Connect();
            other.Flush();
        }
        string file = folder["saves/vmqorv.save"];
        byte[] saved = File.ReadAllBytes(file);
        // Zeros at the end don't count as content. A cut among them, filled up with zeros again,
        // would give back the very same file, which is rightly readable.
        int length = saved.AsSpan().TrimEnd((byte)0).Length;
        using Device device = new(folder["here"], folder["saves"], new bool[200]); // refuses whatever it is asked
        device.Play(1, 1);
        device.profile.world.Step(.02f);
        // Taken once, before the first cut, so that damage which builds up over the rounds is
        // noticed as well.
        string before = AllSections(device);

        // Makes about sixty cuts: a length of 6000 gives 0, 100, 200 and so on up to 5900. The
        // first leaves an empty file or nothing but zeros. The length must be at least 60 for the
        // step to be above zero.
        for (int cut = 0; cut < length; cut += length / 60)
        {
            // With 100 saved bytes and a cut at 40, the file has 40 bytes, or the same 40 followed
            // by 60 zeros.
            File.WriteAllBytes(file, [.. saved[..cut], .. new byte[zeros ? saved.Length - cut : 0]]);
            Assert.False(device.Connect());
            // The list of messages grows with every round, so only its last two entries belong to
            // this one.
            Assert.Equal(
                ["remote_saves/ID_CANNOT_READ_REMOTE_SAVE_FIRST_LAUNCH", "remote_saves/ID_REPLACE_DAMAGED_SAVE"],
                device.heard[^2..]
            );
            Assert.Equal(before, AllSections(device));
        }
        Assert.NotEmpty(LoggedErrors.Take());

        // With the whole save back in place the same device still takes it over, so the failed
        // attempts have not connected it with its own profile.
        File.WriteAllBytes(file, saved);
        Assert.True(device.Connect(resolveConflict: false));
        Assert.Equal(9, device.currentCityLevel);
        device.Flush(); // or it still writes when the folder goes
    }

    /// <summary>Programs that synchronise folders keep both of two versions, one of them under a longer name.</summary>
    [Fact]
    public void A_copy_beside_the_saved_game_is_in_nobodys_way()
    {
        using (Device other = new(folder["other"], folder["saves"]))
        {
            other.Play(9, 9);
            other.Connect();
            other.Flush();
        }
        // The copy has the beginning and the extension of the real name, so a search by anything
        // looser than the exact name would find two saves.
        File.Copy(folder["saves/vmqorv.save"], folder["saves/vmqorv (other's copy).save"]);
        using Device device = new(folder["here"], folder["saves"]);
        Assert.True(device.Connect(resolveConflict: false));
        Assert.Equal(9, device.currentCityLevel);
        device.Flush();
    }

    [Fact]
    public void A_damaged_saved_game_makes_room_for_the_next_when_the_player_says_so()
    {
        string damaged = "no saved game at all";
        Directory.CreateDirectory(folder["saves"]);
        File.WriteAllText(folder["saves/vmqorv.save"], damaged);
        using Device device = new(folder["here"], folder["saves"], false, true);
        // The queued answers are false and then true, and they are used up in the order in which
        // the device asks.
        device.Play(1, 1);
        Assert.False(device.Connect());
        device.Flush();

        Assert.True(device.saves.activated);
        // The damaged file is put aside with its content unchanged, and nothing else may lie
        // beside it.
        Assert.Equal(damaged, File.ReadAllText(Assert.Single(Directory.GetFiles(folder["saves/replaced"]))));
        Assert.Single(LoggedErrors.Take());
    }

    [Fact]
    public void A_folder_that_cant_be_read_is_not_an_empty_one()
    {
        using Device device = new(folder["here"], folder["saves"], false, false);
        // The login is finished while the folder still exists, so that the first failure below
        // comes from reading and not from logging in.
        device.network.Login((_, _, _) => { });
        device.RunUntil(() => device.network.loggedIn);
        Directory.Delete(folder["saves"], true);
        Assert.False(device.Connect(notify: true));

        // A file now has the folder's name, so there can be no folder to log in to. This leads to
        // the second message.
        File.WriteAllText(folder["saves"], "");
        Assert.False(device.Connect(notify: true));

        Assert.Equal(
            ["remote_saves/ID_CANNOT_READ_REMOTE_SAVE_FIRST_LAUNCH", "remote_saves/ID_CANNOT_AUTHENTICATE_SOCIAL_NETWORK"],
            device.heard
        );
        Assert.Equal("", device.profile.Get<IUserInfoStorage>().socialNetworkUserId);
    }

    [Fact]
    public void A_saved_game_that_is_just_being_synchronised_is_waited_for()
    {
        using (Device other = new(folder["other"], folder["saves"]))
        {
            other.Play(6, 10);
            other.Connect();
            other.Flush();
        }
        // The file is held without sharing, so opening it elsewhere fails until the stream is
        // disposed. The timer does that once, after 200 milliseconds and on another thread, while
        // Connect is already at work.
        FileStream synchronised = new(
            folder[$"saves/{MergedLocalProfileChunks.ChunkId}.save"],
            FileMode.Open,
            FileAccess.ReadWrite,
            FileShare.None
        );
        using Timer end = new(_ => synchronised.Dispose(), null, 200, Timeout.Infinite);
        using Device device = new(folder["here"], folder["saves"], false);
        Assert.True(device.Connect(resolveConflict: false));
        // The wait must stay hidden from the player: no message about an unreadable save.
        Assert.Empty(device.heard);
    }

    [Fact]
    public void A_folder_that_was_emptied_takes_its_player_back()
    {
        using (Device device = new(folder["here"], folder["saves"]))
        {
            device.Play(1, 1);
            device.Connect();
            device.Flush();
        }
        Directory.Delete(folder["saves"], true);

        using Device again = new(folder["here"], folder["saves"]);
        // Connect isn't called here. The data folder remembers the connection, and the saves
        // become active by themselves while the world is stepped.
        again.RunUntil(() => again.saves.activated);
        again.Play(2, 2);
        again.Flush();
        // The folder was deleted as a whole, so saving has to create it again, and without asking
        // the player.
        Assert.True(File.Exists(folder["saves/vmqorv.save"]));
        Assert.Empty(again.heard);
    }

    [Fact]
    public void A_saved_game_that_was_carried_to_another_folder_is_saved_there()
    {
        using (Device other = new(folder["other"], folder["old saves"]))
        {
            other.Play(9, 9);
            other.Connect();
            other.Flush();
        }
        Directory.CreateDirectory(folder["saves"]);
        File.Copy(folder["old saves/vmqorv.save"], folder["saves/vmqorv.save"]);

        using Device device = new(folder["here"], folder["saves"]);
        Assert.True(device.Connect(resolveConflict: false));
        device.Flush();
        Assert.Equal(9, device.currentCityLevel);
        // The save was made by a profile connected to the old folder. After it is loaded, the
        // profile must have the id of the network it is connected to now.
        Assert.Equal(device.network.socialUserId, device.profile.Get<IUserInfoStorage>().socialNetworkUserId);
    }

    [Fact]
    public void What_changes_while_it_is_saved_is_saved_again()
    {
        using Device device = new(folder["here"], folder["saves"]);
        device.Connect();
        device.Flush();
        device.Play(2, 2);
        // Calls Flush of the saves and not that of the device, which would wait until all is
        // written. This way the purse changes while the save is still under way.
        device.saves.Flush();
        device.profile.Get<IPurse>().SetCurrencyAmount("res2", 3);
        // The heroes were not touched again, so their flag shows that the first save is done. The
        // purse must not be marked as saved along with them, or the 3 would be lost.
        device.RunUntil(() => device.profile.Get<HeroesStorage>().syncedWithRemoteStorage);
        Assert.False(device.profile.Get<Purse>().syncedWithRemoteStorage);
        device.Flush();

        using Device second = new(folder["second"], folder["saves"]);
        second.Connect(resolveConflict: false);
        // Read on a device of its own, so the amount can only have come through the cloud.
        Assert.Equal(3, second.GetCurrencyAmount("res2"));
    }

    [Fact]
    public void What_only_a_newer_game_understands_is_kept_for_it()
    {
        using (Device newer = new(folder["newer"], folder["saves"]))
        {
            newer.Play(9, 9);
            newer.Connect();
            newer.Flush();
            // Writes the save anew with all sections of the newer device and one more, which the
            // next device doesn't know.
            File.WriteAllBytes(
                folder["saves/vmqorv.save"],
                new MergedLocalProfileChunks([.. newer.profile.Get<ILocalSaveChunk[]>(), new Future()]).ToBinary()
            );
        }
        using (Device device = new(folder["here"], folder["saves"]))
        {
            Assert.True(device.Connect(resolveConflict: false));
            Assert.Equal(9, device.currentCityLevel);
            device.Flush();
        }
        using Device again = new(folder["here"], folder["saves"]);
        // The unknown section has to outlast a restart too. Another round of play then makes this
        // device write the save itself.
        again.RunUntil(() => again.saves.activated);
        again.Play(10, 10);
        again.Flush();

        Future future = new();
        // Only the future section takes part in this reading, so read is filled from the file and
        // not from a section in memory.
        new MergedLocalProfileChunks([future], knownIds: []).FromBinary(File.ReadAllBytes(folder["saves/vmqorv.save"]));
        Assert.Equal(future.ToBinary(), future.read);

        // After an update the game knows the section and gets its data.
        again.profile.Get<NewerSections>().HandOver([future = new()]);
        Assert.Equal(future.ToBinary(), future.read);
        // Once handed over, the section must be gone from the store for unknown ones, so that it
        // isn't kept in two places.
        Assert.Empty(again.profile.Get<NewerSections>().GetAllKeys());
    }

    /// <summary>A section in a form that this game can't read.</summary>
    private sealed class Future : ILocalSaveChunk
    {
        public byte[]? read;
        public string profileChunkId => "guilds";
        public bool syncedWithRemoteStorage { get; set; }

        public void FromBinary(byte[] remoteBinaryData) => read = remoteBinaryData;

        /// <summary>
        /// The bytes are the same for every instance, so a new Future can be compared with what
        /// another one wrote.
        /// </summary>
        public byte[] ToBinary() => [255, 255, 255, 255, 1, 2, 3];

        public void ClearKeys() => read = null;
    }

    /// <summary>
    /// Compares the texts stored in the preferences, one line for each section, and not the objects
    /// in memory. A section that was overwritten on the device would show up here.
    /// </summary>
    private static string AllSections(Device device) =>
        string.Join(
            '\n',
            device.profile.storages.Select(storage => device.profile.preferences.GetText("collection_" + storage.profileChunkId))
        );
}
