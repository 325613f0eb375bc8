using Viruzurive.Metagame.City.Screen;
using Viruzurive.Player.Tower;
using Viruzurive.PlayerView.MainScreen;

namespace Viruzurive.Metagame.Tower;

public interface ITowerFreeEntranceUnlockedNotification
{
    void Activate(Action? shown);
}

/// <summary>Tells once that the door is free, when the player has nothing else before him, and leads him there.</summary>
public sealed class TowerFreeEntranceUnlockedNotification : ObjectUnderProfiler, ITowerFreeEntranceUnlockedNotification, IReleasable
{
    private readonly ITowerFreeEntrance freeEntrance;
    private readonly ITowerWelcomeController? welcomeController;
    private readonly IMessageDialog messageDialog;
    private readonly IWidgetsStatusProvider widgetsStatusProvider;
    private readonly ITowerStorage towerStorage;
    private readonly IClock clock;
    private bool activated;

    /// <param name="welcomeController">None where the tower is far away.</param>
    public TowerFreeEntranceUnlockedNotification(
        ITowerFreeEntrance freeEntrance, ITowerWelcomeController? welcomeController, IMessageDialog messageDialog, IWidgetsStatusProvider widgetsStatusProvider,
        ITowerStorage towerStorage, IClock clock)
    {
        (this.freeEntrance, this.welcomeController, this.messageDialog) = (freeEntrance, welcomeController, messageDialog);
        (this.widgetsStatusProvider, this.towerStorage, this.clock) = (widgetsStatusProvider, towerStorage, clock);
        freeEntrance.OnClosed += ForgetMessage;
        freeEntrance.OnUnlocked += TellNews;
    }

    public void Activate(Action? shown)
    {
        activated = true;
        if (!freeEntrance.unlocked || towerStorage.freeEntranceNotificationShown) shown?.Invoke();
        else if (!TryShow(shown)) WaitForQuietMoment();
    }

    public void Release()
    {
        freeEntrance.OnClosed -= ForgetMessage;
        freeEntrance.OnUnlocked -= TellNews;
        clock.OnGameTimeChanged -= TryAgain;
    }

    /// <returns>Whether there is nothing left to try.</returns>
    private bool TryShow(Action? shown)
    {
        if (!towerStorage.isTowerStarted)
        {
            if (widgetsStatusProvider.topWidget is not IMetagameView || towerStorage.isTowerFinished)
            {
                shown?.Invoke();
                return false;
            }
            towerStorage.freeEntranceNotificationShown = true;
            messageDialog.ShowMessageId("default/ID_TOWER_FREE_ENTRANCE_READY", () =>
            {
                if (welcomeController is null) shown?.Invoke();
                else welcomeController.Activate(shown);
            });
            return true;
        }
        shown?.Invoke();
        return true;
    }

    private void TellNews()
    {
        if (!activated) return;
        towerStorage.freeEntranceNotificationShown = false;
        if (!TryShow(null)) WaitForQuietMoment();
    }

    private void WaitForQuietMoment()
    {
        clock.OnGameTimeChanged -= TryAgain;
        clock.OnGameTimeChanged += TryAgain;
    }

    private void TryAgain(int gameTime)
    {
        if (TryShow(null)) clock.OnGameTimeChanged -= TryAgain;
    }

    private void ForgetMessage()
    {
        clock.OnGameTimeChanged -= TryAgain;
        towerStorage.freeEntranceNotificationShown = true;   // whoever was inside knows
    }
}
