/*
 * Sends a WildVisitor through the windows listed in Door.All and checks that he can get back, that
 * messages reach him and that closed windows leave nothing behind. Enter starts the game in the
 * city with preferences filled by Grow, so that locks and lessons don't stand in his way. Each
 * test calls GoBack before its real work, which clears away whatever is open at the start and does
 * its own checks of the purse and of the way out.
 */
using System.Text.Json.Nodes;
using Viruzurive.Art.City;
using Viruzurive.Common.Content;
using Viruzurive.Common.Stores;
using Viruzurive.Player.Lessons;
using Viruzurive.Tests.Game.Start;

namespace Viruzurive.Tests.Metagame;

public sealed class WildVisitorTests
{
    /// <summary>
    /// The number of random clicks for each door, not for the whole visit.
    /// </summary>
    private const int Pokes = 6;

    /// <summary>
    /// A fixed start for the game's clock, so that results don't depend on the day of the run.
    /// </summary>
    private static readonly DateTimeOffset saturday = new(2027, 1, 9, 12, 0, 0, TimeSpan.Zero);

    /// <summary>All features are unlocked for the player, in the town and on the map.</summary>
    [Theory]
    [InlineData(GameRegime.CityBuilder, 1)]
    [InlineData(GameRegime.Warmode, 2)]
    public void Whatever_he_pokes_at_a_few_escapes_bring_him_back(GameRegime regime, int seed)
    {
        using FreshFolder folder = new();
        using GameStage game = Enter(folder);
        // The seed fixes his whims, so the same random choices are drawn in each run and a failure
        // can be repeated.
        WildVisitor visitor = new(game, new(seed));
        visitor.GoBack();
        foreach (Door door in Door.All.Where(door => door.Regime == regime))
            visitor.Visit(door, Pokes);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(.6f)]
    public void What_opens_while_he_is_on_his_way_can_be_read_where_he_arrives(float seconds)
    {
        using FreshFolder folder = new();
        using GameStage game = Enter(folder);
        WildVisitor visitor = new(game, new(1));
        visitor.GoBack();
        bool isRead = false;
        game.Runner.StartWarmodeRegime();
        // With 0 the message comes right after the departure, with .6 a little later on the way.
        game.Run(seconds);
        game.Services.Require<IMessageDialog>().ShowMessage("By the way", () => isRead = true);
        game.RunUntil(() => game.Runner is { currentRegime: GameRegime.Warmode, isLoading: false });
        // GoBack has to close the message to reach the main screen, and closing it runs the
        // callback. If the message got lost on the way, isRead would stay false.
        visitor.GoBack();
        Assert.True(isRead);
    }

    /// <summary>Whatever a window leaves each time would fill the memory within an evening.</summary>
    [Theory]
    [InlineData(GameRegime.CityBuilder)]
    [InlineData(GameRegime.Warmode)]
    public void Windows_that_were_closed_leave_nothing_behind(GameRegime regime)
    {
        const int Laps = 4;
        using FreshFolder folder = new();
        using GameStage game = Enter(folder);
        WildVisitor visitor = new(game, new(1));
        visitor.GoBack();
        List<string> grown = [];
        foreach (Door door in Door.All.Where(door => door.Regime == regime))
        {
            string second = "";
            for (int lap = 1; lap <= Laps; lap++)
            {
                visitor.LookIn(door);
                // The first laps may load things that rightly stay, so counting starts after the
                // second. A window that leaves one object each time would have two more by the
                // fourth.
                if (lap == 2)
                    second = Census.Take(game);
            }
            // The two censuses are compared as text. Differences are collected for all doors, so
            // one failure names each window that has grown.
            if (Census.Take(game) is { } last && last != second)
                grown.Add($"{door.Window}\n  {second}\n  {last}");
        }
        Assert.True(grown.Count == 0, string.Join('\n', grown));
    }

    private static GameStage Enter(FreshFolder folder)
    {
        GameStage game = new(folder.path, toCity: true, before: Grow, clock: new MovedTime(saturday));
        // Nothing is drawn while time runs, which saves work; the visitor asks for single pictures
        // himself.
        game.Stage.draws = false;
        game.RunUntil(() => game.Runner is { currentRegime: GameRegime.CityBuilder, isLoading: false });
        return game;
    }

    /// <summary>
    /// Writes the player's progress straight into the preferences under the keys that the storages
    /// read. It runs before the game starts, which therefore finds everything in place.
    /// </summary>
    private static void Grow(IPreferences preferences)
    {
        foreach (string hero in (string[])["WREN", "ALDOUS", "SIGRUN", "ZAFIRA", "ORLEN", "MOREL"])
            preferences.SetInMap("collection_heroes", hero + "_LVL", "20");
        // The houses come from the town's plan, so a house added there is covered without a change
        // here.
        foreach (TownPlace house in TownPlan.Read(ContentFolder.Find()).Places)
            preferences.SetInMap("collection_buildings", house.Name + "_GL", "1");
        preferences.SetInMap("collection_conquest_map", "CWC", "1"); // the second chapter
        // Writes the keys U_1_1 to U_1_9.
        for (int province = 1; province <= 9; province++)
            preferences.SetInMap("collection_conquest_map", $"U_1_{province}", "1");
        for (int i = 1; i <= 9; i++)
            preferences.SetInMap("collection_purse", $"res{i}", "3000");
        preferences.SetInMap("collection_purse", "purse_initialized", "1");
        foreach (string chest in (string[])["WOOD", "IRON", "SILVER", "GOLD", "MYSTIC"])
            preferences.SetInMap("collection_lootboxes", chest + "_CHEST_PA", "2");
        foreach (string mark in (string[])["IR", "AM"])
            preferences.SetInMap("collection_inventories", $"CANDLE_HAT_{mark}", "1"); // without a thing to wear its window stays shut
        // Marks each scenario in the content file as done, so that no lesson interrupts the
        // visitor. A missing \"scenarios\" or a lesson without an object stops the test with an
        // exception.
        foreach (
            JsonNode? lesson in JsonNode.Parse(File.ReadAllText(ContentFolder.Find().PathOf("Tutorial.json")))!["scenarios"]!.AsArray()
        )
            preferences.SetInMap("collection_" + TutorialStorage.STORAGE_ID, $"SC_{lesson!["id"]}", "1");
        // He has seen all parcels: otherwise each shows itself first.
        foreach (
            JsonNode? parcel in JsonNode.Parse(File.ReadAllText(ContentFolder.Find().PathOf("Metagame/Shop/Packs.json")))![
                "packs"
            ]!.AsArray()
        )
            preferences.SetInMap("collection_shop", $"PPW_{parcel!["id"]}", "1");
        preferences.SetInt("__RSRLAL_", 1000);
    }
}
