/*
 * Joins the gift for a film, the achievements, the news and the building's upgrade into one model
 * for the obelisk window. The constructor subscribes to three of its services, and their events
 * come out again as the model's own, an achievement first being built into its display info.
 * Totals, flags and infos are asked of the services at each read, so nothing here can grow stale.
 * The one thing remembered is the provider of effect parameters, set by
 * SetAppliedRewardsEffectsParameters and dropped when that provider is released; rewards given
 * without it pass null for the effect.
 */
using System.Globalization;
using Viruzurive.Core.Device;
using Viruzurive.Metagame.City.Actions;
using Viruzurive.Player.City;
using Viruzurive.Player.Rewards;
using Viruzurive.PlayerView.Messages.News;

namespace Viruzurive.Metagame.City.Obelisk;

/// <summary>Knows all that the obelisk shows: achievements, a gift for watching a film, and news.</summary>
public interface IObeliskModel
{
    event Action? OnAchievementAdWatched;
    event Action? OnNewAdAchievementAvailable;
    event Action<IAchievementInfo>? OnAchievementStateChanged;
    event Action? OnUpgradeStateChanged;
    event Action? OnUpgradeStarted;
    event Action<INewInfo>? OnNewWatched;

    void SetAppliedRewardsEffectsParameters(IObeliskApplyRewardEffectParametersProvider provider);

    /// <summary>
    /// The number on the obelisk's badge, that of all deeds to be paid; 0 until it is built. News and newsreels wait inside without calling.
    /// </summary>
    int pendingEventsTotal { get; }
    bool hasAdAchievement { get; }
    string watchAdAchievementRewardString { get; }
    void ShowAchievementAd();

    int availableAchievementsTotal { get; }
    IAchievementInfo GetAvailableAchievementInfo(int index);
    void ApplyAchievementReward(int index);

    /// <summary>The index of the achievement to show first; -1 when nothing waits.</summary>
    int firstCompletedAchievement { get; }

    int newsTotal { get; }
    int unreadNewsTotal { get; }
    INewInfo GetNewInfo(int index);
    void OpenNew(int index);
    bool upgradeAvailable { get; }
    void UpgradeBuilding();
    void Release();
}

/// <summary>The window, from which rewards fly to their counters.</summary>
public interface IObeliskApplyRewardEffectParametersProvider
{
    event Action? OnReleased;
    IApplyRewardEffectParametersProvider? GetWatchedAdApplyRewardEffectConfig();
    IApplyRewardEffectParametersProvider? GetAchievementApplyRewardEffectConfig(int achievementIndex);
}

public sealed class ObeliskModel : ListeningObject, IObeliskModel
{
    private readonly IWatchAdAchievement watchAdAchievement;
    private readonly IInterpreter interpreter;
    private readonly IRewardInfoBuilder rewardInfoBuilder;
    private readonly IAchievementsController achievementsController;
    private readonly IAchievementInfoBuilder achievementInfoBuilder;
    private readonly INewsRepository newsRepository;
    private readonly IActionsUpgradeController actionsUpgradesController;
    /// <summary>
    /// Null before a provider is set and after its release, so each use goes through "?." and a
    /// reward can be given with no window there.
    /// </summary>
    private IObeliskApplyRewardEffectParametersProvider? rewardApplyEffectParameters;

    public ObeliskModel(
        IWatchAdAchievement watchAdAchievement,
        IInterpreter interpreter,
        IRewardInfoBuilder rewardInfoBuilder,
        IAchievementsController achievementsController,
        IAchievementInfoBuilder achievementInfoBuilder,
        INewsRepository newsRepository,
        IActionsUpgradeController actionsUpgradesController
    )
    {
        this.watchAdAchievement = watchAdAchievement;
        this.interpreter = interpreter;
        this.rewardInfoBuilder = rewardInfoBuilder;
        this.achievementsController = achievementsController;
        this.achievementInfoBuilder = achievementInfoBuilder;
        this.newsRepository = newsRepository;
        this.actionsUpgradesController = actionsUpgradesController;
        // Every Listen call takes a subscription together with its removal. Both lambdas must name
        // the same event and the same method, or the removal would leave the handler attached.
        Listen(
            () => watchAdAchievement.OnBecameAvailable += AdBecameAvailable,
            () => watchAdAchievement.OnBecameAvailable -= AdBecameAvailable
        );
        Listen(
            () => achievementsController.OnAchievementStateChanged += AchievementChanged,
            () => achievementsController.OnAchievementStateChanged -= AchievementChanged
        );
        Listen(
            () => actionsUpgradesController.OnActionUpgradeStateChanged += UpgradeStateChanged,
            () => actionsUpgradesController.OnActionUpgradeStateChanged -= UpgradeStateChanged
        );
    }

    public event Action? OnAchievementAdWatched;
    public event Action? OnNewAdAchievementAvailable;
    public event Action<IAchievementInfo>? OnAchievementStateChanged;
    public event Action? OnUpgradeStateChanged;
    public event Action? OnUpgradeStarted;
    public event Action<INewInfo>? OnNewWatched;

    /// <summary>
    /// Asks for the obelisk's action first, so an unbuilt obelisk gives 0 without a look at the
    /// achievements. Otherwise it walks all available achievements and counts those whose stage is
    /// completed: five available with two completed give 2. A waiting gift or a possible upgrade
    /// adds nothing to the number.
    /// </summary>
    public int pendingEventsTotal =>
        !actionsUpgradesController.IsActionAvailable(CityBuilderAction.Obelisk)
            ? 0
            : Enumerable.Range(0, availableAchievementsTotal).Count(index => achievementsController.GetAchievementAt(index).stageCompleted);

    public bool hasAdAchievement => watchAdAchievement.availableReward is not null;

    /// <summary>
    /// Read this only while hasAdAchievement is true, as it throws without a gift. The translation
    /// serves as a format string, and the list of the gift's rewards is its only argument.
    /// </summary>
    public string watchAdAchievementRewardString =>
        watchAdAchievement.availableReward is not { } reward
            ? throw new InvalidOperationException("No available reward for watch ad achievement.")
            : string.Format(
                CultureInfo.InvariantCulture,
                interpreter.Translate("default/ID_WATCH_ACHIEVEMENT_AD"),
                rewardInfoBuilder.BuildFor(reward, RewardInfoPurpose.Default).GetRewardsTextList()
            );

    public int availableAchievementsTotal => achievementsController.availableAchievementsTotal;

    /// <summary>
    /// An answer of 0 has two meanings: the first achievement is completed, or an upgrade or a gift
    /// waits, whose rows stand above the achievements. In the second case achievement 0 may be
    /// unfinished, or there may be none, so don't take 0 as proof of a reward. With neither waiting
    /// and only the third achievement completed, the loop gives 2.
    /// </summary>
    public int firstCompletedAchievement
    {
        get
        {
            if (upgradeAvailable || hasAdAchievement)
                return 0; // both stand above all deeds
            for (int i = 0; i < availableAchievementsTotal; i++)
                if (achievementsController.GetAchievementAt(i).stageCompleted)
                    return i;
            return -1;
        }
    }

    public int newsTotal => newsRepository.newsTotal;
    public int unreadNewsTotal => newsRepository.unreadNewsTotal;
    public bool upgradeAvailable => actionsUpgradesController.IsUpgradeAvailableFor(CityBuilderAction.Obelisk);

    /// <summary>
    /// Call this before rewards are taken if they are to have effect parameters. The handler on
    /// OnReleased empties the field, so that later rewards don't ask a window that is gone.
    /// </summary>
    public void SetAppliedRewardsEffectsParameters(IObeliskApplyRewardEffectParametersProvider provider)
    {
        rewardApplyEffectParameters = provider;
        provider.OnReleased += () => rewardApplyEffectParameters = null;
    }

    /// <summary>
    /// The effect parameters are fetched now, before any film runs, and handed on with the request.
    /// OnAchievementAdWatched is raised only from the callback, so a film left early raises nothing
    /// here.
    /// </summary>
    public void ShowAchievementAd() =>
        watchAdAchievement.ShowAd(rewardApplyEffectParameters?.GetWatchedAdApplyRewardEffectConfig(), () =>
            OnAchievementAdWatched?.Invoke()
        );

    public IAchievementInfo GetAvailableAchievementInfo(int index) =>
        achievementInfoBuilder.BuildFrom(achievementsController.GetAchievementAt(index));

    /// <summary>
    /// The same index picks the achievement in the controller and its row in the window. Both must
    /// keep the same order, or the effect would start from another achievement's row.
    /// </summary>
    public void ApplyAchievementReward(int index) =>
        achievementsController.FinishAchievementStage(index, rewardApplyEffectParameters?.GetAchievementApplyRewardEffectConfig(index));

    public INewInfo GetNewInfo(int index) => newsRepository.GetNewInfo(index);

    /// <summary>
    /// The repository opens the item first and the info is asked for afterwards, so listeners get
    /// the item as it stands once opened. Swapping the two steps would hand them the earlier state.
    /// </summary>
    public void OpenNew(int index)
    {
        newsRepository.OpenNew(index);
        OnNewWatched?.Invoke(GetNewInfo(index));
    }

    /// <summary>
    /// The start is reported from the controller's callback and not straight after the call, so
    /// listeners hear of it only if the controller calls back.
    /// </summary>
    public void UpgradeBuilding() => actionsUpgradesController.UpgradeAction(CityBuilderAction.Obelisk, () => OnUpgradeStarted?.Invoke());

    private void AdBecameAvailable() => OnNewAdAchievementAvailable?.Invoke();

    private void AchievementChanged(IAchievement achievement) =>
        OnAchievementStateChanged?.Invoke(achievementInfoBuilder.BuildFrom(achievement));

    /// <summary>
    /// Raised for whichever action has changed, and the action is not passed on. A listener has to
    /// read upgradeAvailable to learn how things stand for the obelisk itself.
    /// </summary>
    private void UpgradeStateChanged(CityBuilderAction action) => OnUpgradeStateChanged?.Invoke();
}
