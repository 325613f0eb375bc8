/*
 * Checks the numbers that the town's buttons show for fights, for heroes and on the sign at the
 * gate. The fights button is taken from its view on a bare window stage and fed by Fights, Arena
 * and Invitation, which only carry fixed values. The other two tests open a whole game with
 * HousesTests.Open, change its state through the services and read the marker again. A hidden
 * marker stands for nothing to count.
 */
using System.Globalization;
using Viruzurive.Core.Windows.Elements;
using Viruzurive.Metagame.Adventures;
using Viruzurive.Metagame.City.Screen;
using Viruzurive.Player.Arenas;
using Viruzurive.Player.City;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Heroes.Equipment;
using Viruzurive.Player.Money;
using Viruzurive.Player.Warmode;
using Viruzurive.Player.Warmode.Provinces;
using Viruzurive.Tests.Core.Windows;
using Viruzurive.Tests.Game.Start;

namespace Viruzurive.Tests.Metagame.City;

public sealed class GroupButtonsTests
{
    /// <summary>
    /// The first row adds 2 on the map, 1 in the book, 1 for the tower and 1 invitation, which
    /// makes 5. The second has both reasons for the tower and still makes 5, not 6. The third is
    /// the free entrance and 3 invitations.
    /// </summary>
    [Theory]
    [InlineData(2, 1, true, false, 1, "5")]
    [InlineData(2, 1, true, true, 1, "5")] // the tower counts once
    [InlineData(0, 0, false, true, 3, "4")]
    [InlineData(0, 0, false, false, 0, null)]
    public void Fights_count_what_waits_on_the_map_in_tower_arena_and_book(
        int onMap,
        int inBook,
        bool climbs,
        bool isFree,
        int invitations,
        string? shown
    )
    {
        using WindowStage stage = new();
        // The button comes from the real layout of the town's view, and Single makes sure that
        // there is just one.
        BattleGroupButton button = stage
            .Make<CityBuilderView>("Metagame/UI/CityBuilderView")
            .sceneObject.FindAll<BattleGroupButton>()
            .Single();
        Fights fights = new()
        {
            pendingEventsTotal = onMap,
            spellbookEventsTotal = inBook,
            towerRunning = climbs,
            towerFreeEntranceUnlocked = isFree,
        };
        // Fights serves as map and as tower at once. There are three invitations in every row, and
        // only the first ones are switched on: 1 gives on, off, off, so the idle ones must not
        // count.
        button.Initialize(fights, fights, new Arena([.. Enumerable.Range(0, 3).Select(i => new Invitation(i < invitations))]));
        Assert.Equal(shown, button.eventMarker.sceneObject.active ? button.eventMarker.eventsAmount.text : null);
    }

    [Fact]
    public void Heroes_count_who_is_new_and_who_finds_something_to_wear()
    {
        using FreshFolder folder = new();
        using GameStage game = HousesTests.Open(folder.path);
        EventMarker marker = game.Stage.world.scenes.Find<HeroesGroupButton>()!.eventMarker;
        IInventoryRepository things = game.Services.Require<IInventoryRepository>();
        IHeroesRepository roster = game.Services.Require<IHeroesRepository>();
        foreach (IHero hero in roster.unlockedUserHeroes)
            hero.currentLevel = 25; // all places for equipment are open
        // Counted after the levels are raised, because newly opened places may already change the
        // number.
        int before = Count();
        // Takes somebody still locked, at level 0 and without a skin, so that exactly one new hero
        // joins.
        game.Services.Require<IHeroesUnlocker>()
            .Unlock(roster.userHeroes.First(static hero => hero.currentLevel == 0 && hero.skinOfHero.Length == 0).id, 1);
        Assert.Equal(before + 1, Count());
        // Searched after the unlocking, so the new hero is among the possible wearers.
        string fitting = things.availableInventories.First(id => FindWearers(id).Length > 0);
        things.IncreaseInventoryQuantity(fitting, 1);
        // Every hero with room for the thing adds one, even though there is a single piece: two
        // wearers make before + 3.
        Assert.Equal(before + 1 + FindWearers(fitting).Length, Count());
        // FindWearers keeps only heroes with room for the thing, so the place found for the first
        // of them can't be null.
        IHero wearer = FindWearers(fitting)[0];
        game.Services.Require<InventoryConnector>()
            .AttachInventory(fitting, wearer, wearer.FindRoomFor(things.GetInventory(fitting)!)!.Value);
        // Counted anew, since the only spare piece has just been put on. The twenty that follow
        // make the worn thing ready for an upgrade, which adds one.
        int worn = Count();
        things.IncreaseInventoryQuantity(fitting, 20);
        Assert.Equal((true, worn + 1), (things.CanUpgradeInventory(fitting), Count())); // whether he can pay for it or not

        IHero[] FindWearers(string id) =>
            [.. roster.unlockedUserHeroes.Where(hero => hero.FindRoomFor(things.GetInventory(id)!) is not null)];

        int Count() => marker.sceneObject.active ? int.Parse(marker.eventsAmount.text, CultureInfo.InvariantCulture) : 0;
    }

    /// <summary>The sign counts all as it comes, and the same when the player enters the town later.</summary>
    [Fact]
    public void The_gate_counts_full_provinces_an_adventure_and_spells_to_be_learnt()
    {
        using FreshFolder folder = new();
        // Lives outside both games, because the second one is compared with what the first one
        // started from.
        int before;
        // The first game has to be disposed before the second opens the same folder, which carries
        // the progress over.
        using (GameStage game = HousesTests.Open(folder.path))
        {
            before = Count(game);
            IWarmodeStorage map = game.Services.Require<IWarmodeStorage>();
            IProvincesProvider land = game.Services.Require<IProvincesProvider>();
            foreach (IProvince province in land.availableProvincesIds.Select(id => land.GetProvinceBy(id)!).Where(IsWorthwhile).Take(2))
            {
                province.belongToUser = true;
                // An accumulation that began at time 0 has long reached its limit, so the province
                // is full at once.
                foreach (string currency in province.GetCurrenciesLimits().currenciesMix)
                    map.SetIncomeAccumulationStart(province.id, currency, 0);
            }
            // The sign is read only after some time has run, which lets it catch up with the
            // change.
            game.Run(3);
            Assert.Equal(before + 2, Count(game));
            game.Services.Require<AdventureScheduler>().StartAdventureTimer();
            game.Run(3);
            Assert.Equal(before + 3, Count(game));
            // The spells that this mercury can buy are counted only in the second game, where they
            // add two to the three from here.
            game.Services.Require<ICurrencyRepository>().AddIncome(UniversalIncome.Of("mercury", 25), notify: true, playSound: false);

            // A province that the player already owns might be in the first count, and one without
            // income could never fill up.
            static bool IsWorthwhile(IProvince province) => !province.belongToUser && province.GetCurrenciesLimits().currenciesMix.Any();
        }
        using (GameStage game = HousesTests.Open(folder.path))
            Assert.Equal(before + 3 + 2, Count(game)); // mercury is the price of two spells

        // A missing marker and a hidden one both count as 0.
        static int Count(GameStage game) =>
            game.Services.Require<CityBuilderView>().FindMarker(CityBuilderAction.Conquest) is { sceneObject.active: true } marker
                ? int.Parse(marker.eventsAmount.text, CultureInfo.InvariantCulture)
                : 0;
    }

    /// <summary>
    /// The events drop their listeners, so the values have to be set before the button is
    /// initialized. Starting a fight or entering the tower throws, since counting must do neither.
    /// </summary>
    private sealed class Fights : IConquestActionModel, ITowerWelcomeController
    {
        public event Action? OnEventsAmountChanged
        {
            add { }
            remove { }
        }
        public event Action OnTowerStarted
        {
            add { }
            remove { }
        }
        public event Action OnTowerFreeEntranceUnlocked
        {
            add { }
            remove { }
        }

        public int pendingEventsTotal { get; init; }
        public int spellbookEventsTotal { get; init; }
        public bool towerRunning { get; init; }
        public bool towerFreeEntranceUnlocked { get; init; }

        public void StartWarmodeRegime() => throw new NotSupportedException();

        public void Activate(Action? activated) => throw new NotSupportedException();
    }

    /// <summary>
    /// Only the regulators matter to the count; the lists of events and unlockers stay empty.
    /// </summary>
    private sealed record Arena(IEnumerable<IArenaModeNotificationRegulator> NotificationRegulators) : IArenaModeEventsRepository
    {
        public IEnumerable<IArenaEventAccessProvider> AllEvents => [];
        public IEnumerable<IArenaModeAccessUnlocker> AccessUnlockers => [];

        public IArenaEventAccessProvider? GetEventForMode(ArenaMode mode, string eventId) => null;
    }

    private sealed record Invitation(bool IsSwitchedOn) : IArenaModeNotificationRegulator
    {
        public event Action OnNotificationStatusUpdated
        {
            add { }
            remove { }
        }

        public void Activate() { }
    }
}
