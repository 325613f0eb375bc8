namespace Viruzurive.PlayerView.Profile.Cloud;

public interface ISaveTypeSelectorView
{
    /// <summary>The argument tells whether the profile stays on this device only.</summary>
    event Action<bool> OnSaveTypeSelected;

    void Show();
    void Destroy();
}
