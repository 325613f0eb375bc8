namespace Viruzurive.PlayerView.Profile.Accounts;

public interface IProfilesSelectorView
{
    /// <summary>Gets the ids of the chosen and of the other profile.</summary>
    event Action<string, string> OnProfileSelected;
    event Action OnProfileSelectionCancelled;

    void Show(IUserProfileInfo localUserInfo, bool cancellationAllowed, IUserProfileInfo serverUserInfo);

    /// <summary>Closes it without cancelling.</summary>
    void CloseView();
}
