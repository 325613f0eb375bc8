using Viruzurive.Metagame.BattleSetup;
using Viruzurive.Metagame.Warmode.Screen;
using Viruzurive.Player.City;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Heroes.Equipment;
using Viruzurive.Player.Lessons;
using Viruzurive.Player.Money;
using Viruzurive.Player.Tower;
using Viruzurive.Tests.Game.Start;
using Viruzurive.Tests.Metagame;

namespace Viruzurive.Tests.Player.City;

public sealed class TownErrandsTests
{
    [Fact]
    public void The_maps_way_back_counts_each_place_in_the_town_where_something_waits()
    {
        using FreshFolder folder = new();
        MovedTime clock = new(new(2026, 2, 21, 12, 0, 0, TimeSpan.Zero));
        using GameStage game = new(folder.path, toCity: true, clock: clock, before: preferences =>
        {
            foreach (string hero in (string[])["WREN", "ALDOUS", "SIGRUN"])
                preferences.SetInMap("collection_heroes", hero + "_LVL", "20");
            TutorialStorage.LearnAll(preferences);
        });
        game.RunUntil(() => game.Runner is { currentRegime: GameRegime.CityBuilder, isLoading: false });
        game.Runner.StartWarmodeRegime();
        game.RunUntil(() => game.Runner is { currentRegime: GameRegime.Warmode, isLoading: false });
        ICurrencyRepository purse = game.Services.Require<ICurrencyRepository>();
        ICityBuildingStructure houses = game.Services.Require<ICityBuildingStructure>();
        foreach (string id in purse.GetSupportedCurrencies())
            purse.PayBill(UniversalBill.Of(purse.GetCurrencyName(id), purse.GetCurrencyAmount(id)));

        (string Place, Action Waits)[] places =
        [
            ("nothing", static () => { }),
            ("a chest in the market", () => Build("Market")),
            ("news at the obelisk", () => Build("Obelisk")),
            ("the arena's free entrance", () => Build("Colliseum")),
            ("a climb in the tower", () =>
            {
                game.Services.Require<ITowerStorage>().isTowerStarted = true;
                Build("Tower");
            }),
            ("an event's reward", () => game.Services.Require<IBattleEventsToMetagameReporter>().ReportDamagedCaused(3000, "Tower")),
            ("something to wear", () =>
            {
                IInventoryRepository things = game.Services.Require<IInventoryRepository>();
                foreach (string thing in things.availableInventories.Take(12))
                    things.IncreaseInventoryQuantity(thing, 1);
            }),
            ("a house to build", () => purse.AddIncome(UniversalIncome.Of("wood", 2000), notify: true, playSound: false)),
        ];
        List<string> counted = [];
        foreach ((string place, Action waits) in places)
        {
            waits();
            counted.Add($"{game.Services.Require<WarmodeView>().cityMarker.eventsAmount.text} {place}");
        }
        Assert.Equal(places.Select(static (place, index) => $"{index} {place.Place}"), counted);

        void Build(string house)
        {
            houses.UpgradeBuildingLevel(house);
            houses.InterruptBuildingUpgrade(house);
        }
    }

    [Fact]
    public void Whoever_has_looked_is_called_again_only_by_what_has_come_since()
    {
        Glances glances = new();
        int told = 0;
        glances.OnLooked += () => told++;
        int[] called = [.. ((int[])[2, 2, -1, 2, 3, 1, 2, -1, 2, 0, 1]).Select(Count)];
        Assert.Equal([2, 2, 0, 0, 1, 0, 1, 0, 0, 0, 1], called);
        Assert.Equal(2, told);

        int Count(int waiting)
        {
            if (waiting >= 0)
                return glances.CountNew(CityBuilderAction.Build, waiting);
            glances.Look(CityBuilderAction.Build);
            return 0;
        }
    }

    [Fact]
    public void What_comes_and_goes_with_time_is_told_once_each()
    {
        SetClock clock = new();
        Soup soup = new(clock);
        List<int> told = [];
        soup.OnChanged += () => told.Add(clock.gameTime);
        for (int frame = 0; frame < 30; frame++)
            clock.Set(1000 + frame / 3);
        Assert.Equal([1004, 1007], told);
    }

    /// <summary>A sample errand: soup that stands on the table for three seconds.</summary>
    private sealed class Soup : TownErrand
    {
        private readonly IClock clock;

        public Soup(IClock clock)
        {
            this.clock = clock;
            ListenTo(clock);
        }

        public override bool waits => clock.gameTime is >= 1004 and < 1007;
    }
}
