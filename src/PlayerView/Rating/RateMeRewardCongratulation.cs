/*
 * Thanks the player for rating with a reward, in the star window while animations are enabled and
 * in a message dialog otherwise. Show stores the values and callbacks, then TryShowCongratulation
 * either presents them or leaves them waiting because the dialog is busy. A waiting thanks is
 * tried again when a widget becomes the top one. The became-visible callback runs just before the
 * thanks opens, the closed callback when it ends.
 */
using System.Globalization;
using Viruzurive.Core.Device;

namespace Viruzurive.PlayerView.Rating;

public delegate void RateMeRewardCongratulationBecameVisibleDelegate();

public delegate void RateMeRewardCongratulationClosed();

public interface IRateMeRewardCongratulation
{
    void Show(
        int starsTotal,
        int rewardAmount,
        RateMeRewardCongratulationBecameVisibleDelegate? becameVisibleCallback,
        RateMeRewardCongratulationClosed? closedCallback
    );
    void EnableAnimations(bool enable);
}

/// <summary>
/// Thanks the player in the window with the stars, from which the gold flies to its counter. In a battle there is no counter, so a message
/// thanks him.
/// </summary>
public sealed class RateMeRewardCongratulation : ListeningObject, IRateMeRewardCongratulation
{
    private readonly IMessageDialog messageDialog;
    private readonly IInterpreter interpreter;
    private readonly IRateMeViewController rateMeController;
    private bool animationsEnabled = true;
    /// <summary>
    /// A value above 0 marks a thanks that still waits. TryShowCongratulation sets it back to 0, so
    /// later widget events don't show it again.
    /// </summary>
    private int rate;
    private int userRewardAmount;
    private RateMeRewardCongratulationBecameVisibleDelegate? congratulationBecameVisibleCallback;
    private RateMeRewardCongratulationClosed? congratulationClosedCallback;

    public RateMeRewardCongratulation(
        IWidgetsStatusProvider widgetsStatusProvider,
        IMessageDialog messageDialog,
        IInterpreter interpreter,
        IRateMeViewController rateMeController
    )
    {
        this.messageDialog = messageDialog;
        this.interpreter = interpreter;
        this.rateMeController = rateMeController;
        Listen(() => widgetsStatusProvider.OnWidgetBecameTop += TryAgain, () => widgetsStatusProvider.OnWidgetBecameTop -= TryAgain);
    }

    /// <summary>
    /// Needs starsTotal above 0, or a thanks held back by a busy dialog is not retried in TryAgain.
    /// </summary>
    public void Show(
        int starsTotal,
        int rewardAmount,
        RateMeRewardCongratulationBecameVisibleDelegate? becameVisibleCallback,
        RateMeRewardCongratulationClosed? closedCallback
    )
    {
        rate = starsTotal;
        userRewardAmount = rewardAmount;
        congratulationBecameVisibleCallback = becameVisibleCallback;
        congratulationClosedCallback = closedCallback;
        TryShowCongratulation();
    }

    public void EnableAnimations(bool enable) => animationsEnabled = enable;

    private void TryAgain(IWidget widget)
    {
        if (rate > 0)
            TryShowCongratulation();
    }

    private void TryShowCongratulation()
    {
        // The message needs a free dialog, while the star window opens regardless of it. Returning
        // here keeps the stored values and both callbacks for TryAgain.
        if (!animationsEnabled && messageDialog.isBusy)
            return;
        (int stars, int amount) = (rate, userRewardAmount);
        (rate, userRewardAmount) = (0, 0);
        // The reward is paid before the window opens, since opening it may already call back.
        RateMeRewardCongratulationBecameVisibleDelegate? becameVisible = congratulationBecameVisibleCallback;
        // Emptied before the call, so that a callback which leads back here isn't run a second
        // time.
        congratulationBecameVisibleCallback = null;
        becameVisible?.Invoke();
        if (animationsEnabled)
            rateMeController.ActivateForCongratulation(stars, amount, _ => Closed());
        else
            messageDialog.ShowMessage(
                string.Format(CultureInfo.InvariantCulture, interpreter.Translate("rateme/ID_REWARD_CONGRATULATION"), amount),
                Closed
            );
    }

    /// <summary>
    /// Ends both ways of thanking. The field is emptied before the call, so a callback that calls
    /// Show again can store its own closed callback without losing it.
    /// </summary>
    private void Closed()
    {
        RateMeRewardCongratulationClosed? callback = congratulationClosedCallback;
        congratulationClosedCallback = null;
        callback?.Invoke();
    }
}
