/*
 * Raises lesson events around duels between players. The battle moments go through
 * DuelBattleEvent.Raise, which lets a signal pass only if the current battle is a duel. The lobby
 * events wait until the lobby becomes the top widget and then ask isNew, which reads a storage at
 * that moment. The rest forward a signal from a display or from the map's start to Raise.
 */
using Viruzurive.BattleScene;
using Viruzurive.Metagame.Duels.Battles;
using Viruzurive.Metagame.Duels.Lobby;
using Viruzurive.Metagame.Lessons.InBattle;
using Viruzurive.Metagame.Warmode.Screen;
using Viruzurive.Player.Duels;
using Viruzurive.Player.Duels.Results;
using Viruzurive.Player.Duels.Seasons;

namespace Viruzurive.Metagame.Lessons.InDuels;

/// <summary>A moment in a duel. In other battles it doesn't come.</summary>
public abstract class DuelBattleEvent(IGameServicesProvider services) : BattleBaseEvent(services)
{
    protected void Raise()
    {
        // Signals such as OnLevelStarted come in other battles too. Returning before StopListening
        // keeps the event waiting for a duel.
        if (BattleInjection.current is not PvpBattleInjection)
            return;
        StopListening();
        TryRaiseEvent();
    }
}

[TutorialEvent("PvP", "Pvp Battle Rounds Limit Achieved Event")]
public sealed class PvpBattleRoundsLimitAchievedEvent : DuelBattleEvent
{
    public PvpBattleRoundsLimitAchievedEvent(IGameServicesProvider services)
        : base(services) =>
        Listen(
            () => battleLogicStatusProvider.OnRoundsLimitAchieved += Raise,
            () => battleLogicStatusProvider.OnRoundsLimitAchieved -= Raise
        );
}

[TutorialEvent("PvP", "Battle Started Event")]
public sealed class PvPBattleStartedEvent : DuelBattleEvent
{
    public PvPBattleStartedEvent(IGameServicesProvider services)
        : base(services) =>
        Listen(() => battleLogicStatusProvider.OnLevelStarted += Started, () => battleLogicStatusProvider.OnLevelStarted -= Started);

    /// <summary>
    /// A named method that drops the argument. Subscribing and unsubscribing both refer to it, so
    /// the delegates compare equal and the removal works; two separate lambdas would not match.
    /// </summary>
    private void Started(string levelName) => Raise();
}

[TutorialEvent("PvP", "Pvp Battle Victory Popup Opened Event")]
public sealed class PvpBattleVictoryPopupOpenedEvent : DuelBattleEvent
{
    public PvpBattleVictoryPopupOpenedEvent(IGameServicesProvider services)
        : base(services) =>
        Listen(() => battleLogicStatusProvider.OnVictoryPopupShown += Shown, () => battleLogicStatusProvider.OnVictoryPopupShown -= Shown);

    /// <summary>
    /// The value isn't looked at, so the event comes whether it is true or false.
    /// </summary>
    private void Shown(bool victory) => Raise();
}

/// <summary>Comes when another player has pushed this one down in the ranking.</summary>
[TutorialEvent("PvP", "Pvp Rank Decreased")]
public sealed class PvpRankDecreasedEvent : SingleEvent
{
    public PvpRankDecreasedEvent(IGameServicesProvider services)
    {
        // The display is optional here: when the services have none, nothing is subscribed and the
        // event doesn't come.
        if (services.Get<IPvpRankChangesDisplay>() is { } display)
            Listen(() => display.OnShown += Raise, () => display.OnShown -= Raise);
    }
}

[TutorialEvent("PvP", "Pvp Season Switched")]
public sealed class PvpSeasonSwitchedEvent : SingleEvent
{
    public PvpSeasonSwitchedEvent(IGameServicesProvider services)
    {
        if (services.Get<INewPvpSeasonStartCongratulation>() is { } congratulation)
            Listen(() => congratulation.OnShown += Raise, () => congratulation.OnShown -= Raise);
    }
}

/// <summary>The player sees the lobby, and something there is new.</summary>
public abstract class LobbyEvent : SingleEvent
{
    protected LobbyEvent(IGameServicesProvider services)
    {
        // Kept in a local that both actions capture, so the unsubscribing reaches the same object
        // as the subscribing.
        IWidgetsStatusProvider widgets = services.Require<IWidgetsStatusProvider>();
        Listen(() => widgets.OnWidgetBecameTop += BecameTop, () => widgets.OnWidgetBecameTop -= BecameTop);
    }

    /// <summary>
    /// Asked each time the lobby comes to the top, so an override should return the present state
    /// and not one remembered from construction.
    /// </summary>
    protected abstract bool isNew { get; }

    private void BecameTop(IWidget widget)
    {
        // If nothing is new, the event goes on listening and looks again the next time the lobby
        // is on top.
        if (widget is PvpModeLobbyView && isNew)
            Raise();
    }
}

[TutorialEvent("PvP", "Unwatched Defends")]
public sealed class UnwatchedDefendsEvent(IGameServicesProvider services) : LobbyEvent(services)
{
    /// <summary>
    /// Field initializers run before the base constructor, so the storage is already set when
    /// LobbyEvent subscribes.
    /// </summary>
    private readonly IUnwatchedPvpBattlesStorage storage = services.Require<IUnwatchedPvpBattlesStorage>();

    /// <summary>
    /// One unwatched battle is enough; at 0 the lobby opens without the event.
    /// </summary>
    protected override bool isNew => storage.unwatchedBattlesTotal >= 1;
}

[TutorialEvent("PvP", "Weekly Modifier Changed")]
public sealed class WeeklyModifierChangedEvent(IGameServicesProvider services) : LobbyEvent(services)
{
    private readonly IWeeklyModifierStorage storage = services.Require<IWeeklyModifierStorage>();

    protected override bool isNew => storage.weeklyModifierChanged;
}

/// <summary>Comes when the map opens with the duels' button on it.</summary>
[TutorialEvent("PvP", "Warmode With PvP Activated")]
public sealed class WarmodeActivatedEvent : SingleEvent
{
    public WarmodeActivatedEvent(IGameServicesProvider services)
    {
        IWarmodeStatusProvider status = services.Require<IWarmodeStatusProvider>();
        Listen(() => status.OnStarted += Started, () => status.OnStarted -= Started);

        void Started()
        {
            // Looked up at each start of the map and not in the constructor, when the button might
            // not exist yet. A missing button and a hidden one both fail the pattern.
            if (services.Get<PvpModeButton>() is { isShown: true })
                Raise();
        }
    }
}
