/*
 * Starts the game as far as the city and checks the windows for stores, chests, rewards and daily
 * gifts. Each test has its own folder and stage, waits until the city has loaded and then drives
 * the windows through the game's services. The first two tests change something while a window is
 * open and look for it there. The text test sends each window through Look, which gathers faults
 * in tooLong, and asserts at the very end, so that one run reports the faults of all windows.
 */
using Viruzurive.Common.Texts;
using Viruzurive.Player.Ads;
using Viruzurive.Player.Chests;
using Viruzurive.Player.Gifts;
using Viruzurive.Player.Heroes.Equipment;
using Viruzurive.Player.Money;
using Viruzurive.Player.Rewards;
using Viruzurive.Player.Warmode.Provinces;
using Viruzurive.PlayerView.Chests;
using Viruzurive.PlayerView.Chests.Opening;
using Viruzurive.PlayerView.Chests.Waiting;
using Viruzurive.PlayerView.Gifts.DailyBonus;
using Viruzurive.PlayerView.MainScreen;
using Viruzurive.PlayerView.Rewards;
using Viruzurive.PlayerView.Storehouse;
using Viruzurive.Tests.Core.Windows;
using Viruzurive.Tests.Game.Start;

namespace Viruzurive.Tests.PlayerView.Money;

public sealed class PurseWindowsTests
{
    private const int Weeks = 4;

    /// <summary>
    /// xUnit makes a new instance of the class for each case, so the faults of one language don't
    /// mix with those of the other.
    /// </summary>
    private readonly List<string> tooLong = [];

    [Fact]
    public void What_comes_in_is_counted_in_the_open_stores_and_provinces()
    {
        using FreshFolder folder = new();
        // The game runs on this clock, so the test can let hours pass without waiting for them.
        MovedTime time = new(MovedTime.today);
        using GameStage game = new(folder.path, toCity: true, clock: time);
        game.RunUntil(() => game.Runner is { currentRegime: GameRegime.CityBuilder, isLoading: false });
        IProvincesProvider provinces = game.Services.Require<IProvincesProvider>();
        // The provinces are handed over before the window opens, so that what changes later on
        // their tab is due to the time that passes.
        foreach (int id in provinces.availableProvincesIds)
            provinces.GetProvinceBy(id)!.belongToUser = true;
        game.Services.Require<IResourcesController>().Activate();
        game.Run(1);
        ResourcesView view = game.Stage.world.scenes.Find<ResourcesView>()!;
        string before = Read(view.provincesTab);
        // The five hours pass while the window is open. The text has to change without the window
        // being opened again.
        time.Pass(TimeSpan.FromHours(5));
        game.Run(1);
        Assert.NotEqual(before, Read(view.provincesTab));
        before = Read(view.storageTab);
        game.Services.Require<ICurrencyRepository>().AddIncome(UniversalIncome.Of("wood", 3), notify: true, playSound: false);
        game.Run(1.1f);
        Assert.NotEqual(before, Read(view.storageTab));

        // Inactive amounts are read too, so both tabs can be compared without switching between
        // them.
        static string Read(SceneObject page) =>
            string.Join(' ', page.FindAll<StoredAmount>(inactiveToo: true).Select(static stored => stored.amount.text));
    }

    [Fact]
    public void A_chest_that_comes_stands_in_the_open_window()
    {
        using FreshFolder folder = new();
        using GameStage game = new(folder.path, toCity: true);
        game.RunUntil(() => game.Runner is { currentRegime: GameRegime.CityBuilder, isLoading: false });
        ILootboxesRepository chests = game.Services.Require<ILootboxesRepository>();
        // Two chests of different types are needed, because the window is judged by its active
        // panels and the test expects one for each. With fewer than two types, two[1] would throw.
        string[] two = [.. chests.availableLootboxes.DistinctBy(id => chests.GetLootbox(id).type).Take(2)];
        chests.AddPendingLootbox(two[0]);
        game.Services.Require<ILootboxesList>().ShowAvailableLootboxes(null);
        game.Run(.5f);
        // No frame runs between this call and the count, so the window has to show the new chest
        // within the call itself.
        chests.AddPendingLootbox(two[1]);
        Assert.Equal(
            2,
            game.Stage.world.scenes.Find<LootboxesView>()!.sceneObject.FindAll<LootboxPanel>().Count(static kind => kind.sceneObject.active)
        );
    }

    [Theory]
    [InlineData("en")]
    [InlineData("ru")]
    public void Every_text_has_room(string language)
    {
        using FreshFolder folder = new();
        using GameStage game = new(folder.path, toCity: true);
        ((TextSheets)Localization.table!).language = language;
        game.RunUntil(() => game.Runner is { currentRegime: GameRegime.CityBuilder, isLoading: false });
        // Opens nothing: the main screen itself is examined. Look knows this case by the name
        // "town".
        Look(game, "town", static () => { });

        ILootboxesRepository chests = game.Services.Require<ILootboxesRepository>();
        // One of each available chest is added first, so the window is examined with all of them
        // in it.
        foreach (string chest in chests.availableLootboxes)
            chests.AddPendingLootbox(chest);
        Look(game, "chests", () => game.Services.Require<ILootboxesList>().ShowAvailableLootboxes(null));
        // Chests may share a type, and then the same window is examined again under the same name.
        // Distinct at the end drops such repeated faults.
        foreach (LootboxType type in chests.availableLootboxes.Select(chest => chests.GetLootbox(chest).type).ToArray())
            Look(game, $"about {type}", () => game.Services.Require<ILootboxesModel>().ShowLootboxTypeInfo(type));
        Look(game, "stores", game.Services.Require<IResourcesController>().Activate);
        IProvincesProvider provinces = game.Services.Require<IProvincesProvider>();
        foreach (int id in provinces.availableProvincesIds)
            provinces.GetProvinceBy(id)!.belongToUser = true;
        Look(game, "provinces", () =>
        {
            // No frame runs between opening and the cast, so the resources window must already be
            // the top widget when Activate returns.
            game.Services.Require<IResourcesController>().Activate();
            ((ResourcesView)((IWidgetsStatusProvider)UIManager.main).topWidget!).OnProvincesButtonClicked();
        });
        Look(game, "reward", () =>
            game
                .Services.Require<IRewardsModel>()
                .ActivateFor(
                    game.Services.Require<IRewardBuilder>().BuildFrom(["{'currency':{'silver':12500,'gold':120,'wood':60}}"]),
                    Placement.None,
                    "returners/ID_REWARD_DIALOG_HEADER"
                )
        );

        // Shows every item once, as many at a time as fit into a chest's window.
        IInventoryRepository things = game.Services.Require<IInventoryRepository>();
        // Chunk leaves a smaller last group when the number of items is no multiple of MostPlaces,
        // so no item is left out.
        foreach (string[] some in things.availableInventories.Chunk(ChestOpenings.MostPlaces))
        {
            // The items arrive through an animation, so this window runs for 4 seconds instead of
            // .6 before its texts are examined.
            Look(
                game,
                "things",
                () =>
                    game
                        .Services.Require<ILootboxOpenAnimation>()
                        .ShowAnimation(
                            new OpenedLootbox(
                                LootboxType.Gold,
                                [
                                    .. some.Select(id => new OpenedLootbox.LootboxItemInfo(
                                        LootboxItemType.Inventory,
                                        id,
                                        12,
                                        things.GetInventory(id)!.renderResource.ToLootboxItemRenderer()
                                    )),
                                ],
                                null
                            )
                        ),
                seconds: 4
            );
        }

        IDailyBonusStorage gifts = game.Services.Require<IDailyBonusStorage>();
        // Each pass puts the storage whole weeks further on, with the last gift taken 24 hours
        // before today. Week 0 starts from day number 0, week 2 from twice WeekDays.
        for (int week = 0; week < Weeks; week++)
        {
            (gifts.lastDayNumber, gifts.lastTakeTime) = (week * DailyBonusModel.WeekDays, MovedTime.today.ToUnixTimeSeconds() - 24 * 3600);
            // The storage was changed directly, so the status has to be worked out anew before the
            // window opens.
            game.Services.Require<IDailyBonusStatusProvider>().ResetCheck();
            Look(game, $"week {week + 1}", () => game.Services.Require<IDailyBonusController>().Activate(null));
        }
        Assert.Empty(tooLong.Distinct());
    }

    /// <summary>
    /// Opens a window, lets it settle, notes its text faults under the given name and closes it
    /// again. The next call relies on finding the main screen on top.
    /// </summary>
    private void Look(GameStage game, string window, Action open, float seconds = .6f)
    {
        open();
        game.Run(seconds);
        // The search starts at the root of the interface, not at the window, so texts of the main
        // screen can be reported under the names of several windows.
        tooLong.AddRange(TextFaults.In(UIManager.main.sceneObject).Select(fault => $"{window}: {fault}"));
        IWidget top = ((IWidgetsStatusProvider)UIManager.main).topWidget!;
        // For every name but "town" something other than the main screen must be on top. Otherwise
        // a window that failed to open would pass as one without faults.
        Assert.Equal(window == "town", top is IMetagameView);
        // The main screen must stay, since the other windows open above it. Anything else is
        // closed without waiting, so that windows don't pile up.
        if (top is not IMetagameView)
            top.CloseInstantly();
        game.Run(.1f);
    }
}
