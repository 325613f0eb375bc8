using Viruzurive.Player.City;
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
    public const int WeekDays = 7;

    private readonly IDailyBonusesRepository repository;
    private readonly IDailyBonusStatusProvider dailyBonusStatusProvider;
    private readonly IDailyBonusStatistics dailyBonusStatistics;
    private readonly IAnalyticsTracker analyticsTracker;
    private readonly IAudioPlayer audioPlayer;
    private readonly QuietMoment quietMoment;
    private readonly ICityBuilderStatusProvider? cityBuilderStatusProvider;
    private readonly IClock clock;

    private int currentDayIndex;
    private bool isApplying;

    public event Action? OnBonusApplied;
    public event Action? OnShowDailyBonus;
    public event Action? OnCancelOpenningDailyBonus;

    /// <param name="cityBuilderStatusProvider">
    /// Tells whether the city's screen is free; where there is no city, it always counts as free.
    /// </param>
    public DailyBonusModel(
        IDailyBonusesRepository repository,
        IDailyBonusStatusProvider dailyBonusStatusProvider,
        IDailyBonusStatistics dailyBonusStatistics,
        IAnalyticsTracker analyticsTracker,
        IAudioPlayer audioPlayer,
        IWidgetsStatusProvider widgetsStatusProvider,
        ICityBuilderStatusProvider? cityBuilderStatusProvider,
        IClock clock,
        IGameStarter gameStarter
    )
    {
        this.repository = repository;
        this.dailyBonusStatusProvider = dailyBonusStatusProvider;
        this.dailyBonusStatistics = dailyBonusStatistics;
        (this.analyticsTracker, this.audioPlayer, quietMoment) = (analyticsTracker, audioPlayer, new(widgetsStatusProvider));
        (this.cityBuilderStatusProvider, this.clock) = (cityBuilderStatusProvider, clock);
        Listen(
            () => dailyBonusStatusProvider.OnDailyBonusReseted += WaitForTime,
            () => dailyBonusStatusProvider.OnDailyBonusReseted -= WaitForTime
        );
        Listen(() => gameStarter.OnRegimeExited += CancelOpening, () => gameStarter.OnRegimeExited -= CancelOpening);
    }

    public bool isDailyBonusReady => dailyBonusStatusProvider.IsBonusReady();

    public void CountCurrentDayIndex() => currentDayIndex = dailyBonusStatusProvider.GetCurrentDayIndex();

    public IReadOnlyList<IDailyBonusInfo> GetDailyBonusWeakInfo()
    {
        int first = currentDayIndex - currentDayIndex % WeekDays;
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
        dailyBonusStatusProvider.Save(currentDayIndex);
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
        analyticsTracker.TrackEvent("Daily", new Dictionary<string, object> { ["index"] = currentDayIndex + 1 });
        audioPlayer.PlaySound("store_purchase");
    }

    protected override void Released()
    {
        clock.OnGameTimeChanged -= ShowInTime;
        StopWaiting();
        repository.Release();
    }

    // Just after a pause the clock doesn't know yet how long it was.
    private void WaitForTime()
    {
        clock.OnGameTimeChanged -= ShowInTime;
        clock.OnGameTimeChanged += ShowInTime;
    }

    private void ShowInTime(int gameTime)
    {
        clock.OnGameTimeChanged -= ShowInTime;
        TryShow();
    }

    private void TryShow()
    {
        StopWaiting();
        if (cityBuilderStatusProvider?.activated == false)
            cityBuilderStatusProvider.OnStarted += TryShow;
        else if (!quietMoment.isNow)
            quietMoment.Await(TryShow);
        else if (isDailyBonusReady)
            OnShowDailyBonus?.Invoke();
    }

    private void StopWaiting()
    {
        if (cityBuilderStatusProvider is not null)
            cityBuilderStatusProvider.OnStarted -= TryShow;
        quietMoment.Forget();
    }

    private void CancelOpening(GameRegime left)
    {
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
