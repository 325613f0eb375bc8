using Viruzurive.Player.Arenas.Gladiators;
using Viruzurive.PlayerView.MainScreen;

namespace Viruzurive.Metagame.Arenas.Gladiators;

public interface IGladiatorFreeBetNotification
{
    /// <summary>Tells the player if a bet is free.</summary>
    /// <param name="activated">Called when he has read it; at once when there is nothing to tell.</param>
    void Activate(Action? activated);
}

/// <summary>Tells the player once for each free bet that he has it.</summary>
public sealed class GladiatorFreeBetNotification : ListeningObject, IGladiatorFreeBetNotification
{
    private readonly IGladiatorModel model;
    private readonly GladiatorAccessUnlocker unlocker;
    private readonly IGladiatorStorage storage;
    private readonly IMessageDialog messageDialog;
    private readonly NewsQueue news;
    private SecondHand hand;

    public GladiatorFreeBetNotification(
        IGladiatorModel model,
        GladiatorAccessUnlocker unlocker,
        IGladiatorStorage storage,
        IMessageDialog messageDialog,
        IClock clock,
        NewsQueue news
    )
    {
        (this.model, this.unlocker, this.storage) = (model, unlocker, storage);
        (this.messageDialog, this.news) = (messageDialog, news);
        Listen(() => clock.OnGameTimeChanged += TimePassed, () => clock.OnGameTimeChanged -= TimePassed);
    }

    private bool isDue => unlocker.isUnlocked && model.IsFreeBetAvailable() && !storage.freeBetNotificationShown;

    public void Activate(Action? activated)
    {
        if (isDue)
            messageDialog.ShowMessageId("arena/ID_GLADIATOR_FREE_BET_AVAILABLE", () =>
            {
                storage.freeBetNotificationShown = true;
                activated?.Invoke();
            });
        else
            activated?.Invoke();
    }

    private void TimePassed(int gameTime)
    {
        if (hand.MovesTo(gameTime) && isDue)
            news.Add(Activate);
    }
}
