/*
 * Checks how heroes regain health with time, for gold and for free. A real game stage supplies the
 * storages and repositories, while the health provider under test is built by hand with a clock
 * that moves only when a test moves it. A test wounds the hero by writing to the storage, starts
 * the provider with Resume, lets time pass and then asks the provider for health, price or
 * remaining time.
 */
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Core.Device;
using Viruzurive.Player.Ads;
using Viruzurive.Player.City;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Heroes.Health;
using Viruzurive.Player.Money;
using Viruzurive.Player.Warmode;
using Viruzurive.Tests.Game.Start;
using Viruzurive.Tests.Metagame;

namespace Viruzurive.Tests.Player.Heroes;

/// <summary>A step of healing takes a minute and gives 10 points; one more costs 5 gold.</summary>
public sealed class HeroesHealthTests : IDisposable
{
    private const int Now = 1_000_000;

    private readonly FreshFolder folder = new();
    private readonly GameStage game;
    private readonly SetClock clock = new(Now);
    private readonly HeroesHealthProvider health;
    private readonly IHero hero;
    private readonly int full;

    public HeroesHealthTests()
    {
        game = new(folder.path, toCity: true);
        // The services are used only once the city has loaded. The pattern also fails while there
        // is no runner, so the wait covers that time too.
        game.RunUntil(() => game.Runner is { currentRegime: GameRegime.CityBuilder, isLoading: false });
        IGameServicesProvider services = game.Services;
        IHeroesRepository heroes = services.Require<IHeroesRepository>(SubsystemIdentity.EXTENDED_HEROES_REPOSITORY);
        Storage.SetHeroesGeneralHealAmount(10);
        services.Require<ICityBuildingsStateStorage>().SetGradeFor("Heal", 1);
        // The provider gets the same storage and building grades that the tests change later,
        // which is how a wound or a missing house reaches it.
        health = new(
            heroes,
            Storage,
            services.Require<ICityBuildingsStateStorage>(),
            clock,
            new HealConfig(),
            services.Require<HeroPropertiesHelper>(),
            new HealingPaymentsFactory(
                services.Require<ICurrencyRepository>(),
                services.Require<IInterpreter>(),
                services.Require<IAdsStorage>()
            ),
            services.Require<ICityLevelProvider>(),
            healCheatDisableCityLevel: 0
        );
        hero = heroes.unlockedUserHeroes.First();
        full = health.GetHeroMaxHealth(hero.id);
    }

    private IWarmodeStorage Storage => game.Services.Require<IWarmodeStorage>();

    /// <summary>
    /// The provider is released while the game that owns its services still exists.
    /// </summary>
    public void Dispose()
    {
        health.Release();
        game.Dispose();
        folder.Dispose();
    }

    // The columns: missing health, seconds of absence, health still missing afterwards.
    [Theory]
    [InlineData(60, 59, 60)]
    [InlineData(60, 60, 50)]
    [InlineData(60, 119, 50)]
    [InlineData(60, 360, 0)]
    [InlineData(60, 36000, 0)]
    [InlineData(5, 30, 0)]
    public void Who_was_away_finds_heroes_as_well_as_who_stayed(int missing, int seconds, int missingThen)
    {
        Hurt(missing);
        health.Resume();
        // 60 points need 360 seconds, so 500 single ticks show the end of the long case as well as
        // 36000 would.
        for (int i = 0; i < seconds && i < 500; i++)
            clock.Pass(1);
        Assert.Equal(full - missingThen, health.GetHeroHealth(hero.id));

        // The same wound again, but now the time passes in one jump while the provider is
        // suspended. Resume has to make up for it and reach the same health.
        Hurt(missing);
        health.Suspend();
        clock.Pass(seconds);
        health.Resume();
        Assert.Equal(full - missingThen, health.GetHeroHealth(hero.id));
        Assert.Equal(missingThen > 0, health.CanHealHero(hero.id));
    }

    [Fact]
    public void Healing_at_once_costs_less_the_longer_one_waits()
    {
        Hurt(60);
        // 60 missing points are 6 steps of 10, at 5 gold each. After 120 seconds 2 steps are done,
        // which leaves 4 steps, 20 gold and 4 * 60 = 240 seconds.
        Assert.Equal(30, health.GetHeroesHealPrice([hero.id])!.GetCurrencyAmount("gold"));
        health.Resume();
        clock.Pass(120);
        Assert.Equal(20, health.GetHeroesHealPrice([hero.id])!.GetCurrencyAmount("gold"));
        // The result is the time that remains and not a moment on the clock, which stands at
        // 1,000,120 here.
        Assert.Equal(240, health.GetHealEndTime());
        health.SetHealForFree(true);
        Assert.Empty(health.GetHeroHealPrice(hero.id)!.bill.currenciesNames);
        health.HealHero(hero.id);
        Assert.Equal((full, 0), (health.GetHeroHealth(hero.id), health.GetHealEndTime()));
    }

    [Fact]
    public void Without_the_house_for_it_nobody_gets_well()
    {
        // Grade 0 takes back the grade that the constructor gave, and then even ten hours heal
        // nothing.
        game.Services.Require<ICityBuildingsStateStorage>().SetGradeFor("Heal", 0);
        Hurt(60);
        health.Resume();
        clock.Pass(36000);
        Assert.Equal(full - 60, health.GetHeroHealth(hero.id));
    }

    /// <summary>
    /// Both times are set to the present, so that time which passed before the wound doesn't count
    /// as healing.
    /// </summary>
    private void Hurt(int points)
    {
        Storage.SetHeroHealth(hero.id, full - points);
        Storage.SetHeroHealStartTime(hero.id, clock.gameTime);
        Storage.SetHeroHealUpdateTime(hero.id, clock.gameTime);
    }

    private sealed class HealConfig : IHeroHealConfig
    {
        /// <summary>
        /// Healing goes by the 10 points put into the storage by the constructor: the expected
        /// results fit 10 a step, not 2.
        /// </summary>
        public int heroHealRestoreAmount => 2;
        public float heroesHealCheatMod => 4;
        public int heroHealInterval => 60;
        public IBill heroHealPrice { get; } = UniversalBill.Parse("gold:5", "");
        public float heroHealDiscount => 0;
        public float heroHealVictoryBonus => .2f;
    }
}
