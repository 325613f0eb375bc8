/*
 * Remembers which kind of saves is marked and reports it through OnSaveTypeSelected when the
 * player confirms or goes back.
 */
namespace Viruzurive.PlayerView.Profile.Cloud;

public sealed class SaveTypeSelectorView : Widget, ISaveTypeSelectorView
{
    private bool offlineSelected;

    public event Action<bool>? OnSaveTypeSelected;

    public required Button cloudSaves { get; init; }
    public required Button offlineSaves { get; init; }

    public void Show()
    {
        // Marks the cloud at each opening, so confirming without a tap reports false.
        SaveTypeActivated(false);
        Open();
    }

    public void SaveTypeActivated(bool offlineOnly)
    {
        offlineSelected = offlineOnly;
        cloudSaves.ShowChosen(!offlineOnly);
        offlineSaves.ShowChosen(offlineOnly);
    }

    /// <summary>The caller waits for an answer, and nothing is copied that the player hasn't agreed to.</summary>
    public override void GoBack()
    {
        SaveTypeActivated(true);
        SelectionPerformed();
    }

    public void SelectionPerformed() => OnSaveTypeSelected?.Invoke(offlineSelected);

    /// <summary>
    /// SaveTypeSelector calls this from its handler of OnSaveTypeSelected, so SelectionPerformed
    /// must not touch the view after raising the event.
    /// </summary>
    public void Destroy()
    {
        CloseInstantly();
        Release();
    }
}
