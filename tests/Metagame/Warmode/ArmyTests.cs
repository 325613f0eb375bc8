/*
 * Checks how enemy armies are chosen, announced, replaced and marched across the map, with storage
 * kept in a fresh folder, a clock that moves only by Pass, and rolls fixed in advance. Tests about
 * arrival build a Spawner, which joins the ArmiesSpawner to the daily ChapterArmy check, then let
 * seconds pass and read the pending army back from storage. The march test needs no Spawner: it
 * lays out a small ring of provinces, puts an army into storage and runs ArmiesMover once. Every
 * path meets in the one Storage of the loaded profile, so what one step writes the next one reads.
 */
using Viruzurive.Core.Device;
using Viruzurive.Engine.Pictures;
using Viruzurive.Metagame.Warmode.Armies;
using Viruzurive.Player.City;
using Viruzurive.Player.Money;
using Viruzurive.Player.Statistics;
using Viruzurive.Player.Warmode;
using Viruzurive.Player.Warmode.Provinces;
using Viruzurive.PlayerView.Messages.Reminders;
using Viruzurive.Tests.Player.Warmode;
using Viruzurive.Tests.PlayerView.Profile;

namespace Viruzurive.Tests.Metagame.Warmode;

public sealed class ArmyTests : IDisposable
{
    private const int Now = 1_000_000;

    /// <summary>
    /// The folder must exist before the profile is loaded from it, which is why the profile is made
    /// in the constructor and not beside its field.
    /// </summary>
    private readonly FreshFolder folder = new();
    private readonly LoadedProfile profile;
    private readonly SetClock clock = new(Now);
    private readonly City city = new() { currentCityLevel = 4 };

    public ArmyTests() => profile = new(folder.path);

    private IWarmodeStorage Storage => profile.Get<IWarmodeStorage>();

    public void Dispose()
    {
        // The profile goes before the folder it was loaded from. A test's own Spawner is gone by
        // then, because its using ends with the test method.
        profile.Dispose();
        folder.Dispose();
    }

    // Each step of ten minutes has a better chance than the one before: 0.2, 0.4, 0.6...
    [Theory]
    [InlineData(0, .1f, 600, 1)]
    [InlineData(3, .1f, 600, 1)]
    [InlineData(4, .1f, 600, 2)]
    [InlineData(4, .5f, 1800, 2)]
    [InlineData(4, 1, 3600, 2)]
    public void An_army_is_chosen_with_its_place_and_time(int place, float chance, int delay, int province)
    {
        using Spawner armies = new(this, "LEVY", new(place), new(chance));
        // No time goes by here, yet the army must be pending after it, so the expected arrival is
        // exactly Now + delay. A roll of .5 lies above the 0.4 of the second step and below the
        // 0.6 of the third, which gives 3 * 600 = 1800.
        clock.Pass(0);
        Assert.Equal(
            (province, Now + delay),
            (Storage.GetPendingSpawnedArmy()!.destinationProvinceId, Storage.GetPendingSpawnedArmyTime())
        );
        Assert.False(armies.Self.hasSpawnedArmy);
        int appeared = 0;
        armies.Self.OnArmyAppearedAtMap += () => appeared++;
        clock.Pass(delay);
        // The extra seconds would show an army that is announced twice: the count must still be 1.
        clock.Pass(100);
        Assert.Equal((1, true), (appeared, armies.Self.hasSpawnedArmy));
    }

    [Fact]
    public void The_player_is_reminded_of_an_army_that_comes_and_of_one_that_he_lets_stand()
    {
        using Spawner armies = new(this, "LEVY", new(0), new(.1f));
        // The reminders are built and listened to before the clock first passes, or the message
        // about the coming army would be missed.
        List<string> told = [];
        EnemyArmyNotification comes = new(new("comes", "", "", ""), clock, armies.Self, Storage);
        EnemyArmyIgnoredNotification stands = new(new("stands", "", "", ""), clock, armies.Self, Storage);
        foreach (EventNotification reminder in (EventNotification[])[comes, stands])
        {
            reminder.OnNotificationEventRaised += request => told.Add($"{request.message} in {request.timeInterval}");
            reminder.OnNotificationEventCancelled += id =>
                told.Add(id == EventNotification.GetId(EnemyArmyIgnoredNotification.notificationId) ? "no longer" : "?");
        }
        clock.Pass(0);
        clock.Pass(600);
        // The list is compared in order. The second interval is 36000 longer than the 600 that the
        // army needs to come, and a cancelled reminder with any other id would leave a "?" here.
        Assert.Equal(["comes in 600", "stands in 36600", "no longer"], told);
    }

    [Theory]
    [InlineData(5, false)]
    [InlineData(6, true)]
    public void An_army_that_waits_gives_way_only_to_a_stronger_one(int cityLevel, bool changes)
    {
        using Spawner armies = new(this, "LEVY", new(0), new(.1f));
        clock.Pass(0);
        city.currentCityLevel = cityLevel;
        // The new city level alone changes nothing: one second before the period is over LEVY
        // still waits. The next second completes the day, and at level 6 GUARD, whose range begins
        // there, takes its place, while level 5 still belongs to LEVY.
        clock.Pass(Spawner.Period - 1);
        Assert.Equal("LEVY", Storage.GetPendingSpawnedArmy()!.armyId);
        clock.Pass(1);
        Assert.Equal(changes ? "GUARD" : "LEVY", Storage.GetPendingSpawnedArmy()!.armyId);
        // With an army already active and none pending, a whole further period must not bring
        // another.
        Storage.SetActiveArmy(1, "LEVY");
        Storage.RemovePendingSpawnedArmy();
        clock.Pass(Spawner.Period);
        Assert.Null(Storage.GetPendingSpawnedArmy());
    }

    // A ring 0-1-2-3-4-0 with the player's home at 0; 1 and 3 lie beside 2, where the army stands.
    [Theory]
    [InlineData(new[] { 3 }, 0, 3)]
    [InlineData(new int[0], 0, 1)]
    [InlineData(new[] { 1, 3 }, 600, 3)]
    public void An_army_marches_to_the_players_land_and_there_to_the_richest(int[] owned, int seconds, int next)
    {
        // Each province touches the one after and the one before it, modulo 5: 0 has 1 and 4, 2
        // has 3 and 1. The last number of the resource is 10 for province 3 and 60 elsewhere, and
        // after 600 seconds this makes 3 the richer of the two owned neighbours.
        ProvinceSettings Ring(int id) =>
            new()
            {
                id = id,
                tag = "",
                nameLocalizationId = "",
                nativeUserProvince = id == 0,
                neighbours = [(id + 1) % 5, (id + 4) % 5],
                resources = [new("res1", 100, id == 3 ? 10 : 60)],
                defenders = ["FARMHAND"],
            };
        ProvincesConfigLoader.ProvincesConfig config = new([.. Enumerable.Range(0, 5).Select(Ring)]);
        ProvincesProvider provinces = new();
        PlainEconomy economy = new();
        for (int i = 0; i < 5; i++)
            provinces.AddProvince(new Province(config, i, Storage, Armies, clock, new ProvinceIncomeCounter(clock, economy, economy)));
        // Province 2 is taken and lost again, so it ends as land that the player once held and
        // holds no more.
        provinces.GetProvinceBy(2)!.belongToUser = true;
        provinces.GetProvinceBy(2)!.belongToUser = false;
        foreach (int id in owned)
            provinces.GetProvinceBy(id)!.belongToUser = true;
        // Time passes after the lands are handed out and before the army moves, so that their
        // income can differ by then. With no land owned beside it, the army takes 1, since 2-1-0
        // is a shorter way home than 2-3-4-0.
        clock.Pass(seconds);
        Storage.SetActiveArmy(2, "GUARD");
        Storage.SetShouldMoveActiveArmy(true);

        new ArmiesMover(
            Armies,
            Storage,
            new ProvinceRelations(config),
            provinces,
            Money(),
            new Fixed<int>(0, 0, 1, 1, 2)
        ).MoveActiveArmies();

        // A finished march stores its destination and takes the request to move back.
        Assert.Equal((next, false), (Storage.GetActiveArmyDestination(), Storage.ShouldMoveActiveArmy()));
        // GUARD has four defenders and leaves three different ones behind. The rolls 0, 0, 1, 1, 2
        // give A, A again, B, B again, C, so a repeated roll must not count twice. The names are
        // sorted first, as their stored order doesn't matter.
        Assert.Equal(["A", "B", "C"], Storage.GetProvinceEnemyDefenders(2)!.Order());
    }

    /// <summary>
    /// The level ranges 1 to 5 and 6 to 9 don't overlap, so a city level picks a single army.
    /// LEVY's places weigh 3 and 2 by their p, hence rolls up to 3 lead to province 1 and a roll of
    /// 4 to province 2.
    /// </summary>
    private static readonly EnemyArmiesConfigLoader.EnemyArmiesConfig Armies = new(
        new(
            600,
            3600,
            600,
            .2f,
            .2f,
            [
                new()
                {
                    id = "LEVY",
                    nameId = "",
                    descriptionId = "",
                    minCityLevel = 1,
                    maxCityLevel = 5,
                    destinations = """[{"id":1,"m":1,"p":3},{"id":2,"m":1,"p":2},{"id":7,"m":2,"p":9}]""",
                },
                new()
                {
                    id = "GUARD",
                    nameId = "",
                    descriptionId = "",
                    minCityLevel = 6,
                    maxCityLevel = 9,
                    destinations = """[{"id":3,"m":1,"p":1}]""",
                    defenders = ["A", "B", "C", "D"],
                },
            ]
        )
    );

    /// <summary>
    /// The provinces of the ring pay in res1, so the repository must know a currency of that id.
    /// </summary>
    private CurrencyRepository Money()
    {
        CurrencyDictionary currencies = new();
        currencies.AddNewCurrency(
            "res1",
            "silver",
            infinite: false,
            value: 1,
            CurrencyType.None,
            new Dictionary<IconPurpose, Sprite>(),
            0,
            "",
            ""
        );
        return new(currencies, profile.Get<IPurse>(), profile.Get<ICurrenciesStatistics>());
    }

    private sealed class Spawner : IDisposable
    {
        public const int Period = 86400;

        private readonly ChapterArmy check;

        public Spawner(ArmyTests test, string first, Fixed<int> place, Fixed<float> chance)
        {
            // The first roll is fixed at 0, which means the expected army only if it is the sole
            // candidate at the city's present level.
            Assert.Equal([first], Armies.GetArmiesFor(test.city.currentCityLevel, 0));
            // The army is drawn first, then its place.
            Self = new(Armies, test.Storage, test.clock, chance, new Fixed<int>([0, .. place.Values]), test.city);
            check = new(Period, Self, test.clock, test.Storage);
        }

        public ArmiesSpawner Self { get; }

        public void Dispose()
        {
            // The check was built upon the spawner, so it is released first.
            check.Release();
            Self.Release();
        }
    }

    /// <summary>
    /// Hands out its values in turn and then repeats the last one, whatever bounds are asked for.
    /// Values 0 and 4 give 0, 4, 4, 4 and so on. It needs at least one value, since an empty list
    /// would lead to index -1.
    /// </summary>
    private sealed class Fixed<T>(params T[] values) : IRandom<T>
        where T : struct
    {
        private int next;

        public T[] Values => values;

        public T Range(T min, T max) => values[Math.Min(next++, values.Length - 1)];
    }

    /// <summary>
    /// Nobody is told when the level changes, because the event drops its listeners. A new level is
    /// noticed only by whoever reads it again.
    /// </summary>
    private sealed class City : ICityLevelProvider
    {
        public event Action<int> OnCityLevelChanged
        {
            add { }
            remove { }
        }

        public int currentCityLevel { get; set; }
    }
}
