namespace Viruzurive.PlayerView.Profile.Cloud;

public sealed class SaveTypeSelectorView : Widget, ISaveTypeSelectorView
{
    private bool offlineSelected;

    public event Action<bool>? OnSaveTypeSelected;

    public required Button cloudSaves { get; init; }
    public required Button offlineSaves { get; init; }

    public void Show()
    {
        SaveTypeActivated(false);
        Open();
    }

    public void SaveTypeActivated(bool offlineOnly)
    {
        offlineSelected = offlineOnly;
        cloudSaves.ShowChosen(!offlineOnly);
        offlineSaves.ShowChosen(offlineOnly);
    }

    public void SelectionPerformed() => OnSaveTypeSelected?.Invoke(offlineSelected);

    public void Destroy()
    {
        CloseInstantly();
        Release();
    }
}
