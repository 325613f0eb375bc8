using System.Globalization;
using Viruzurive.Core.Windows.Elements;
using Viruzurive.Metagame.City.Screen;
using Viruzurive.Player.Arenas;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Heroes.Equipment;
using Viruzurive.Tests.Core.Windows;
using Viruzurive.Tests.Game.Start;

namespace Viruzurive.Tests.Metagame.City;

public sealed class GroupButtonsTests
{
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
        int before = Count();
        game.Services.Require<IHeroesUnlocker>()
            .Unlock(roster.userHeroes.First(static hero => hero.currentLevel == 0 && hero.skinOfHero.Length == 0).id, 1);
        Assert.Equal(before + 1, Count());
        string fitting = things.availableInventories.First(id => FindWearers(id).Length > 0);
        things.IncreaseInventoryQuantity(fitting, 1);
        Assert.Equal(before + 1 + FindWearers(fitting).Length, Count());

        IHero[] FindWearers(string id) =>
            [.. roster.unlockedUserHeroes.Where(hero => hero.FindRoomFor(things.GetInventory(id)!) is not null)];

        int Count() => marker.sceneObject.active ? int.Parse(marker.eventsAmount.text, CultureInfo.InvariantCulture) : 0;
    }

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
