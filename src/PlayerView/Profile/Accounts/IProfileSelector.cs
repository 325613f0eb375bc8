namespace Viruzurive.PlayerView.Profile.Accounts;

/// <param name="selected">False when the player chose none.</param>
public delegate void ProfileSelectedDelegate(bool selected, string? selectedUserId, string? rejectedUserId);

/// <summary>Lets the player choose between the profile on this device and another one.</summary>
public interface IProfileSelector
{
    /// <param name="serverProfileInfo">The other profile's card as JSON; empty when there is none.</param>
    void Show(string serverProfileInfo, bool cancellationAllowed, ProfileSelectedDelegate selectedCallback);
}
