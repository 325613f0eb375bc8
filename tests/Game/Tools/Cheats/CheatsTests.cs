/*
 * Works the developers' panel in a game that stands in the town. Open starts the game and waits
 * for the town, and Find reaches a button by the end of its path. One test walks through areas in
 * a single game and compares what services or windows show after the clicks. Another watches the
 * map for a new province and army, and the last presses keys in a player's game and expects
 * nothing to change.
 */
using System.Globalization;
using Viruzurive.Engine.Input;
using Viruzurive.Game.Tools.Cheats;
using Viruzurive.Game.Tools.Cheats.Views;
using Viruzurive.Metagame.City.Screen;
using Viruzurive.Metagame.Warmode.Fog;
using Viruzurive.Metagame.Warmode.Screen;
using Viruzurive.Player.Chests;
using Viruzurive.Player.City;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Heroes.Equipment;
using Viruzurive.Player.Money;
using Viruzurive.Player.Statistics;
using Viruzurive.Player.Warmode;
using Viruzurive.Player.Warmode.Provinces;
using Viruzurive.PlayerView.Equipment.Skins;
using Viruzurive.PlayerView.Profile.Clocks;
using Viruzurive.PlayerView.Statistics;
using Viruzurive.Tests.Game.Start;

namespace Viruzurive.Tests.Game.Tools.Cheats;

public sealed class CheatsTests
{
    private const int Day = 86400;

    /// <summary>
    /// Noon leaves twelve hours on either side before the day changes, and makes the Time row's day
    /// and hour come out as 13:00 on the next day.
    /// </summary>
    private static readonly DateTimeOffset today = new(2026, 5, 7, 12, 0, 0, TimeSpan.Zero);

    /// <summary>What is clicked in each area of the developers' panel, and what the game's own windows show afterwards.</summary>
    private static readonly (string Area, string[] Entries, string Shown, Func<IGameServicesProvider, object> Show)[] areas =
    [
        ("Money", ["res1/Add"], "300", static game => game.Require<ICurrencyRepository>().GetCurrencyAmount("res1")),
        (
            "Elements",
            ["fire/gathered fire", "air/gathered air", "air/spent air"],
            "200 100 100 100",
            Statistics("elementsCollectedTotal", "fireElementsCollectedTotal", "elementsSpentTotal", "airElementsSpentTotal")
        ),
        (
            "Spells",
            ["earth/cast earth", "other/cast other"],
            "200 100 0",
            Statistics("spellsUsedTotal", "earthSpellsUsedTotal", "airSpellsUsedTotal")
        ),
        (
            "Battles",
            ["fallen enemies/fallen enemies 10", "damage/damage 100", "health given back/health given back 1000"],
            "10 100 1000",
            Statistics("killedTotal", "damagedTotal", "healTotal")
        ),
        ("Chests", ["WOOD_CHEST"], "1", static game => game.Require<ILootboxesRepository>().pendingLootboxesTotal),
        ("Houses", ["Barrack:3"], "3", static game => game.Require<ICityBuildingStructure>().GetBuildingBy("Barrack")!.currentGradeLevel),
        ("Heroes", ["luck/luck up", "might/might up", "might/might down"], "2 13 7", static game =>
            Describe(game.Require<IHeroesRepository>().unlockedUserHeroes.First())
        ),
        ("Provinces", ["3"], "True", static game => game.Require<IProvincesProvider>().GetProvinceBy(3)!.belongToUser),
        ("Things", ["CANDLE_HAT"], "2", static game => game.Require<IInventoryRepository>().GetInventory("CANDLE_HAT")!.quantity),
        ("Armies", ["TURNIP_LEVY"], "True", static game => game.Require<IArmiesSpawner>().hasSpawnedArmy),
        ("Lessons", ["MARKET"], "True", static game => game.Require<ITutorialStorage>().ScenarioCompleted("MARKET")),
        ("Rating", ["Buttons/Ask now"], "RateMeView", static _ => ((IWidgetsStatusProvider)UIManager.main).topWidget!.GetType().Name),
        ("Time", ["Steps/+1 day", "Steps/+1 hour", "Buttons/Move the clock"], "2026-05-08 13:00", static game =>
            DateTimeOffset.FromUnixTimeSeconds(game.Require<IClock>().gameTime).ToString("yyyy-MM-dd HH:mm", CultureInfo.InvariantCulture)
        ),
        ("Coats", ["VELL_ON_HIS_ROUNDS => 0/20<br>WinPvpAttackWithHero", "IRIAM_FIRST_YEAR => 0/10<br>ViewAds/All"], "1 10", static game =>
            string.Join(
                ' ',
                game.Require<IHeroSkinModel>()
                    .allTasks.Where(static task => task.reward is "VELL_ON_HIS_ROUNDS" or "IRIAM_FIRST_YEAR")
                    .OrderBy(static task => task.maxCount == 10)
                    .Select(static task => task.curentCount)
            )
        ),
    ];

    /// <summary>
    /// The areas share one game, so a row's expected values include what the rows before it left
    /// behind. In Elements one click counts 100: fire and air make 200 gathered, of which 100 is
    /// fire.
    /// </summary>
    [Fact]
    public void Each_area_changes_what_the_player_has()
    {
        using FreshFolder folder = new();
        using GameStage game = Open(folder, isDevelopment: true);
        CheatsView view = game.Stage.world.scenes.Find<CheatsView>()!;
        List<string> wrong = [];
        foreach ((string area, string[] entries, string shown, Func<IGameServicesProvider, object> show) in areas)
        {
            game.RunUntil(() => view.button.sceneObject.active);
            game.Stage.Click(view.button.rectangle.worldMiddle);
            game.Run(.4f);
            game.Stage.Click(Find(view.cheatsMenu, area).rectangle.worldMiddle);
            game.Run(.4f);
            CheatPanel panel = (CheatPanel)((IWidgetsStatusProvider)UIManager.main).topWidget!;
            // Had the click on the area missed, the menu itself would still be on top.
            Assert.NotSame(view.cheatsMenu, panel);
            // The entries are clicked on the buttons themselves and not through the pointer, in
            // the order of the row: Time picks its steps before it moves the clock.
            foreach (string entry in entries)
                Find(panel, entry).Click();
            game.Run(.4f);
            // Read before anything is closed, since Rating looks at the window that its click has
            // put on top. The invariant culture keeps the text independent of the machine's
            // language.
            string seen = string.Create(CultureInfo.InvariantCulture, $"{show(game.Services)}");
            if (seen != shown)
                wrong.Add($"{area}: {seen} instead of {shown}");
            panel.Close();
            view.cheatsMenu.Close();
            // Closes whatever lies above the town until the panel's button is back, for at most 20
            // rounds of .4 seconds, which is 8 seconds of play.
            for (int i = 0; i < 20 && !view.button.sceneObject.active; i++) // what the town says to it
            {
                game.Run(.4f);
                if (((IWidgetsStatusProvider)UIManager.main).topWidget is var top and not CityBuilderView)
                    top!.Close();
            }
        }
        Assert.True(wrong.Count == 0, string.Join('\n', wrong));
    }

    [Fact]
    public void On_the_map_a_province_and_an_army_are_seen_at_once()
    {
        using FreshFolder folder = new();
        using GameStage game = Open(folder, isDevelopment: true);
        game.Services.Require<IWarmodeStorage>().warmodeWorldWatched = true;
        game.Services.Require<IWarmodeRegimeStarter>().StartWarmodeRegime();
        game.RunUntil(() =>
            game.Runner is { currentRegime: GameRegime.Warmode, isLoading: false }
            && ((IWidgetsStatusProvider)UIManager.main).topWidget is WarmodeView
        );
        CheatsMenu menu = game.Stage.world.scenes.Find<CheatsView>()!.cheatsMenu;
        IHoleAnimationsHandler fog = game.Services.Require<IHoleAnimationsHandler>();
        IProvincesProvider provinces = game.Services.Require<IProvincesProvider>();
        // The fog has to be at rest first, because the loop below takes its movement as the sign
        // that a province was uncovered.
        game.RunUntil(() => !fog.isAnimationsRunning); // where the chapter begins
        menu.Open();
        menu.provincesView.Open();
        game.Run(.5f);
        // Clicks one province after another until the fog moves. A province that now belongs to
        // the player is passed over in the next round, and First throws when none is left. No
        // frame runs in between, so the click itself has to start the fog.
        while (!fog.isAnimationsRunning)
            Find(
                    menu.provincesView,
                    provinces
                        .availableProvincesIds.First(id => !provinces.GetProvinceBy(id)!.belongToUser)
                        .ToString(CultureInfo.InvariantCulture)
                )
                .Click();
        // Waits until both windows of the panel have closed and the map can be seen.
        game.RunUntil(() => !fog.isAnimationsRunning && ((IWidgetsStatusProvider)UIManager.main).topWidget is WarmodeView);

        menu.Open();
        menu.armiesView.Open();
        game.Run(.5f);
        Find(menu.armiesView, "TURNIP_LEVY").Click();
        game.RunUntil(() => game.Services.Require<IWarmodeStorage>().GetActiveArmy() is { } army && army.armyId == "TURNIP_LEVY");
    }

    [Fact]
    public void Players_have_no_way_in()
    {
        using FreshFolder folder = new();
        using GameStage game = Open(folder, isDevelopment: false, before: static preferences =>
            preferences.SetInt(GameTimer.AheadKey, Day)
        );
        Assert.Null(game.Services.Get<ICheatsModel>());
        Assert.Null(game.Stage.world.scenes.Find<CheatsView>());
        string before = Describe();
        // Goes through the 94 printable characters from ! to ~. Capitals are turned into small
        // letters, so the key of each letter is pressed twice.
        for (char key = '!'; key <= '~'; key++)
            game.Stage.Press((Key)char.ToLowerInvariant(key));
        game.Run(.5f);
        Assert.Equal(before, Describe());

        // Puts into one line what is compared: money, chests, experience, the day and the top
        // window. The day is a difference of whole days, so the seconds that pass in play don't
        // disturb the comparison.
        string Describe()
        {
            ICurrencyRepository purse = game.Services.Require<ICurrencyRepository>();
            return string.Join(
                    ' ',
                    [
                        .. purse.GetSupportedCurrencies().Select(purse.GetCurrencyAmount),
                        game.Services.Require<ILootboxesRepository>().pendingLootboxesTotal,
                        game.Services.Require<IHeroesRepository>().unlockedUserHeroes.Sum(static hero => hero.experience),
                        game.Services.Require<IClock>().gameTime / Day - today.ToUnixTimeSeconds() / Day,
                    ]
                ) + ((IWidgetsStatusProvider)UIManager.main).topWidget;
        }
    }

    /// <summary>
    /// Returns a function and not the text, because areas is filled before there is a game to ask.
    /// Each name is searched through the lines of all pages, and First throws if it isn't there.
    /// </summary>
    private static Func<IGameServicesProvider, object> Statistics(params string[] rows) =>
        game =>
            string.Join(
                ' ',
                rows.Select(row =>
                    StatisticsRows
                        .All.SelectMany(static page => page.Lines)
                        .SelectMany(static line => line)
                        .First(line => line.Name == row)
                        .Value(game.Require<IUserStatistics>())
                )
            );

    /// <summary>
    /// The Heroes row expects "2 13 7": luck up and might up each add a level, and might down takes
    /// one back together with the might that was added.
    /// </summary>
    private static string Describe(IHero hero) =>
        string.Create(CultureInfo.InvariantCulture, $"{hero.currentLevel} {hero.GetLuck(false)} {hero.GetMight(false)}");

    /// <param name="path">The end of the button's path: the names of objects, one within the other.</param>
    private static Button Find(Widget window, string path)
    {
        IEnumerable<Button> all = window.sceneObject.FindAll<Button>();
        // The slash before the path keeps names whole: "3" finds a button whose path ends in "/3",
        // but not one that ends in "/13". The first match wins, and a miss throws with the names
        // that are there.
        return all.FirstOrDefault(button => button.sceneObject.path.EndsWith("/" + path, StringComparison.Ordinal))
            ?? throw new ArgumentException(
                $"{window} has no {path}, only {string.Join(", ", all.Select(static button => button.sceneObject.name))}"
            );
    }

    /// <summary>
    /// The caller has to dispose the game. Declared after its folder, it is disposed first, so the
    /// folder is still there while the game ends.
    /// </summary>
    private static GameStage Open(FreshFolder folder, bool isDevelopment, Action<Viruzurive.Common.Stores.IPreferences>? before = null)
    {
        GameStage game = new(folder.path, toCity: true, isDevelopment: isDevelopment, clock: new MovedTime(today), before: before);
        game.RunUntil(() => game.Runner is { currentRegime: GameRegime.CityBuilder, isLoading: false });
        game.Run(1);
        return game;
    }
}
