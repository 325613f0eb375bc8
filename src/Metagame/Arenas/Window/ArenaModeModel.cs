/*
 * Holds the rules of the event window: what entering costs, which prizes are won, and how a run is
 * begun or continued. SetEvent chooses the event that all other calls refer to, and passing null
 * ends this. TryStartEvent decides between continuing, free entrance and payment; each way ends in
 * Start, which hands over to the event and then tells the window. Changes of access are passed on
 * through OnAccessChanged.
 */
using Viruzurive.Core.Pictures;
using Viruzurive.Player.Arenas;
using Viruzurive.Player.Money.Payments;

namespace Viruzurive.Metagame.Arenas.Window;

public enum ArenaModeRewardState
{
    /// <summary>
    /// The values are indexes into ArenaModeModel's rewardMessages, so order and numbers must
    /// change together with that array.
    /// </summary>
    Claimed = 0,
    Next = 1,
    Future = 2,
}

/// <summary>The prize for one wave, and whether the player has won it.</summary>
public sealed record ArenaModeRewardInfo(IRewardInfo Reward, ArenaModeRewardState State);

/// <param name="isFree">Whether nobody pays for going in now.</param>
/// <param name="currentWave">The number of the next wave, from 1.</param>
public sealed record ArenaModeFullInfo(
    IArenaModeEventConfig Config,
    bool isFree,
    int currentWave,
    IReadOnlyList<ArenaModeRewardInfo> Rewards
);

public interface IArenaModeModel
{
    event Action OnAccessChanged;
    event Action OnEventStarted;

    /// <summary>The status of the event that is shown.</summary>
    ArenaEventStatus eventStatus { get; }
    void ShowDetailedInfo();

    /// <param name="index">The wave's index, from 0.</param>
    void ShowRewardInfo(int index);

    /// <param name="launched">Called when the player is on his way into battle.</param>
    void SetEvent(IArenaModeEvent? opening, Action? launched);
    ArenaModeFullInfo GetEventInfo();
    void TryStartEvent();
}

/// <summary>Knows an open event: its price, its prizes, and how to enter it.</summary>
public sealed class ArenaModeModel(
    IAnalyticsTracker analyticsTracker,
    IInfoWidget infoWidget,
    IMessageDialog messageDialog,
    ArenaModesRepository arenaModesRepository,
    IInGamePaymentTransaction paymentTransaction,
    IClock clock
) : ListeningObject, IArenaModeModel
{
    private static readonly string[] rewardMessages =
    [
        "arena/ID_CLAIMED_REWARD_INFO",
        "arena/ID_CURRENT_REWARD_INFO",
        "arena/ID_FUTURE_REWARD_INFO",
    ];

    private IArenaModeEvent? opening;
    private Action? launched;

    public event Action? OnAccessChanged;
    public event Action? OnEventStarted;

    public ArenaEventStatus eventStatus => Shown.GetStatus();

    /// <summary>
    /// Guards the members that need an event: after SetEvent(null, null) they throw here with a
    /// clear message.
    /// </summary>
    private IArenaModeEvent Shown => opening ?? throw new InvalidOperationException("No event is shown.");
    private IArenaModeEventConfig Config => arenaModesRepository.GetConfigOf(Shown.mode, Shown.id);
    /// <summary>
    /// A run that has begun is not paid for again, even if the event has no free entrance.
    /// </summary>
    private bool userCanEnterForFree => Shown.hasFreeEntrance || Shown.isStarted;

    public void SetEvent(IArenaModeEvent? opening, Action? launched)
    {
        // Drops the handlers of the event shown before; without this its changes would still reach
        // the window. It also runs for null, so closing the window ends the listening.
        StopListening();
        (this.opening, this.launched) = (opening, launched);
        if (opening is null)
            return;
        Listen(() => opening.OnAccessOpened += AccessChanged, () => opening.OnAccessOpened -= AccessChanged);
        Listen(() => opening.OnAccessClosed += AccessChanged, () => opening.OnAccessClosed -= AccessChanged);
    }

    public ArenaModeFullInfo GetEventInfo() =>
        new(
            Config,
            userCanEnterForFree,
            Shown.currentWave + 1,
            [
                .. arenaModesRepository
                    .GetRewardsInfoFor(Shown.mode, Shown.id)
                    .Select((reward, index) => new ArenaModeRewardInfo(reward, StateOf(index))),
            ]
        );

    public void ShowDetailedInfo() => infoWidget.ShowWithTextId(Config.nameId, Config.detailedDescriptionId);

    public void ShowRewardInfo(int index) => messageDialog.ShowMessageId(rewardMessages[(int)StateOf(index)], closedCallback: null);

    public void TryStartEvent()
    {
        // The order of the checks matters. Without a synchronized clock nothing starts, not even a
        // begun run. A begun run goes on without payment and without being tracked as a new
        // entrance. Only then does free entrance or the price decide.
        if (!clock.synchronizedWithExternalClock)
            messageDialog.ShowMessageId("default/ID_INTERNET_CONNECTION_FAILED_MESSAGE", closedCallback: null);
        else if (Shown.isStarted)
            Start();
        else if (Shown.hasFreeEntrance)
            Enter("free");
        else
            paymentTransaction.PerformPayment(new SimpleInGamePayment(Config.price), result =>
            {
                // After a failed payment nothing is tracked or started, and the event stays
                // chosen, so the player can try again.
                if (result.success)
                    Enter("gold");
            });
    }

    /// <summary>
    /// With currentWave 2 the prizes at index 0 and 1 are claimed, index 2 is next, and those from
    /// 3 on lie in the future.
    /// </summary>
    private ArenaModeRewardState StateOf(int index) =>
        index < Shown.currentWave ? ArenaModeRewardState.Claimed
        : index == Shown.currentWave ? ArenaModeRewardState.Next
        : ArenaModeRewardState.Future;

    private void Enter(string entrance)
    {
        analyticsTracker.TrackEvent("ArenaStarted", new Dictionary<string, object> { ["eventId"] = Shown.id, ["entrance"] = entrance });
        Start();
    }

    private void Start()
    {
        // Cleared before the call, so the callback is handed on only once, even if starting the
        // event leads back into this model.
        Action? left = launched;
        launched = null;
        Shown.Start(left);
        // The event may have led straight into battle, and this window is gone then.
        if (opening is not null)
            OnEventStarted?.Invoke();
    }

    /// <summary>
    /// Needs no check of which event has changed, since SetEvent keeps only the shown one under
    /// observation.
    /// </summary>
    private void AccessChanged(IArenaModeEvent changed) => OnAccessChanged?.Invoke();
}
