/*
 * Tests gold earned through an offer wall, banners over battles, and the reports of what
 * advertisements bring. The test class itself plays most of the partners, so the objects under
 * test get it as several arguments, ask it for delays or the country, and leave their calls in one
 * list of lines. Time doesn't pass by itself: a scheduled task is only kept until the test runs
 * it. The account of the offer wall is a nested class that holds back its answer to a withdrawal
 * until the test refuses or grants it.
 */
using Viruzurive.Core.Device;
using Viruzurive.Engine.Stores;
using Viruzurive.Game.Start.Windowless;
using Viruzurive.Metagame.BattleSetup;
using Viruzurive.Player.Ads;
using Viruzurive.Player.City;
using Viruzurive.Player.Money;
using Viruzurive.Player.Shop;
using Viruzurive.Player.Storage;
using Viruzurive.PlayerView.Ads;
using Viruzurive.PlayerView.Analytics;

namespace Viruzurive.Tests.PlayerView.Ads;

/// <summary>What phones have and a desktop hasn't: errands that pay, and advertisements over a battle.</summary>
public sealed class ErrandsTests
    : IApplicationPausedEventHandler,
        IPaidAdsNetwork,
        IUserGeoLocation,
        IReportService,
        IAdsBanner,
        ITasksScheduler,
        IBattleAdsBannersTimeConfig,
        ICityLevelProvider,
        IUserPayingStatusProvider
{
    /// <summary>
    /// Reports and banner calls are written here as they come, so one comparison checks both their
    /// content and their order.
    /// </summary>
    private readonly List<string> heard = [];
    /// <summary>
    /// There is room for one task: a second one takes the place of the first, so the tests reckon
    /// with a single pending task.
    /// </summary>
    private (IDelayedTask Task, float Seconds)? next;

    public event Action<bool>? OnApplicationPaused;
    public event Action<string, AdImpression>? OnAdRevenuePaidEvent;
    public event Action<int>? OnCityLevelChanged;
    public event UserPayingStatusChanged? OnUserPayingStatusChanged;

    /// <summary>
    /// While this is null, a revenue report leaves the country out.
    /// </summary>
    public string? countryCode { get; set; }
    public int firstBattleAdsBannerDelay => 5;
    public int battleAdsBannerPresentationDelay => 20;
    public int betweenBattleAdsBannersDelay => 60;
    public int currentCityLevel { get; set; }
    public bool userHasPurchases { get; set; }
    public string name { get; set; } = "";

    /// <summary>
    /// The columns: the balance of the service's account, how much of it was paid out before, the gold that the player gets now, and the
    /// amount to be taken off the account.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 0, null)]
    [InlineData(50, 0, 50, 50)]
    [InlineData(50, 50, 0, 50)]
    [InlineData(80, 50, 30, 80)]
    [InlineData(20, 50, 0, 50)]
    public void An_errand_pays_once_whenever_the_game_ended(int balance, int credited, int gold, int? spent)
    {
        using FreshFolder folder = new();
        using WindowlessGame game = new(folder.path, 1_700_000_000);
        PreferenceStore preferences = game.Get<PreferenceStore>();
        // This amount was paid in gold but not yet taken off the account. Gold is due only for
        // what the balance has above it: 80 - 50 = 30, but none for 20 against 50. The greater of
        // the two is then asked off.
        preferences.SetInt("bjt_xyz", credited);
        int before = game.Get<ICurrencyRepository>().GetCurrencyAmount("res2");
        Errands errands = new() { balance = balance };
        OfferWall wall = new(
            errands,
            game.Get<ICurrencyRepository>(),
            game.dialogs,
            game.Get<IInterpreter>(),
            game.dialogs,
            new DefaultAnalyticsTracker(),
            preferences,
            this
        );
        int ended = 0;
        wall.ApplyPendingRewards(() => ended++);
        // The cast to int? lets an empty list give null, as the first row expects; with int it
        // would give 0.
        Assert.Equal(
            (1, before + gold, spent),
            (ended, game.Get<ICurrencyRepository>().GetCurrencyAmount("res2"), errands.asked.Cast<int?>().FirstOrDefault())
        );
        if (spent is null)
            return;

        // The service keeps refusing to take the amount off. The player doesn't have to wait for that, and isn't paid twice.
        errands.Refuse();
        while (next is { } task)
        {
            // Emptied before the task runs, because the next attempt may be scheduled during the
            // two calls below; clearing it afterwards would throw that attempt away.
            next = null;
            task.Task.Execute();
            errands.Refuse();
        }
        // One request and at least one repetition, but not without end: the loop above stops only
        // when a refusal schedules nothing more.
        Assert.InRange(errands.asked.Count, 2, 8);
        // The service still reports the old balance, but the remembered amount covers it, so the
        // callback runs again and no gold is added.
        wall.ApplyPendingRewards(() => ended++);
        // Only now does the remembered amount go back to 0. If it stayed, it would be subtracted
        // from the gold of the next errand.
        errands.Take();
        Assert.Equal(
            (2, before + gold, 0),
            (ended, game.Get<ICurrencyRepository>().GetCurrencyAmount("res2"), preferences.GetInt("bjt_xyz"))
        );
    }

    [Fact]
    public void Advertisements_stand_over_battles_in_turns_until_he_has_paid_for_anything()
    {
        AdsStorage storage = new(EmptyDisk.NoData, new EmptyDisk());
        BattleAdsBannerUnlock unlock = new(10, this, this, storage);
        Assert.False(storage.battleAdsBannersAvailable);
        // The level comes with the event; currentCityLevel stays 0 in this test.
        OnCityLevelChanged?.Invoke(10);
        Assert.True(storage.battleAdsBannersAvailable);
        // Set before the event, which carries no value, so that a listener who asks finds the new
        // state. Level 11 afterwards mustn't bring the banners back.
        userHasPurchases = true;
        OnUserPayingStatusChanged?.Invoke();
        OnCityLevelChanged?.Invoke(11);
        Assert.False(storage.battleAdsBannersAvailable);
        unlock.Release();

        BattleAdsBanner banner = new(this, this, this, 320);
        banner.Activate();
        // Each round notes the delay and runs the task, which leaves the next one in its place: 5
        // seconds, banner, 20 seconds, gone, 60 seconds, banner.
        for (int i = 0; i < 3; i++)
        {
            heard.Add($"{next!.Value.Seconds}");
            next.Value.Task.Execute();
        }
        // The second banner is standing and its end is scheduled, so Deactivate has both to hide
        // it and to cancel the task.
        banner.Deactivate();
        Assert.Null(next);
        Assert.Equal(["5", "AtScreenTop 320", "20", "gone", "60", "AtScreenTop 320", "gone"], heard);
    }

    [Fact]
    public void What_an_advertisement_brings_is_told_at_once_and_again_on_the_way_back()
    {
        AdsRevenueTracker tracker = new(this, this, this, this, this);
        // No advertisement has been shown yet, so this return has nothing to repeat and leaves no
        // line.
        OnApplicationPaused?.Invoke(false);
        OnAdRevenuePaidEvent?.Invoke("u1", new("banner", "u1", "map", "net", .25));
        countryCode = "DE";
        OnAdRevenuePaidEvent?.Invoke("u2", new("rewarded", "u2", "chest", "net", .5));
        // One pause and two returns give a single ad_impression, for the later advertisement u2:
        // the first isn't repeated, and the second isn't repeated twice.
        OnApplicationPaused?.Invoke(true);
        OnApplicationPaused?.Invoke(false);
        OnApplicationPaused?.Invoke(false);
        // Released before the comparison, so that a line sent by Release would be noticed.
        tracker.Release();
        Assert.Equal(
            [
                "ad_revenue: network = net, mediation = mediation, currency = USD, revenue = 0.25, ad_type = banner, ad_unit = u1, placement = map",
                "ad_revenue: network = net, mediation = mediation, currency = USD, revenue = 0.5, country = DE, ad_type = rewarded, ad_unit = u2, placement = chest",
                "ad_impression: ad_platform = mediation, ad_source = net, ad_unit_name = u2, ad_format = rewarded, value = 0.5, currency = USD",
            ],
            heard
        );
    }

    void Viruzurive.Core.Configs.IConfig.SyncWithRemoveData(Action completedCallback) => completedCallback();

    void IReportService.Send(Report report) => heard.Add(report.ToString());

    void IAdsBanner.ShowBanner(AdsBannerPosition position, int width) => heard.Add($"{position} {width}");

    void IAdsBanner.HideBanner() => heard.Add("gone");

    void ITasksScheduler.AddTask(IDelayedTask task, float executeInSeconds) => next = (task, executeInSeconds);

    /// <summary>
    /// Only the very task that is kept is removed; cancelling one that was replaced leaves the
    /// newer one alone.
    /// </summary>
    void ITasksScheduler.CancelTask(IDelayedTask task) => next = next?.Task == task ? null : next;

    /// <summary>A service that answers at once, but takes nothing off the player's account until a test tells it to.</summary>
    private sealed class Errands : IOfferWallService
    {
        public readonly List<int> asked = [];
        public int balance;

        /// <summary>
        /// The service counts as connected from the start, so the events of connecting don't come
        /// and keep no subscriber.
        /// </summary>
        public event Action? OnConnected
        {
            add { }
            remove { }
        }
        public event Action? OnConnectionFailed
        {
            add { }
            remove { }
        }
        public event Action<int>? OnBalanceReceived;
        public event Action? OnBalanceFailed
        {
            add { }
            remove { }
        }
        public event Action<int>? OnCurrencySpent;
        public event Action<string>? OnSpendFailed;
        public event Action? OnContentDismissed
        {
            add { }
            remove { }
        }

        public bool isConnected => true;

        /// <summary>
        /// Answers within the call, which is why the test can compare as soon as
        /// ApplyPendingRewards returns.
        /// </summary>
        public void RequestBalance() => OnBalanceReceived?.Invoke(balance);

        /// <summary>
        /// Only notes the amount; the request stays open until Refuse or Take.
        /// </summary>
        public void SpendCurrency(int amount) => asked.Add(amount);

        public void Refuse() => OnSpendFailed?.Invoke("not now");

        /// <summary>
        /// The assignment stands inside the conditional call: the account is emptied and 0 is
        /// passed on, but without a subscriber neither happens.
        /// </summary>
        public void Take() => OnCurrencySpent?.Invoke(balance = 0);

        public void RequestContent(string placementName, Action<bool> receivedCallback) => receivedCallback(false);

        /// <summary>
        /// RequestContent has answered that there is nothing to show, so a call here breaks the
        /// test.
        /// </summary>
        public void ShowContent(string placementName) => throw new NotSupportedException();
    }
}
