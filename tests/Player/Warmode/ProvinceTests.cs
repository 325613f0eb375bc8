/*
 * Checks how provinces pile up income from the clock, who defends them, and when listeners are
 * told of a change. Both provinces share one storage, a clock set by hand and a PlainEconomy,
 * whose Levels the tests replace to speed the income up. Nobody waits for income: a test moves the
 * clock and asks again. The last test puts both provinces into a provider and hears of changes
 * through ProvincesIncomeChangeHandler.
 */
using Viruzurive.Player.Money;
using Viruzurive.Player.Warmode;
using Viruzurive.Player.Warmode.Provinces;
using Viruzurive.Tests.Metagame;
using Viruzurive.Tests.PlayerView.Profile;

namespace Viruzurive.Tests.Player.Warmode;

/// <summary>
/// Province 0 is native, 1 has two defenders; both yield a unit of "res1" a minute, up to 10, twice as many with the store.
/// </summary>
public sealed class ProvinceTests : IDisposable
{
    private readonly FreshFolder folder = new();
    private readonly LoadedProfile profile;
    private readonly SetClock clock = new(1000);
    private readonly PlainEconomy economy = new();
    private readonly Province home,
        field;

    public ProvinceTests()
    {
        profile = new(folder.path);
        // A resource is written as currency, limit and seconds for one unit: "res4" with 5 and
        // 86400 needs five days to fill up.
        ProvincesConfigLoader.ProvincesConfig config = new([
            new()
            {
                id = 0,
                tag = "HOME",
                nameLocalizationId = "ID_HOME",
                nativeUserProvince = true,
                resources = [new("res1", 10, 60)],
                neighbours = [1],
            },
            new()
            {
                id = 1,
                tag = "FIELD",
                nameLocalizationId = "ID_FIELD",
                defenders = ["BANDIT", "POACHER"],
                resources = [new("res1", 10, 60), new("res4", 5, 86400)],
                neighbours = [0],
            },
        ]);
        EnemyArmiesConfigLoader.EnemyArmiesConfig armies = new(
            new(
                0,
                0,
                1,
                0,
                0,
                [
                    new()
                    {
                        id = "LEVY",
                        nameId = "",
                        descriptionId = "",
                        heroId2 = "SQUIRE",
                        minCityLevel = 3,
                        maxCityLevel = 5,
                        destinations = """[{"id":1,"m":1,"p":1}]""",
                    },
                ]
            )
        );
        // Makes sure of the setup before any test relies on it: level 5 is still within the army's
        // range of 3 to 5, while 6 and 1 lie outside.
        Assert.Equal(["LEVY"], armies.GetArmiesFor(5, 0));
        Assert.Empty(armies.GetArmiesFor(6, 0).Concat(armies.GetArmiesFor(1)));
        // The economy plays two parts, the limits and the speed. It hands the base limit back
        // unchanged, so 10 stays 10.
        ProvinceIncomeCounter counter = new(clock, economy, economy);
        home = new(config, 0, Storage, armies, clock, counter);
        field = new(config, 1, Storage, armies, clock, counter);
    }

    private IWarmodeStorage Storage => profile.Get<IWarmodeStorage>();

    public void Dispose()
    {
        profile.Dispose();
        folder.Dispose();
    }

    // Factor and moment of each level of speed; the clock starts at 1000.
    [Theory]
    [InlineData(1250, 4)]
    [InlineData(1000 + 36000, 10)]
    [InlineData(500, 0)]
    [InlineData(1250, 4, .25f, 1120)]
    [InlineData(1250, 5, .25f, 900)]
    [InlineData(1250, 6, .1f, 800, .25f, 900)]
    public void What_has_piled_up_is_reckoned_from_the_clock(int now, int income, params object[] levels)
    {
        // The pairs are factor and moment. The results fit a factor that shortens the time for a
        // unit, .25 making 45 seconds out of 60. With a level at 1120, the first 120 seconds give
        // 2 units and the other 130 give 2.9, so 4 whole ones. At 45 seconds throughout, 250
        // seconds give 5.
        economy.Levels = [.. levels.Chunk(2).Select(level => new Level((float)level[0], (int)level[1]))];
        clock.Set(now);
        Assert.Equal(income, home.GetIncome().GetCurrencyAmount("res1"));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(3)]
    [InlineData(7)]
    [InlineData(9)]
    public void What_is_left_after_collecting_is_left_exactly_however_young_a_level_of_speed(int removed)
    {
        clock.Set(1600);
        economy.Levels = [new(.25f, 1480)]; // two minutes ago
        int held = home.GetIncome().GetCurrencyAmount("res1");
        // Income is reckoned from a starting moment, so taking some away means moving that moment,
        // even across a change of speed. Of the 10 held, removing 7 leaves 3: the 120 fast seconds
        // make 2.67, so the start must lie about 20 slow seconds before 1480. Removing 9 puts it
        // after 1480 instead.
        home.RemoveResources(UniversalIncome.Of("res1", removed));
        Assert.Equal(held - removed, home.GetIncome().GetCurrencyAmount("res1"));
    }

    [Fact]
    public void A_province_earns_from_the_moment_it_changes_hands()
    {
        clock.Set(2000);
        // A thousand seconds have passed since the province was made, but without the player as
        // owner they yield nothing.
        Assert.Equal(0, field.GetIncome().GetCurrencyAmount("res1"));
        Assert.Equal(["BANDIT", "POACHER"], field.GetEnemyDefenders());
        field.belongToUser = true;
        clock.Set(2000 + 180);
        field.belongToUser = true; // nothing changes, nothing is lost
        Assert.Equal(3, field.GetResourceIncome("res1")!.GetCurrencyAmount("res1"));
        // 180 seconds are far from the 86400 that one unit takes, and an income of nothing is null
        // here.
        Assert.Null(field.GetResourceIncome("res4"));
        // The slowest resource decides, 5 units of a day each against 10 minutes for "res1". The
        // 180 seconds already passed aren't taken off.
        Assert.Equal(5 * 86400, field.GetTimeToRestoreResources());

        field.belongToUser = false;
        Assert.Empty(field.GetEnemyDefenders()); // those who stood there are gone for good
        Storage.SetActiveArmy(1, "LEVY");
        // An active army that stands in the province supplies the defenders, here the hero of
        // "LEVY".
        Assert.Equal(["SQUIRE"], field.GetEnemyDefenders());
        // A native province can't be lost, so the setter ignores this.
        home.belongToUser = false;
        Assert.True(home.belongToUser);
    }

    [Fact]
    public void Who_shows_incomes_hears_only_of_those_that_changed()
    {
        ProvincesProvider provinces = new();
        provinces.AddProvince(home);
        provinces.AddProvince(field);
        using ProvincesListener listener = new(provinces, clock);
        clock.Pass(59);
        Assert.Empty(listener.Told);
        clock.Pass(1);
        // Passing no time still moves the clock on, and must not repeat the news. The field is
        // silent throughout because it isn't the player's.
        clock.Pass(0);
        Assert.Equal([(0, 1)], listener.Told);
        clock.Pass(36000);
        Assert.True(listener.Handler.MaxIncomeAchieved(0));
    }

    private sealed class ProvincesListener : IDisposable
    {
        public ProvincesListener(IProvincesProvider provinces, IClock clock)
        {
            Handler = new(provinces, clock);
            Handler.OnProvinceIncomeChanged += (id, income) => Told.Add((id, income.GetCurrencyAmount("res1")));
        }

        public ProvincesIncomeChangeHandler Handler { get; }
        public List<(int, int)> Told { get; } = [];

        public void Dispose() => Handler.Release();
    }
}
