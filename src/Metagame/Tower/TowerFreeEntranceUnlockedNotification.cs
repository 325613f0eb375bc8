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
/// Tells once that the next climb is free, unless the player is in the midst of a climb. In the town it also opens the tower's door.
/// </summary>
public sealed class TowerFreeEntranceUnlockedNotification : ListeningObject, ITowerFreeEntranceUnlockedNotification
{
    private readonly ITowerFreeEntrance freeEntrance;
    private readonly ITowerWelcomeController? welcomeController;
    private readonly IMessageDialog messageDialog;
    private readonly ITowerStorage towerStorage;
    private readonly NewsQueue news;

    /// <param name="welcomeController">The tower's door; null on the map.</param>
    public TowerFreeEntranceUnlockedNotification(
        ITowerFreeEntrance freeEntrance,
        ITowerWelcomeController? welcomeController,
        IMessageDialog messageDialog,
        ITowerStorage towerStorage,
        NewsQueue news
    )
    {
        (this.freeEntrance, this.welcomeController, this.messageDialog) = (freeEntrance, welcomeController, messageDialog);
        (this.towerStorage, this.news) = (towerStorage, news);
        Listen(() => freeEntrance.OnClosed += ForgetMessage, () => freeEntrance.OnClosed -= ForgetMessage);
        Listen(() => freeEntrance.OnUnlocked += TellNews, () => freeEntrance.OnUnlocked -= TellNews);
    }

    public void Activate(Action? shown)
    {
        if (towerStorage.isTowerFinished)
            news.Add(Tell); // after the reward for the last climb
        Tell(shown);
    }

    private void TellNews() => news.Add(Tell);

    /// <param name="continuation">Called when the player has read the message, or at once when there is none.</param>
    private void Tell(Action? continuation)
    {
        if (
            !freeEntrance.unlocked
            || towerStorage.freeEntranceNotificationShown
            || towerStorage.isTowerStarted
            || towerStorage.isTowerFinished
        )
        {
            continuation?.Invoke();
            return;
        }
        messageDialog.ShowMessageId("default/ID_TOWER_FREE_ENTRANCE_READY", () =>
        {
            towerStorage.freeEntranceNotificationShown = true;
            if (welcomeController is null)
                continuation?.Invoke();
            else
                welcomeController.Activate(continuation);
        });
    }

    /// <summary>Whoever has gone in for free needs no message.</summary>
    private void ForgetMessage() => towerStorage.freeEntranceNotificationShown = true;
}

public sealed class TowerFreeEntranceAutoEvent(
    IWidgetsStatusProvider widgetsStatusProvider,
    ITowerFreeEntranceUnlockedNotification notification
) : MetagameAutoEvent(widgetsStatusProvider)
{
    protected override void RunEvent() => notification.Activate(OnEventShown);
}
