namespace Viruzurive.PlayerView.Profile.Cloud;

public interface ISaveTypeSelectorView
{
    /// <summary>Gets whether the profile stays on this device alone.</summary>
    event Action<bool> OnSaveTypeSelected;

    void Show();
    void Destroy();
}
