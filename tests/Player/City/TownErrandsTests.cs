using Viruzurive.Metagame.BattleSetup;
using Viruzurive.Metagame.Warmode.Screen;
using Viruzurive.Player.City;
using Viruzurive.Player.Heroes;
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
        IHeroesRepository heroes = game.Services.Require<IHeroesRepository>();
        foreach (IHero hero in heroes.unlockedUserHeroes)
            game.Services.Require<IHeroesStorage>().SetHeroInfoWatched(hero.id, watched: true);
        foreach (string id in purse.GetSupportedCurrencies())
            purse.PayBill(UniversalBill.Of(purse.GetCurrencyName(id), purse.GetCurrencyAmount(id)));

        (string Place, Action Waits)[] places =
        [
            ("nothing", static () => { }),
            ("a quest", () => Build("Tavern")),
            ("a chest in the market", () => Build("Market")),
            ("news at the obelisk", () => Build("Obelisk")),
            ("the arena's free entrance", () => Build("Colliseum")),
            ("a climb in the tower", () =>
            {
                game.Services.Require<ITowerStorage>().isTowerStarted = true;
                Build("Tower");
            }),
            ("an event's reward", () => game.Services.Require<IBattleEventsToMetagameReporter>().ReportDamagedCaused(3000, "Tower")),
            ("a new hero", () => heroes.userHeroes.First(static hero => hero.currentLevel == 0).currentLevel = 1),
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
