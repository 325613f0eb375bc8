/*
 * Checks which outside service is told of which event, in what words and in what order. Each case
 * acts on a tracker made over seven recording services, which write their names and reports into
 * one common list that is compared with the expected lines. The recorder can also be disconnected
 * and hold back its attribution answer, to show what waits and what goes out first afterwards. The
 * last test does without the recorder and sends reports to a small server, stepping a world while
 * it waits.
 */
using System.Collections.Concurrent;
using System.Globalization;
using Viruzurive.Core.Device;
using Viruzurive.Engine.Frames;
using Viruzurive.PlayerView.Analytics;
using Viruzurive.Tests.Core.Device;

namespace Viruzurive.Tests.PlayerView.Analytics;

public sealed class ReportsTests
{
    /// <summary>
    /// provinceId is 3 in each case, hence the 3 in the expected attribution names. In chapter 1
    /// isTaught chooses between the tutorial name and the plain one; chapter 2 gives no attribution
    /// line.
    /// </summary>
    private static Dictionary<string, object> Province(int chapter, bool isTaught) =>
        new()
        {
            ["chapter"] = chapter,
            ["provinceId"] = 3,
            ["tutorCompleted"] = isTaught,
        };

    /// <summary>What happens in the game, and who is told what of it.</summary>
    public static TheoryData<string, Action<IAnalyticsTracker>, string[]> Happenings =>
        new()
        {
            {
                "launch",
                static tracker => tracker.TrackEvent("game_start"),
                ["engine game_start", "statistics game_start", "attribution af_game_start"]
            },
            { "level", static tracker => tracker.SetUserLevel(7), ["offerWall user_level: level = 7", "statistics level_up: level = 7"] },
            { "user", static tracker => tracker.SetUserId("u1"), ["offerWall user_id: id = u1", "statistics user_id: id = u1"] },
            {
                "unimportant",
                static tracker =>
                    tracker.TrackEvent("Cake", new Dictionary<string, object> { ["slices"] = 2.5f, ["eater"] = new Version(1, 0) }),
                ["engine Cake: slices = 2.5, eater = 1.0", "statistics Cake: slices = 2.5"]
            },
            {
                "lesson",
                static tracker => tracker.TrackEvent("tutor_battle_end", new Dictionary<string, object> { ["step"] = 4, ["won"] = true }),
                [
                    "engine tutor_battle_end: step = 4, won = True",
                    "acquisition tutor_battle_end: value = step = 4;won = True",
                    "statistics tutor_battle_end: step = 4, won = True",
                ]
            },
            {
                "province",
                static tracker => tracker.TrackEvent("ProvinceGet", Province(1, isTaught: false)),
                [
                    "engine ProvinceGet: chapter = 1, provinceId = 3, tutorCompleted = False",
                    "statistics ProvinceGet: chapter = 1, provinceId = 3, tutorCompleted = False",
                    "attribution af_tutorial_level_3_completed",
                ]
            },
            {
                "later province",
                static tracker => tracker.TrackEvent("ProvinceGet", Province(1, isTaught: true)),
                [
                    "engine ProvinceGet: chapter = 1, provinceId = 3, tutorCompleted = True",
                    "statistics ProvinceGet: chapter = 1, provinceId = 3, tutorCompleted = True",
                    "attribution af_level_3_completed",
                ]
            },
            {
                "second chapter",
                static tracker => tracker.TrackEvent("ProvinceGet", Province(2, isTaught: true)),
                [
                    "engine ProvinceGet: chapter = 2, provinceId = 3, tutorCompleted = True",
                    "statistics ProvinceGet: chapter = 2, provinceId = 3, tutorCompleted = True",
                ]
            },
            {
                "tower",
                static tracker => tracker.TrackEvent("Building", new Dictionary<string, object> { ["buildingName"] = "Tower" }),
                ["engine Building: buildingName = Tower", "statistics Building: buildingName = Tower", "attribution af_tower_mode_unlocked"]
            },
            {
                "purchase",
                static tracker => tracker.TrackRevenueEvent("gold", 4.99f, "EUR", "t1", "receipt", "signature"),
                [
                    "engine transaction: product = gold, amount = 1, currency = EUR",
                    "offerWall purchase: product = gold, currency = EUR, price = 4.99",
                    "statistics payment: order = t1, price = 4.99, product = gold, currency = EUR",
                    "attribution purchase: currency = EUR, revenue = 4.99, order = t1, quantity = 1, product = gold, type = ",
                ]
            },
            { "purchase, for friends", static tracker => tracker.TrackSocialPurchaseEvent("d7", 2.5f), ["social d7: value = 2.5"] },
            { "first battle", static tracker => tracker.TrackBattleTutorialEvent(3), ["statistics tutorial: step = 3"] },
            {
                "nobody's business",
                static tracker =>
                {
                    // The expected list is empty, so a line that any of these three calls sent to
                    // any service would break the case.
                    tracker.SetCustomAttribute("GoldTotal", 3);
                    tracker.TrackDebugInfo(new Dictionary<string, object> { ["a"] = 1 });
                    tracker.TrackSocialAddToCartEvent();
                },
                []
            },
        };

    [Theory]
    [MemberData(nameof(Happenings))]
    public void Each_service_is_told_what_it_takes(string what, Action<IAnalyticsTracker> happen, string[] told)
    {
        CultureInfo before = CultureInfo.CurrentCulture;
        // With a decimal comma in force, the expected 2.5 and 4.99 show that reports don't follow
        // the player's language; formatted with the current culture they would read 2,5 and 4,99.
        // This constructor gives a culture that can be changed, unlike
        // CultureInfo.InvariantCulture, which is read-only.
        CultureInfo.CurrentCulture = new("") { NumberFormat = new() { NumberDecimalSeparator = "," } };
        try
        {
            Services services = new();
            happen(services.Track());
            // The name of the case stands on both sides only so that a failure shows it. The
            // joined lines make the order between the services part of the check.
            Assert.Equal((what, string.Join('\n', told)), (what, string.Join('\n', services.told)));
        }
        finally
        {
            // The culture belongs to the thread, which may go on to run other tests, so it is put
            // back even when the assertion fails.
            CultureInfo.CurrentCulture = before;
        }
    }

    [Fact]
    public void What_cannot_be_told_waits_and_the_player_comes_before_his_money()
    {
        Services services = new() { isConnected = false };
        IAnalyticsTracker tracker = services.Track();
        // Until the attribution service has answered, a value is an empty string and not null.
        Assert.Equal("", tracker.GetAttributionValue("campaign_id"));
        // The tracker asked for this while it was being made; without that request the callback
        // would be null and the call would throw.
        services.answerAttribution!(new Dictionary<string, string> { ["campaign_id"] = "7" });
        Assert.Equal("7", tracker.GetAttributionValue("campaign_id"));
        // Sixty purchases meet a queue that keeps 50 of them: p0 to p49 stay, p50 to p59 are
        // dropped. The user's ID comes after them and still has to overtake them.
        for (int i = 0; i < 60; i++)
            tracker.TrackRevenueEvent($"p{i}", 1, "EUR", "", "", "");
        tracker.SetUserId("u1");
        // Counted anew from here, because making the tracker may already have connected.
        services.connections = 0;
        for (int i = 0; i < 3; i++)
            services.FailConnection();
        // Three failures bring two new attempts: the last failure isn't followed by another.
        Assert.Equal(2, services.connections);
        services.isConnected = true;
        // Lines from the time without a connection are thrown away. Setting isConnected raises no
        // event, so it is the next call, SetUserLevel, that empties the queue.
        services.told.Clear();
        tracker.SetUserLevel(2);
        // Other services are told of the level too, so only the lines of the offer wall are taken,
        // in their order.
        string[] wall = [.. services.told.Where(static line => line.StartsWith("offerWall", StringComparison.Ordinal))];
        // 52 lines are the ID, the level and the 50 purchases that were kept.
        Assert.Equal((52, "offerWall user_id: id = u1", "offerWall user_level: level = 2"), (wall.Length, wall[0], wall[1]));
        Assert.StartsWith("offerWall purchase: product = p49", wall[^1], StringComparison.Ordinal);
    }

    [Fact]
    public void The_page_of_the_settings_gets_it_all_and_no_open_road_does()
    {
        // The server's handler may run on another thread than the test, hence a concurrent queue.
        ConcurrentQueue<string> arrived = [];
        using SmallServer server = new(
            (_, _, body) =>
            {
                arrived.Enqueue(body);
                return "";
            }
        );
        World world = new();
        using HeardLog log = new();
        // The same report goes to both pages. The test's own server gets it; for the other, a
        // plain http page, a log line about the missing encryption is expected.
        foreach (string page in (string[])[server.address, "http://reports.example/"])
            new WebReportServices(page, new WebRequest(world.answers)).engine.Send(new("Cake", ("slices", 2)));
        // Both results come in their own time, so the test waits for the two together and steps
        // the world meanwhile. Waiting for one alone could end before the other is there.
        OtherThreads.WaitUntil(
            () => !arrived.IsEmpty && log.lines.Any(static line => line.Contains("isn't encrypted", StringComparison.Ordinal)),
            () => world.Step(.02f)
        );
        // Single also shows that the report arrived once. The 2 stays a number in the JSON and
        // isn't turned into text.
        Assert.Equal("""{"service":"engine","report":"Cake","values":{"slices":2}}""", Assert.Single(arrived));
        world.Dispose();
    }

    /// <summary>
    /// Plays all the services at once. They share the list, the connection and the counter of this
    /// object, so a test sets or reads them in one place.
    /// </summary>
    private sealed class Services : IReportServices
    {
        public readonly List<string> told = [];
        public Action<IReadOnlyDictionary<string, string>>? answerAttribution;
        public int connections;

        /// <summary>
        /// Each service is named after its property, and the name begins its lines: renaming a
        /// property changes what the cases have to expect.
        /// </summary>
        public Services() =>
            (engine, offerWall, social, acquisition, statistics, attribution, adsRevenue) = (
                new Service(this, nameof(engine)),
                new Service(this, nameof(offerWall)),
                new Service(this, nameof(social)),
                new Service(this, nameof(acquisition)),
                new Service(this, nameof(statistics)),
                new Service(this, nameof(attribution)),
                new Service(this, nameof(adsRevenue))
            );

        public bool isConnected { get; set; } = true;
        public IReportService engine { get; }
        public IReportService offerWall { get; }
        public IReportService social { get; }
        public IReportService acquisition { get; }
        public IReportService statistics { get; }
        public IReportService attribution { get; }
        public IReportService adsRevenue { get; }

        /// <summary>
        /// Completes within the call; Track relies on that.
        /// </summary>
        public void Initialize(Action completedCallback) => completedCallback();

        /// <summary>
        /// Fail belongs to the recording class and not to the interface, hence the cast.
        /// </summary>
        public void FailConnection() => ((Service)offerWall).Fail();

        public IAnalyticsTracker Track()
        {
            IAnalyticsTracker? tracker = null;
            // Create hands the tracker to a callback instead of returning it. The callback has to
            // run before Create returns, or Track would give back null in spite of its return
            // type.
            QORVAnalyticsTracker.Create(this, created => tracker = created);
            return tracker!;
        }

        private sealed class Service(Services all, string name) : IReportService
        {
            public event Action? OnConnectionFailed;

            public bool isConnected => all.isConnected;

            /// <summary>
            /// Only counts the attempt. The service stays disconnected until the test changes
            /// isConnected, so one failure can follow another.
            /// </summary>
            public void Connect() => all.connections++;

            public void Fail() => OnConnectionFailed?.Invoke();

            /// <summary>
            /// The report is turned into text at once, under the culture in force at that moment,
            /// which the theory above depends on.
            /// </summary>
            public void Send(Report report) => all.told.Add($"{name} {report}");

            /// <summary>
            /// Keeps the callback without answering, so that a test can look at the tracker before
            /// and after the answer. A later request would replace an earlier one.
            /// </summary>
            public void RequestAttributionInfo(Action<IReadOnlyDictionary<string, string>> receivedCallback) =>
                all.answerAttribution = receivedCallback;
        }
    }
}
