namespace Viruzurive.PlayerView.Profile.Accounts;

public interface IProfilesSelectorView
{
    /// <summary>
    /// Raised when the player has chosen a profile. The arguments are the ids of the chosen profile and of the other one.
    /// </summary>
    event Action<string, string> OnProfileSelected;
    event Action OnProfileSelectionCancelled;

    void Show(IUserProfileInfo localUserInfo, bool cancellationAllowed, IUserProfileInfo serverUserInfo);

    /// <summary>Closes the window without cancelling the choice.</summary>
    void CloseView();
}
