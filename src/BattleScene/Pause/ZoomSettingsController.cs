/*
 * Leads the zoom window from its opening to the return to the pause. Activate remembers the pause
 * window, opens the view and sets its buttons; each press then changes the model's zoom by one
 * cell and sets the buttons again. Accepting closes the view and shows the remembered pause
 * window.
 */
namespace Viruzurive.BattleScene.Pause;

public interface IZoomSettingsController
{
    /// <param name="pauseController">The pause window, which is shown again afterwards.</param>
    void Activate(IPauseController pauseController);
}

/// <summary>Brings the battlefield nearer or farther, and then leads back to the pause.</summary>
public sealed class ZoomSettingsController : ObjectUnderProfiler, IZoomSettingsController
{
    private readonly IZoomSettingsView view;
    private readonly IZoomSettingsModel model;
    private IPauseController? pauseController;

    public ZoomSettingsController(IZoomSettingsView view, IZoomSettingsModel model)
    {
        (this.view, this.model) = (view, model);
        view.OnIncreaseButtonClicked += Increase;
        view.OnDecreaseButtonClicked += Decrease;
        view.OnAcceptButtonClicked += Accept;
        view.OnDestroyed += Leave;
    }

    public void Activate(IPauseController pauseController)
    {
        this.pauseController = pauseController;
        view.Open();
        UpdateButtons();
    }

    /// <summary>
    /// Nearer means fewer cells in view, hence the minus: at a zoom of 8, this asks the model for
    /// 7.
    /// </summary>
    private void Increase() => Change(-1);

    private void Decrease() => Change(1);

    private void Change(int cells)
    {
        model.zoom += cells;
        UpdateButtons();
    }

    private void Accept()
    {
        // The view raises its accept event from a first Close, so this second call is the one that
        // really closes it.
        view.Close();
        pauseController?.Show();
    }

    private void UpdateButtons()
    {
        view.SetIncreaseEnabled(model.increaseEnabled);
        view.SetDecreaseEnabled(model.decreaseEnabled);
    }

    private void Leave()
    {
        view.OnIncreaseButtonClicked -= Increase;
        view.OnDecreaseButtonClicked -= Decrease;
        view.OnAcceptButtonClicked -= Accept;
        view.OnDestroyed -= Leave;
    }
}
