using Viruzurive.Metagame.City.Screen;
using Viruzurive.Player.Tower;
using Viruzurive.PlayerView.MainScreen;
using Viruzurive.PlayerView.MainScreen.AutoEvents;

namespace Viruzurive.Metagame.Tower;

public interface ITowerFreeEntranceUnlockedNotification
{
    void Activate(Action? shown);
}

/// <summary>
/// Tells once that the next climb is free, as soon as the player sees the town or the map and isn't in the midst of a climb. In the town it
/// also opens the tower's door.
/// </summary>
public sealed class TowerFreeEntranceUnlockedNotification : ListeningObject, ITowerFreeEntranceUnlockedNotification
{
    private readonly ITowerFreeEntrance freeEntrance;
    private readonly ITowerWelcomeController? welcomeController;
    private readonly IMessageDialog messageDialog;
    private readonly QuietMoment quietMoment;
    private readonly ITowerStorage towerStorage;
    private readonly IClock clock;
    private bool activated;
    private bool isQuiet;

    /// <param name="welcomeController">The tower's door; null on the map.</param>
    public TowerFreeEntranceUnlockedNotification(
        ITowerFreeEntrance freeEntrance,
        ITowerWelcomeController? welcomeController,
        IMessageDialog messageDialog,
        IWidgetsStatusProvider widgetsStatusProvider,
        ITowerStorage towerStorage,
        IClock clock
    )
    {
        (this.freeEntrance, this.welcomeController, this.messageDialog) = (freeEntrance, welcomeController, messageDialog);
        (quietMoment, this.towerStorage, this.clock) = (new(widgetsStatusProvider), towerStorage, clock);
        Listen(() => freeEntrance.OnClosed += ForgetMessage, () => freeEntrance.OnClosed -= ForgetMessage);
        Listen(() => freeEntrance.OnUnlocked += TellNews, () => freeEntrance.OnUnlocked -= TellNews);
    }

    public void Activate(Action? shown)
    {
        activated = true;
        if (!freeEntrance.unlocked || towerStorage.freeEntranceNotificationShown)
            shown?.Invoke();
        else if (!TryShow(shown))
            WaitForQuietMoment();
    }

    protected override void Released() => clock.OnGameTimeChanged -= TryAgain;

    /// <param name="continuation">Called when the player has read the message, or at once when there is none.</param>
    /// <returns>Whether there is nothing left to try.</returns>
    private bool TryShow(Action? continuation)
    {
        if (towerStorage.isTowerStarted)
        {
            continuation?.Invoke();
            return true;
        }
        if (!quietMoment.isNow || towerStorage.isTowerFinished)
        {
            continuation?.Invoke();
            return false;
        }
        towerStorage.freeEntranceNotificationShown = true;
        messageDialog.ShowMessageId("default/ID_TOWER_FREE_ENTRANCE_READY", () =>
        {
            if (welcomeController is null)
                continuation?.Invoke();
            else
                welcomeController.Activate(continuation);
        });
        return true;
    }

    private void TellNews()
    {
        if (!activated)
            return;
        towerStorage.freeEntranceNotificationShown = false;
        if (!TryShow(continuation: null))
            WaitForQuietMoment();
    }

    private void WaitForQuietMoment()
    {
        isQuiet = false;
        clock.OnGameTimeChanged -= TryAgain;
        clock.OnGameTimeChanged += TryAgain;
    }

    private void TryAgain(int gameTime)
    {
        // When a window has just closed, the next message may have been asked for already, and must not be pushed aside.
        bool wasQuiet = isQuiet;
        isQuiet = quietMoment.isNow;
        if (wasQuiet && isQuiet && TryShow(continuation: null))
            clock.OnGameTimeChanged -= TryAgain;
    }

    /// <summary>Whoever has gone in for free needs no message.</summary>
    private void ForgetMessage()
    {
        clock.OnGameTimeChanged -= TryAgain;
        towerStorage.freeEntranceNotificationShown = true;
    }
}

public sealed class TowerFreeEntranceAutoEvent(
    IWidgetsStatusProvider widgetsStatusProvider,
    ITowerFreeEntranceUnlockedNotification notification
) : MetagameAutoEvent(widgetsStatusProvider)
{
    protected override void RunEvent() => notification.Activate(OnEventShown);
}
