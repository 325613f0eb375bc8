/*
 * Connects the gift model with its window. The window is asked for either by Activate or by the
 * model's OnShowDailyBonus, and both go through Show. Pressing the button makes the model apply
 * the gift, the model's OnBonusApplied closes the window, and the closing runs the waiting
 * callback and destroys the view.
 */
namespace Viruzurive.PlayerView.Gifts.DailyBonus;

public interface IDailyBonusController
{
    /// <summary>Shows the week's gifts when one of them is due.</summary>
    /// <param name="callback">Called when the window has closed, or at once when there is nothing to show.</param>
    void Activate(Action? callback);
}

public sealed class DailyBonusController : ObjectUnderProfiler, IDailyBonusController
{
    private readonly KeptView<IDailyBonusView> window;
    private readonly IDailyBonusModel model;
    private Action? dailyBonusCallback;
    /// <summary>
    /// Covers the time between asking for the window and getting it: a cancel in between makes Open
    /// discard the view.
    /// </summary>
    private bool isWanted;

    public DailyBonusController(IDailyBonusViewLoader viewLoader, IDailyBonusModel model)
    {
        (window, this.model) = (new(viewLoader.LoadView), model);
        model.OnBonusApplied += () => window.view?.Close();
        // Goes straight to Show, past the check in Activate: the model has just read
        // isDailyBonusReady, and a second read would give false.
        model.OnShowDailyBonus += Show;
        model.OnCancelOpenningDailyBonus += () => isWanted = false; // who sees it already is left alone
    }

    public void Activate(Action? callback)
    {
        if (!model.isDailyBonusReady)
        {
            callback?.Invoke();
            return;
        }
        dailyBonusCallback = callback;
        Show();
    }

    private void Show()
    {
        isWanted = true;
        // Must come before Open, because the week's info is built around this index.
        model.CountCurrentDayIndex();
        window.Use(Open, Connect, missing: Finish);
    }

    private void Connect(IDailyBonusView loaded)
    {
        // The view itself goes along, as it knows the panel from which the reward's effects start.
        loaded.OnClosedButtonClicked += () => model.ApplyBonus(loaded);
        loaded.OnClosed += _ =>
        {
            Finish();
            loaded.DestroyView();
        };
    }

    private void Open(IDailyBonusView shown)
    {
        if (!isWanted)
        {
            shown.DestroyView();
            return;
        }
        shown.SetDailyBonusInfo(model.GetDailyBonusWeakInfo());
        shown.Open();
    }

    private void Finish()
    {
        // Cleared before the call, so the callback runs once and may itself call Activate without
        // its new callback being wiped out.
        Action? callback = dailyBonusCallback;
        dailyBonusCallback = null;
        callback?.Invoke();
    }
}
