using Viruzurive.Player.Arenas.Gladiators;
using Viruzurive.PlayerView.MainScreen;

namespace Viruzurive.Metagame.Arenas.Gladiators;

public interface IGladiatorFreeBetNotification
{
    /// <summary>Tells the player if a bet is free, and from then on whenever one becomes free.</summary>
    /// <param name="activated">Called when he has read it; at once when there is nothing to tell.</param>
    void Activate(Action? activated);
}

/// <summary>Tells the player once for each free bet that he has it. The message waits until no window is open.</summary>
public sealed class GladiatorFreeBetNotification : ListeningObject, IGladiatorFreeBetNotification
{
    private readonly IGladiatorModel model;
    private readonly GladiatorAccessUnlocker unlocker;
    private readonly IGladiatorStorage storage;
    private readonly IMessageDialog messageDialog;
    private readonly QuietMoment quietMoment;
    private SecondHand hand;
    private bool isActivated;

    public GladiatorFreeBetNotification(
        IGladiatorModel model,
        GladiatorAccessUnlocker unlocker,
        IGladiatorStorage storage,
        IMessageDialog messageDialog,
        IWidgetsStatusProvider widgetsStatusProvider,
        IClock clock
    )
    {
        (this.model, this.unlocker, this.storage) = (model, unlocker, storage);
        (this.messageDialog, quietMoment) = (messageDialog, new(widgetsStatusProvider));
        Listen(() => clock.OnGameTimeChanged += TimePassed, () => clock.OnGameTimeChanged -= TimePassed);
    }

    public void Activate(Action? activated)
    {
        isActivated = true;
        if (!TryShow(activated))
            activated?.Invoke();
    }

    private void TimePassed(int gameTime)
    {
        if (isActivated && hand.MovesTo(gameTime))
            TryShow(closed: null);
    }

    private bool TryShow(Action? closed)
    {
        if (!unlocker.isUnlocked || !model.IsFreeBetAvailable() || storage.freeBetNotificationShown || !quietMoment.isNow)
            return false;
        storage.freeBetNotificationShown = true;
        messageDialog.ShowMessageId("arena/ID_GLADIATOR_FREE_BET_AVAILABLE", closed);
        return true;
    }
}
