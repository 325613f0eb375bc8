/*
 * Keeps the flow of opening waiting chests one at a time, while the repository holds the chests
 * themselves. ShowAvailableLootboxes asks for the window through OnActivated and remembers whom to
 * call when it closes. OpenLootbox takes a chest from the repository, closes what has become empty
 * and starts the animation, whose events are passed on to the model's own listeners. When the
 * animation closes, the sale of surplus equipment is offered.
 */
using Viruzurive.Player.Chests;
using Viruzurive.Player.Heroes.Equipment;
using Viruzurive.PlayerView.Chests.About;
using Viruzurive.PlayerView.Chests.Opening;

namespace Viruzurive.PlayerView.Chests.Waiting;

/// <summary>Opens the chests that wait, and knows how many are left.</summary>
public interface ILootboxesModel
{
    event Action OnActivated;
    event Action OnDeactivated;
    event Action OnLootboxAdded;
    event Action OnLootboxOpened;
    event Action OnJumpAnimationStarted;
    event Action OnLootboxAnimationCancelled;

    void OpenLootbox(LootboxType type);
    int GetLootboxesAmount(LootboxType type);
    void ShowLootboxTypeInfo(LootboxType type);
    void NotifyLootboxesListClosed();
}

public sealed class LootboxesModel : ListeningObject, ILootboxesModel, ILootboxesList, ILootboxOpener
{
    private readonly ILootboxesRepository lootboxesRepository;
    private readonly ILootboxOpenAnimation openAnimation;
    private readonly ILootboxInfoProvider lootboxInfoProvider;
    private readonly IMessageDialog messageDialog;
    private readonly IInventoriesSaleHandler? inventoriesSaleHandler;
    /// <summary>
    /// Set while the list is shown on somebody's behalf, and null again once that caller has been
    /// told.
    /// </summary>
    private Action? listClosedCallback;

    /// <param name="inventoriesSaleHandler">Sells surplus equipment; none where nothing can be sold.</param>
    public LootboxesModel(
        ILootboxesRepository lootboxesRepository,
        ILootboxOpenAnimation openAnimation,
        ILootboxInfoProvider lootboxInfoProvider,
        IMessageDialog messageDialog,
        IInventoriesSaleHandler? inventoriesSaleHandler
    )
    {
        this.lootboxesRepository = lootboxesRepository;
        this.openAnimation = openAnimation;
        this.lootboxInfoProvider = lootboxInfoProvider;
        (this.messageDialog, this.inventoriesSaleHandler) = (messageDialog, inventoriesSaleHandler);
        // Named methods are used instead of lambdas, so that the second action removes exactly
        // what the first has added.
        Listen(() => openAnimation.OnFinished += TellOpened, () => openAnimation.OnFinished -= TellOpened);
        Listen(() => openAnimation.OnJumpAnimationStarted += TellJump, () => openAnimation.OnJumpAnimationStarted -= TellJump);
        Listen(() => openAnimation.OnCancelled += TellCancelled, () => openAnimation.OnCancelled -= TellCancelled);
        Listen(() => lootboxesRepository.OnPendingLootboxAdded += TellAdded, () => lootboxesRepository.OnPendingLootboxAdded -= TellAdded);
    }

    public event Action? OnActivated;
    public event Action? OnDeactivated;
    public event Action? OnLootboxOpened;
    public event Action? OnLootboxAdded;
    public event Action? OnJumpAnimationStarted;
    public event Action? OnLootboxAnimationCancelled;

    public int totalLootboxes => lootboxesRepository.pendingLootboxesTotal;

    public void ShowAvailableLootboxes(Action? closedCallback)
    {
        // With no chests the dialog takes over the callback, and the window isn't asked for.
        if (totalLootboxes == 0)
        {
            messageDialog.ShowMessageId("default/ID_NO_LOOTBOXES_WARNING", closedCallback);
            return;
        }
        listClosedCallback = closedCallback;
        OnActivated?.Invoke();
    }

    public void NotifyLootboxesListClosed()
    {
        Action? callback = listClosedCallback;
        // Cleared before the call, so that a second notice of closing does nothing and the
        // callback may show the list again.
        listClosedCallback = null;
        callback?.Invoke();
    }

    public void OpenLootbox(LootboxType type)
    {
        // No chest of this type was waiting, so there is nothing to animate and no event is
        // raised.
        if (lootboxesRepository.OpenLootbox(type) is not { } opened)
            return;
        // Both counts are read after the chest has been taken. With one chest of this type and two
        // of another, the info is hidden but the list stays; with no others left, the list closes
        // too.
        if (GetLootboxesAmount(type) == 0)
            lootboxInfoProvider.Hide();
        if (totalLootboxes == 0)
            OnDeactivated?.Invoke();
        // Joined for this one opening. The animation also serves OpenLootboxAnimationSeries, which
        // offers its own sale, so a lasting listener would bring up a sale after each chest of a
        // series.
        openAnimation.OnAnimationClosed += TellSale;
        openAnimation.ShowAnimation(opened);
    }

    /// <summary>
    /// The id plays no part: the chest is chosen by its type alone.
    /// </summary>
    void ILootboxOpener.OpenLootbox(string? lootboxId, LootboxType lootboxType) => OpenLootbox(lootboxType);

    public int GetLootboxesAmount(LootboxType type)
    {
        int amount = 0;
        for (int i = 0; i < totalLootboxes; i++)
            if (lootboxesRepository.GetPendingLootboxAt(i).type == type)
                amount++;
        return amount;
    }

    /// <summary>
    /// The model hands itself over as the opener, so a chest can be opened from its info as well.
    /// </summary>
    public void ShowLootboxTypeInfo(LootboxType type) => lootboxInfoProvider.ShowInfoForPending(type, this);

    /// <summary>
    /// TellSale isn't joined through Listen, so it is removed here in case an animation is still
    /// open.
    /// </summary>
    protected override void Released() => openAnimation.OnAnimationClosed -= TellSale;

    /// <summary>
    /// Raised when the animation finishes, not when the chest is taken, so listeners learn of the
    /// new amount after the opening has been seen.
    /// </summary>
    private void TellOpened() => OnLootboxOpened?.Invoke();

    private void TellJump() => OnJumpAnimationStarted?.Invoke();

    private void TellCancelled() => OnLootboxAnimationCancelled?.Invoke();

    private void TellAdded() => OnLootboxAdded?.Invoke();

    private void TellSale()
    {
        openAnimation.OnAnimationClosed -= TellSale;
        inventoriesSaleHandler?.ShowInventoriesExtraSale(null);
    }
}
