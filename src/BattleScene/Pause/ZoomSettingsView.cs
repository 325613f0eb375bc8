/*
 * Shows the zoom window and turns its button presses into events for the controller. Closing takes
 * two calls: the first only raises the accept event, whose handler calls Close again to close the
 * window itself. The accept button takes the same path.
 */
namespace Viruzurive.BattleScene.Pause;

public interface IZoomSettingsView
{
    event Action OnIncreaseButtonClicked;
    event Action OnDecreaseButtonClicked;
    event Action OnAcceptButtonClicked;
    event Action OnDestroyed;

    void Open();
    void Close();
    void SetIncreaseEnabled(bool enabled);
    void SetDecreaseEnabled(bool enabled);
}

public sealed class ZoomSettingsView : Widget, IZoomSettingsView
{
    private bool isAccepted;

    public event Action? OnIncreaseButtonClicked;
    public event Action? OnDecreaseButtonClicked;
    public event Action? OnAcceptButtonClicked;
    public event Action? OnDestroyed;

    public required Button increaseButton { get; init; }
    public required Button decreaseButton { get; init; }

    public override void Open() =>
        WhenFree(() =>
        {
            // Each opening starts unaccepted; if the flag stayed set, the next Close would skip
            // the event and the pause window wouldn't return.
            isAccepted = false;
            base.Open();
        });

    /// <summary>Always returns to the pause window, even with the back key: the battle is held until that window is closed.</summary>
    public override void Close()
    {
        if (isAccepted)
        {
            base.Close();
            return;
        }
        // Set before the event, because its handler calls Close again at once; otherwise the two
        // would call each other without end.
        isAccepted = true;
        OnAcceptButtonClicked?.Invoke();
    }

    public void SetIncreaseEnabled(bool enabled) => increaseButton.interactable = enabled;

    public void SetDecreaseEnabled(bool enabled) => decreaseButton.interactable = enabled;

    public void IncreaseButtonClicked() => OnIncreaseButtonClicked?.Invoke();

    public void DecreaseButtonClicked() => OnDecreaseButtonClicked?.Invoke();

    public void AcceptButtonClicked() => Close();

    protected override void Destroyed()
    {
        base.Destroyed();
        OnDestroyed?.Invoke();
    }
}
