/*
 * Shows a progress bar with two texts. Show may be called again and again: it refreshes the
 * content and opens the window just once, until that has become inactive.
 */
namespace Viruzurive.Core.Dialogs;

public interface IProgressDialog
{
    /// <param name="progress">1 is a full bar.</param>
    void Show(string descriptionMessage, string progressMessage, float progress);
    void MakeInvisible();
}

public sealed class ProgressDialog : Widget, IProgressDialog
{
    private bool visible;

    public required Label descriptionLabel { get; init; }
    public required Label progressLabel { get; init; }

    /// <summary>The bar, which is seen as far as the work is done.</summary>
    public required Image progressBar { get; init; }

    public void Show(string descriptionMessage, string progressMessage, float progress)
    {
        descriptionLabel.text = descriptionMessage;
        progressLabel.text = progressMessage;
        progressBar.fillAmount = progress;
        // Show with 0.25 and then 0.5 moves the bar twice but opens the window once.
        if (visible)
            return;
        visible = true;
        Open();
    }

    public void MakeInvisible() => CloseInstantly();

    /// <summary>
    /// Reset here, so that after any way of closing the next Show opens the window again.
    /// </summary>
    protected override void OnBecameInactive() => visible = false;
}
