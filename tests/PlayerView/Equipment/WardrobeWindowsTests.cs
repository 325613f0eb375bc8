/*
 * Tests the windows for things and coats as the player meets them: in a staged town, clicked by
 * position or by the key of a text. The constructor waits for the town, the tests open windows
 * through its services, and game.Run lets time pass so that a window can open or close before the
 * next step. Where a check follows a change with no Run between them, the window has to answer
 * within the same call. The models, views and repositories come from one game, so a change in one
 * shows in the others.
 */
using Viruzurive.Common.Texts;
using Viruzurive.Engine.Input;
using Viruzurive.Player.City;
using Viruzurive.Player.Duels.Heroes;
using Viruzurive.Player.Duels.Opponents;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Heroes.Commands;
using Viruzurive.Player.Heroes.Equipment;
using Viruzurive.Player.Heroes.Health;
using Viruzurive.PlayerView.Equipment.About;
using Viruzurive.PlayerView.Equipment.LevelUp;
using Viruzurive.PlayerView.Equipment.List;
using Viruzurive.PlayerView.Equipment.Skins.Selector;
using Viruzurive.PlayerView.Equipment.Skins.Window;
using Viruzurive.PlayerView.Heroes.Cards;
using Viruzurive.Tests.Core.Windows;
using Viruzurive.Tests.Game.Start;

namespace Viruzurive.Tests.PlayerView.Equipment;

public sealed class WardrobeWindowsTests : IDisposable
{
    /// <summary>
    /// Seconds after which the pictures of a closed window must have left the batch.
    /// </summary>
    private const float LongUnseen = 2.5f;

    private readonly FreshFolder folder = new();
    private readonly GameStage game;

    public WardrobeWindowsTests()
    {
        game = new(folder.path, toCity: true);
        // Until the town is the current regime and has stopped loading, the windows of the tests
        // would be opened over a game still on its way.
        game.RunUntil(() => game.Runner is { currentRegime: GameRegime.CityBuilder, isLoading: false });
        game.Run(.5f);
    }

    private IInventoryRepository things => game.Services.Require<IInventoryRepository>();

    public void Dispose()
    {
        game.Dispose();
        folder.Dispose();
    }

    [Fact]
    public void A_hero_is_dressed_from_his_card_and_his_thing_improved()
    {
        IHero wren = game.Services.Require<IHeroesRepository>().GetHeroBy("WREN")!;
        wren.currentLevel = 5;
        // One copy would do for wearing, but the rake is also improved below, and that takes more.
        things.IncreaseInventoryQuantity("ROYAL_RAKE", 2);
        HeroFullInfoModel card = game.Services.Require<HeroFullInfoModel>();
        // Tells the card whose slots it deals with, since AttachInventory and ShowInventoryInfo
        // get only a number.
        card.GetFullHeroInfo(wren, game.Services.Require<IHeroesHealthProvider>(SubsystemIdentity.WARMODE_HEALTH_PROVIDER), true, false);
        card.AttachInventory(0);
        game.Run(.6f);
        // Inactive panels are left aside; with only the rake owned, Single finds exactly one.
        InventoryPanel panel = game
            .Services.Require<InventoriesView>()
            .sceneObject.FindAll<InventoryPanel>()
            .Single(static panel => panel.sceneObject.active);
        // The first click brings up the panel's buttons, so that the equip button can be hit a
        // moment later.
        game.Stage.Click(panel.sceneObject.rectangle.worldMiddle);
        game.Run(.1f);
        game.Stage.Click(panel.equiptButton.sceneObject.rectangle.worldMiddle);
        game.Run(.6f);
        Assert.Equal(("ROYAL_RAKE", State.Closed), (wren.GetInventoryAt(0)?.id, game.Services.Require<InventoriesView>().state));
        card.ShowInventoryInfo(0);
        game.Run(.5f);
        game.Click("inventories/ID_IMPROVE_FOR");
        game.Run(.6f);
        Assert.Equal(
            (2, State.Opened),
            (things.GetInventory("ROYAL_RAKE")!.currentLevel, game.Services.Require<UpgradedInventoryView>().state)
        );
    }

    /// <summary>A payment in a browser may be delivered at any moment.</summary>
    [Fact]
    public void Things_that_come_are_seen_in_every_open_window()
    {
        IHero wren = game.Services.Require<IHeroesRepository>().GetHeroBy("WREN")!;
        wren.currentLevel = 5;
        game.Services.Require<IHeroInfoDisplay>()
            .ShowFullInfo(
                new(wren, game.Services.Require<IHeroesHealthProvider>(SubsystemIdentity.WARMODE_HEALTH_PROVIDER), showInventoryInfo: true)
            );
        game.Run(.5f);
        InventorySlotPanel[] places = game.Services.Require<HeroFullInfoView>().inventoriesSlots;
        Assert.DoesNotContain(places, static place => place.availableIcon.sceneObject.active);
        // The icon must follow the repository within this call, since no frame runs before the
        // next check.
        things.IncreaseInventoryQuantity("ROYAL_RAKE", 1);
        Assert.Contains(places, static place => place.availableIcon.sceneObject.active);

        game.Services.Require<IInventoriesList>().ShowAvailableInventories();
        game.Run(.5f);
        // Closed and asked for again at once, while the closing is still under way: the window
        // must end up open and still follow what arrives.
        game.Services.Require<InventoriesView>().Close();
        game.Services.Require<IInventoriesList>().ShowAvailableInventories();
        game.Run(.5f);
        Assert.Equal(["ROYAL_RAKE"], Listed());
        things.IncreaseInventoryQuantity("CANDLE_HAT", 1);
        Assert.Equal(["CANDLE_HAT", "ROYAL_RAKE"], Listed());

        IInventoryInfoProvider about = game.Services.Require<IInventoryInfoProvider>();
        about.ShowInfoFor(things.GetInventory("CANDLE_HAT")!, true, true, AttachInventoryPolicy.None);
        game.Run(.5f);
        game.Services.Require<InventoryInfoView>().Close();
        about.ShowInfoFor(things.GetInventory("ROYAL_RAKE")!, true, true, AttachInventoryPolicy.None); // while the window still closes
        game.Run(.5f);
        SceneObject improve = game.Services.Require<InventoryInfoView>().upgradeButton.sceneObject;
        Assert.False(improve.active);
        // One copy isn't enough to improve the rake, six are, and the open window has to show the
        // button without being opened again.
        things.IncreaseInventoryQuantity("ROYAL_RAKE", 5);
        Assert.True(improve.active);

        // Sorted by id, so the check doesn't depend on the order on the screen. The query reads
        // the panels when Assert goes through it, so a new call sees what has come since.
        IEnumerable<string> Listed() =>
            game
                .Services.Require<InventoriesView>()
                .sceneObject.FindAll<InventoryPanel>()
                .Where(static panel => panel.sceneObject.active)
                .Select(static panel => panel.inventoryId)
                .Order(StringComparer.Ordinal);
    }

    [Fact]
    public void What_has_been_improved_is_in_sight_wherever_it_stands_now()
    {
        foreach (string id in things.availableInventories)
            things.IncreaseInventoryQuantity(id, 5);
        game.Services.Require<IInventoriesList>().ShowAvailableInventories();
        game.Run(.4f);
        InventoriesView list = game.Services.Require<InventoriesView>();
        RectTransform window = list.inventoriesScrollRect.viewport;
        foreach (string id in things.availableInventories)
        {
            // An improved thing may move to another place in the list, and the view has to scroll
            // after it within this call, without a frame between.
            things.UpgradeInventory(id);
            // Looked up anew after the upgrade, as the panel that showed this id before may show
            // another thing now.
            InventoryPanel panel = list.sceneObject.FindAll<InventoryPanel>().First(panel => panel.inventoryId == id);
            // The panel's middle is brought into the viewport's own coordinates; a panel cut off
            // at the edge still passes as long as its middle is visible.
            Assert.True(window.rect.Contains(window.ToLocal(panel.sceneObject.rectangle.worldMiddle)), id);
        }
    }

    [Fact]
    public void What_a_stranger_wears_is_looked_at_and_no_more()
    {
        // Builds the hero the way an opponent in a duel is built, from data about him and not from
        // the player's progress: level 20, with a harpoon of level 1 in slot 0.
        PvpOpponentHeroesFactory strangers = new(
            game.Services.Require<IHeroCommandsRepository>(),
            game.Services.Require<IConfigsRepository>().GetConfig<IHeroLevelsConfig>("")!,
            new PvpHeroInventoriesContainerFactory(things)
        );
        IHero stranger = strangers.CreateHero(
            "WREN",
            new PvpOpponentHeroDataParser.PvpOpponentHeroData(
                new("WREN", 20),
                [
                    new PvpOpponentHeroInventoriesDataParser.PvpOpponentHeroInventoryData(
                        "PATIENT_HARPOON",
                        level: 1,
                        amount: 1,
                        slotIndex: 0
                    ),
                ]
            ),
            game.Services.Require<IHeroesRepository>().GetHeroBy("WREN")!
        );
        HeroFullInfoModel card = game.Services.Require<HeroFullInfoModel>();
        card.GetFullHeroInfo(
            stranger,
            game.Services.Require<IHeroesHealthProvider>(SubsystemIdentity.WARMODE_HEALTH_PROVIDER),
            true,
            false
        );
        // Slot 0 is the slotIndex given to the harpoon above.
        card.ShowInventoryInfo(0);
        game.Run(.5f);
        InventoryInfoView about = game.Services.Require<InventoryInfoView>();
        // Nobody improves a stranger's thing, but what that would cost can be read.
        Assert.Equal(
            (State.Opened, false, true),
            (about.state, about.upgradeButton.sceneObject.active, about.laterPrice.sceneObject.active)
        );
    }

    [Fact]
    public void A_free_coat_is_taken_and_worn()
    {
        IHero? chosen = null;
        game.Services.Require<IHeroSkinSelector>().ShowFor("WREN", hero => chosen = hero);
        game.Run(.5f);
        game.Click("hero/ID_WREN_ON_LEAVE_NAME");
        game.Click("skins/ID_TAKE");
        // Taking the coat brings up a message that has to be closed before the coat can be chosen
        // again and worn.
        game.Click("ui/ID_OK");
        game.Run(.5f);
        game.Click("hero/ID_WREN_ON_LEAVE_NAME");
        game.Click("skins/ID_WEAR");
        game.Run(.3f);
        Assert.Equal("WREN_ON_LEAVE", chosen?.id);
        // Cleared, so that the second answer can't be mistaken for the first.
        chosen = null;
        game.Services.Require<IHeroSkinSelector>().ShowFor("WREN", hero => chosen = hero);
        game.Run(.5f);
        game.Click("skins/ID_WEAR"); // nothing else is chosen
        Assert.Equal("WREN_ON_LEAVE", chosen?.id);
        Assert.Equal(
            "wren_on_leave",
            game.Services.Require<IHeroesRepository>(SubsystemIdentity.EXTENDED_HEROES_REPOSITORY).GetActiveSkin("WREN")!.character
        );
    }

    [Fact]
    public void Whoever_wants_a_coat_too_early_is_told_how_to_earn_it()
    {
        IHero coat = game.Services.Require<IHeroesRepository>(SubsystemIdentity.EXTENDED_HEROES_REPOSITORY).GetHeroBy("MOSSBACK_IN_BLOOM")!;
        game.Services.Require<IHeroSkinViewController>().Show(coat);
        game.Run(.5f);
        game.Click("skins/ID_TAKE");
        game.Run(.5f);
        // The button answers even though the coat isn't earned yet: the coat stays locked, and its
        // window is no longer the top one.
        Assert.Equal((false, true), (coat.unlocked, game.Services.Require<IWidgetsStatusProvider>().topWidget is not HeroSkinView));
    }

    [Fact]
    public void A_coat_that_is_earned_while_the_player_looks_at_it_is_no_longer_for_sale()
    {
        ICityBuildingStructure houses = game.Services.Require<ICityBuildingStructure>();
        IHero coat = game
            .Services.Require<IHeroesRepository>(SubsystemIdentity.EXTENDED_HEROES_REPOSITORY)
            .GetHeroBy("ALDOUS_AT_THE_STOVE")!;
        game.Services.Require<IHeroSkinSelector>().ShowFor("ALDOUS", null);
        game.Run(.5f);
        // The selector stays open under the coat's window, so its card can be watched along with
        // it.
        HeroSkinSelectorItem card = game
            .Services.Require<HeroSkinSelectorView>()
            .sceneObject.FindAll<HeroSkinSelectorItem>()
            .Single(item => item.heroId == coat.id);
        game.Services.Require<IHeroSkinViewController>().Show(coat);
        game.Run(.5f);
        game.Services.Require<HeroSkinView>().Close();
        game.Services.Require<IHeroSkinViewController>().Show(coat); // at once, while the window still closes
        game.Run(.5f);
        // The coat asks for the Tavern at grade 2, so the first building changes nothing; the
        // second earns it, and both the buy button and the lock on the card must vanish without a
        // frame in between.
        BuildTavern();
        Assert.Equal((true, true), (game.Services.Require<HeroSkinView>().buttonBuy.sceneObject.active, card.lockedMarker.active));
        BuildTavern();
        Assert.Equal((false, false), (game.Services.Require<HeroSkinView>().buttonBuy.sceneObject.active, card.lockedMarker.active));
        game.Click("skins/ID_TAKE");
        game.Run(.5f);
        Assert.True(coat.unlocked);

        // Interrupting the upgrade finishes it instead of taking it back: the new grade counts at
        // once, which the second call relies on.
        void BuildTavern()
        {
            houses.UpgradeBuildingLevel("Tavern");
            houses.InterruptBuildingUpgrade("Tavern");
        }
    }

    [Fact]
    public void The_pictures_of_closed_windows_leave_the_memory()
    {
        IHero wren = game.Services.Require<IHeroesRepository>().GetHeroBy("WREN")!;
        // A copy of everything gives the list of things pictures to show.
        foreach (string id in things.availableInventories)
            things.IncreaseInventoryQuantity(id, 1);
        (string Name, Action Open)[] windows =
        [
            ("card", () =>
                game
                    .Services.Require<IHeroInfoDisplay>()
                    .ShowFullInfo(
                        new(
                            wren,
                            game.Services.Require<IHeroesHealthProvider>(SubsystemIdentity.WARMODE_HEALTH_PROVIDER),
                            true,
                            false,
                            true,
                            false,
                            true,
                            true
                        )
                    )
            ),
            ("things", () => game.Services.Require<IInventoriesList>().ShowAvailableInventories()),
            ("coats", () => game.Services.Require<IHeroSkinSelector>().ShowFor("WREN", null)),
        ];
        // Lets pictures that are no longer shown go first; otherwise the count taken next could be
        // too high to return to.
        game.Stage.Run(LongUnseen);
        int before = game.Stage.machine.batch.textures.count;
        foreach ((string name, Action open) in windows)
        {
            open();
            game.Stage.Run(1.1f); // in its first second a window that nobody has asked for takes no key
            Assert.True(game.Stage.machine.batch.textures.count > before, name);
            game.Stage.Press(Key.Escape);
            game.Stage.Run(LongUnseen);
            // The name stands on both sides so that a failure says which window kept its pictures.
            // The count must come back fully, since the next window is measured against the same
            // number.
            Assert.Equal((name, before), (name, game.Stage.machine.batch.textures.count));
        }
    }

    [Theory]
    [InlineData("en")]
    [InlineData("ru")]
    public void Every_word_about_things_and_coats_fits(string language)
    {
        ((TextSheets)Localization.table!).language = language;
        // Faults are gathered across all windows and reported together at the end, with the window
        // or id in front.
        List<string> faults = [];
        foreach (string id in things.availableInventories)
            things.IncreaseInventoryQuantity(id, 5);
        game.Services.Require<IInventoriesList>().ShowAvailableInventories();
        game.Run(.4f);
        Look(game.Services.Require<InventoriesView>(), "the list");
        // The list is looked through a second time with the buttons of all its panels shown, as
        // their words aren't covered by the first look.
        foreach (InventoryPanel panel in game.Services.Require<InventoriesView>().sceneObject.FindAll<InventoryPanel>())
            panel.ShowActionButtons();
        Look(game.Services.Require<InventoriesView>(), "the list's buttons");
        foreach (string id in things.availableInventories)
        {
            game.Services.Require<IInventoryInfoProvider>()
                .ShowInfoFor(things.GetInventory(id)!, true, true, AttachInventoryPolicy.ConcreteHero);
            game.Run(.1f);
            Look(game.Services.Require<InventoryInfoView>(), id);
        }
        // Coats are the heroes that name another hero in skinOfHero; for plain heroes it is empty.
        foreach (
            IHero coat in game
                .Services.Require<IHeroesRepository>(SubsystemIdentity.EXTENDED_HEROES_REPOSITORY)
                .userHeroes.Where(static hero => hero.skinOfHero.Length > 0)
        )
        {
            game.Services.Require<IHeroSkinViewController>().Show(coat);
            game.Run(.1f);
            Look(game.Services.Require<HeroSkinView>(), coat.id);
        }
        Assert.True(faults.Count == 0, string.Join('\n', faults));

        void Look(Widget window, string what) => faults.AddRange(TextFaults.In(window.sceneObject).Select(fault => $"{what}: {fault}"));
    }
}
