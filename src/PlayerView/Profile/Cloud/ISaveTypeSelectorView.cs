namespace Viruzurive.PlayerView.Profile.Cloud;

public interface ISaveTypeSelectorView
{
    /// <summary>
    /// Raised when the player has chosen where to keep his profile. The argument tells whether it stays on this device only.
    /// </summary>
    event Action<bool> OnSaveTypeSelected;

    void Show();
    void Destroy();
}
