/*
 * Decides which gift is shown and gives it out. CountCurrentDayIndex must run first: it fixes the
 * day that GetDailyBonusWeakInfo and ApplyBonus then work with. ApplyBonus saves the day, hands
 * out the reward and raises OnBonusApplied when that has ended. Apart from this, a reset of the
 * status provider queues a new showing through the news, and leaving the city builder cancels one
 * that is still on its way.
 */
using Viruzurive.Player.Gifts;
using Viruzurive.Player.Statistics;
using Viruzurive.PlayerView.MainScreen;

namespace Viruzurive.PlayerView.Gifts.DailyBonus;

public interface IDailyBonusModel
{
    /// <summary>The player has received today's gift, and its effects have ended.</summary>
    event Action OnBonusApplied;
    event Action OnShowDailyBonus;
    event Action OnCancelOpenningDailyBonus;

    /// <summary>Whether a gift is due. It is true only once for each check, so read it once.</summary>
    bool isDailyBonusReady { get; }
    void CountCurrentDayIndex();
    IReadOnlyList<IDailyBonusInfo> GetDailyBonusWeakInfo();
    void ApplyBonus(IDailyBonusApplyRewardEffectParametersProvider? effects);
}

public sealed class DailyBonusModel : ListeningObject, IDailyBonusModel
{
    /// <summary>
    /// The config loader checks the calendar's length against this number too, and the window's
    /// panels stand for the days of one such week.
    /// </summary>
    public const int WeekDays = 7;

    private readonly IDailyBonusesRepository repository;
    private readonly IDailyBonusStatusProvider dailyBonusStatusProvider;
    private readonly IDailyBonusStatistics dailyBonusStatistics;
    private readonly IAnalyticsTracker analyticsTracker;
    private readonly IAudioPlayer audioPlayer;
    private readonly NewsQueue news;

    /// <summary>
    /// Counts from zero through the whole calendar, not within the week. It stays fixed while the
    /// window is open, so the gift given is the one shown.
    /// </summary>
    private int currentDayIndex;
    /// <summary>
    /// True from the moment a gift is saved until its effects have ended, so a second request in
    /// between does nothing.
    /// </summary>
    private bool isApplying;

    public event Action? OnBonusApplied;
    public event Action? OnShowDailyBonus;
    public event Action? OnCancelOpenningDailyBonus;

    public DailyBonusModel(
        IDailyBonusesRepository repository,
        IDailyBonusStatusProvider dailyBonusStatusProvider,
        IDailyBonusStatistics dailyBonusStatistics,
        IAnalyticsTracker analyticsTracker,
        IAudioPlayer audioPlayer,
        NewsQueue news,
        IGameStarter gameStarter
    )
    {
        this.repository = repository;
        this.dailyBonusStatusProvider = dailyBonusStatusProvider;
        this.dailyBonusStatistics = dailyBonusStatistics;
        (this.analyticsTracker, this.audioPlayer, this.news) = (analyticsTracker, audioPlayer, news);
        // Each subscription is given together with its removal, so that it can be undone on
        // release.
        Listen(
            () => dailyBonusStatusProvider.OnDailyBonusReseted += ShowNext,
            () => dailyBonusStatusProvider.OnDailyBonusReseted -= ShowNext
        );
        Listen(() => gameStarter.OnRegimeExited += CancelOpening, () => gameStarter.OnRegimeExited -= CancelOpening);
    }

    public bool isDailyBonusReady => dailyBonusStatusProvider.IsBonusReady();

    public void CountCurrentDayIndex() => currentDayIndex = dailyBonusStatusProvider.GetCurrentDayIndex();

    public IReadOnlyList<IDailyBonusInfo> GetDailyBonusWeakInfo()
    {
        // Rounds down to the first day of the week. Index 9 gives 9 - 2 = 7, so days 7 to 13 are
        // listed.
        int first = currentDayIndex - currentDayIndex % WeekDays;
        // CompareTo gives -1, 0 or 1 for a day before, at or after the current one. Adding 1 makes
        // it 0, 1 or 2, so DailyBonusDayType has to be numbered in the order Claimed, Today,
        // Upcoming.
        return
        [
            .. Enumerable
                .Range(first, WeekDays)
                .Select(day => new DailyBonusInfo(repository.GetDayInfo(day), (DailyBonusDayType)(day.CompareTo(currentDayIndex) + 1))),
        ];
    }

    public void ApplyBonus(IDailyBonusApplyRewardEffectParametersProvider? effects)
    {
        if (isApplying)
            return;
        if (dailyBonusStatusProvider.IsBonusScheduled())
        {
            OnBonusApplied?.Invoke(); // he has it already, by whatever way
            return;
        }
        isApplying = true;
        // Saved before the reward is handed out: from here on IsBonusScheduled is true, and a
        // later request ends in the branch above.
        dailyBonusStatusProvider.Save(currentDayIndex);
        // The panel is found by its place in the week: index 9 uses panel 2. Without effects no
        // provider is passed. The last callback lifts the guard and lets the controller close the
        // window.
        repository.ApplyBonus(
            currentDayIndex,
            effects?.GetApplyRewardEffectProvider(currentDayIndex % WeekDays),
            _ => dailyBonusStatistics.bonusesTaken++,
            _ =>
            {
                isApplying = false;
                OnBonusApplied?.Invoke();
            }
        );
        // Reported counting from one, as the player sees it.
        analyticsTracker.TrackEvent("Daily", new Dictionary<string, object> { ["index"] = currentDayIndex + 1 });
        audioPlayer.PlaySound("store_purchase");
    }

    protected override void Released() => repository.Release();

    /// <summary>
    /// Waits its turn in the news queue, so readiness is checked when the turn comes and not when
    /// the day is reset.
    /// </summary>
    private void ShowNext() => news.Add(TryShow);

    private void TryShow(Action shown)
    {
        if (isDailyBonusReady)
            OnShowDailyBonus?.Invoke();
        // Called whether or not a gift was due, and without waiting for the window to close, so
        // the queue isn't held up.
        shown();
    }

    private void CancelOpening(GameRegime left)
    {
        // Leaving any other regime doesn't concern the gifts, which are registered for the city
        // builder.
        if (left == GameRegime.CityBuilder)
            OnCancelOpenningDailyBonus?.Invoke();
    }

    public sealed record DailyBonusInfo(
        string headerId,
        string nameId,
        string indexInWeek,
        int amount,
        IDailyBonusIconResource iconResource,
        DailyBonusDayType type,
        bool isChest
    ) : IDailyBonusInfo
    {
        public DailyBonusInfo(IDailyBonus day, DailyBonusDayType type)
            : this(day.headerId, day.nameId, day.index, day.amount, day.iconResource, type, day.reward.lootboxes is { lootboxesTotal: > 0 })
        { }
    }
}
