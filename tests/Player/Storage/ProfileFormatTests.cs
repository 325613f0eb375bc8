/*
 * Guards the saved form of the profile by calling the members of all its sections through
 * reflection. One test writes with fixed arguments, compares the stored text with profile.txt,
 * then reopens the folder and checks that the values and the binary images survive. The other
 * writes one member at a time and checks that those named after a time store a key marked as a
 * moment. Which members write and which read is told by the beginnings of their names alone.
 */
using System.Reflection;
using Viruzurive.Player.Heroes.Equipment.Skins;
using Viruzurive.Player.Storage;
using Viruzurive.Tests.PlayerView.Profile;

namespace Viruzurive.Tests.Player.Storage;

/// <summary>Players' profiles outlive every version of the game: what each member writes, and under which key, stays as it is.</summary>
public sealed class ProfileFormatTests
{
    /// <summary>
    /// Endings of names, compared with their case, which is why "time" stands beside "Time": the
    /// one ends a parameter, the other a longer name.
    /// </summary>
    private static readonly string[] Times = ["Time", "time", "Date", "Stamp"];
    /// <summary>
    /// A member that begins with none of these or the following words, and is no property, is
    /// neither written nor read here. A new kind of name has to be added, or its member goes
    /// unchecked.
    /// </summary>
    private static readonly string[] Writing = ["Set", "Add", "Apply", "Start", "Lock", "Increase", "Save", "Write"];

    // csharpier-ignore
    private static readonly string[] Reading =
    [
        "Get", "Is", "Has", "Read", "Should", "Scenario", "Booster", "Stage", "RewardTaken", "Ordinary",
        "Guild", "YooMoney",
    ];

    [Fact]
    public void Every_member_keeps_its_key_and_form()
    {
        using FreshFolder folder = new();
        string written,
            read;
        using (LoadedProfile profile = new(folder.path))
        {
            profile.preferences.SetText("LULSID", "player-1");
            foreach (UserDataStorage storage in profile.storages)
                WriteAll(storage);
            // Read while the profile that wrote is still open, to be compared later with what a
            // second profile loads from the disk.
            read = ReadAll(profile);
            written = string.Concat(
                profile.storages.Select(storage =>
                    $"{storage.profileChunkId} {profile.preferences.GetText("collection_" + storage.profileChunkId)}\n"
                )
            );
            // Changes reach the disk with the end of a frame, so without this step the profile
            // opened below would lack them.
            profile.world.Step(.02f);
        }

        // Writes each pair on a line of its own, so that changes are easy to see.
        string golden = File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "Player/Storage/profile.txt"));
        written = written.Replace("\",\"", "\",\n  \"");
        string[] before = golden.Split('\n'),
            now = written.Split('\n');
        // The texts are compared whole, but Except compares sets of lines. When only the order of
        // lines or the number of equal ones differs, the test fails with an empty list of changes.
        Assert.True(
            golden == written,
            $"profile.txt, where players lose something or a section is new:\n{Lines("- ", before.Except(now))}{Lines("+ ", now.Except(before))}"
        );

        using LoadedProfile again = new(folder.path);
        string readAgain = ReadAll(again);
        // These six values last only as long as the profile is open. A value that joins them was
        // not saved or not read back, and one that leaves them has begun to survive.
        Assert.Equal(
            [
                "conquest_map.get_freshConquest",
                "ads.get_telescopeAdsAvailable",
                "ads.get_telescopeAdChance",
                "shop.IsPackPaymentRunning",
                "shop.get_offerPaymentRunning",
                "pvp.get_pvpBattleJustFinished",
            ],
            read.Split('\n').Except(readAgain.Split('\n')).Select(line => line[..line.IndexOf(' ')])
        );
        foreach (UserDataStorage storage in again.storages)
        {
            // A section loaded from its own image must give the same bytes again, and the values
            // read afterwards must not have changed either.
            byte[] image = storage.ToBinary();
            storage.FromBinary(image);
            Assert.Equal(image, storage.ToBinary());
        }
        Assert.Equal(readAgain, ReadAll(again));
    }

    /// <summary>
    /// A new moment whose section doesn't name it among its moments would stay behind when they move. What tells a time without a word of it
    /// stands here.
    /// </summary>
    [Fact]
    public void Whatever_tells_a_time_is_a_moment()
    {
        using FreshFolder folder = new();
        using LoadedProfile profile = new(folder.path);
        List<string> odd = [];
        foreach (UserDataStorage storage in profile.storages)
        foreach (MethodInfo member in Members(storage))
            if (member.Name.StartsWith("set_") || Writing.Any(member.Name.StartsWith))
            {
                // Without this the keys of members called earlier would still be there, and a
                // moment among them would be taken for one of this member.
                storage.ClearKeys();
                member.Invoke(storage, Arguments(member));
                // The last parameter of a property's setter is called "value", so there the name
                // of the property decides. A method may show the time in either name.
                string[] names = [member.Name, member.GetParameters().LastOrDefault()?.Name ?? ""];
                // Odd in both directions. SetQuestRejectTime ends in "Time" but stores no moment,
                // while lastCompletedChapterArmyCheck stores one without saying so.
                if (names.Any(static name => Times.Any(name.EndsWith)) != storage.GetAllKeys().Any(storage.IsMoment))
                    odd.Add($"{storage.profileChunkId}.{member.Name}");
            }
        Assert.Equal(["hero_skins.Write", "conquest_map.set_lastCompletedChapterArmyCheck", "quests.SetQuestRejectTime"], odd);
    }

    private static string Lines(string sign, IEnumerable<string> lines) => string.Concat(lines.Select(line => $"{sign}{line}\n"));

    private static void WriteAll(UserDataStorage storage)
    {
        foreach (MethodInfo member in Members(storage))
            if (member.Name.StartsWith("set_") || Writing.Any(member.Name.StartsWith))
                member.Invoke(storage, Arguments(member));
    }

    private static string ReadAll(LoadedProfile profile) =>
        string.Join(
            '\n',
            from storage in profile.storages
            from member in Members(storage)
            where member.Name.StartsWith("get_") || Reading.Any(member.Name.StartsWith)
            select $"{storage.profileChunkId}.{member.Name} {Text(member.Invoke(storage, Arguments(member)))}"
        );

    /// <summary>
    /// Only what the interfaces of a section declare is called, without the accessors of events and
    /// without the saving contract that ToBinary and its like would come from.
    /// </summary>
    private static IEnumerable<MethodInfo> Members(UserDataStorage storage) =>
        from contract in storage.GetType().GetInterfaces()
        where contract != typeof(ILocalSaveChunk)
        from member in contract.GetMethods()
        where !member.Name.StartsWith("add_") && !member.Name.StartsWith("remove_")
        select member;

    // Each argument says what it stands for, so that the file can be read.
    private static object?[] Arguments(MethodInfo member) => [.. member.GetParameters().Select(parameter => Argument(member, parameter))];

    private static object Argument(MethodInfo member, ParameterInfo parameter)
    {
        Type type = parameter.ParameterType;
        // A setter gets the name of its own property and a method the name of the parameter, so
        // set_activeScenario would write "activeScenario".
        if (type == typeof(string))
            return member.Name.StartsWith("set_") ? member.Name[4..] : parameter.Name!;
        if (type == typeof(bool))
            return true;
        // An index has to point at an entry that exists, so it is 0; other numbers get 7, which
        // differs from the default.
        if (type == typeof(int))
            return parameter.Name!.EndsWith("Index") || parameter.Name == "index" ? 0 : 7;
        // Too large for an int, so a member that shortened its number on the way would be noticed.
        if (type == typeof(long))
            return 7_000_000_000L;
        // The second value, as the first is often the default and would not show that anything was
        // written. An enum with a single value would throw here.
        if (type.IsEnum)
            return Enum.GetValues(type).GetValue(1)!;
        if (type == typeof(HeroSkinTaskContent))
            return new HeroSkinTaskContent { d = new() { ["c"] = "7" } };
        // What is left is taken for a list of strings. A parameter of another type makes the call
        // fail, and needs a case of its own above.
        return new[] { "first", "second" };
    }

    /// <summary>
    /// Lists are written entry by entry, as their own ToString may give only the type. A string is
    /// a list of characters too and has to be kept out; null becomes an empty text.
    /// </summary>
    private static string Text(object? value) =>
        value is System.Collections.IEnumerable list and not string ? string.Join('|', list.Cast<object>()) : $"{value}";
}
