namespace Viruzurive.PlayerView.Profile.Accounts;

public interface IProfilesSelectorView
{
    /// <summary>The arguments are the ids of the chosen profile and of the other one.</summary>
    event Action<string, string> OnProfileSelected;
    event Action OnProfileSelectionCancelled;

    void Show(IUserProfileInfo localUserInfo, bool cancellationAllowed, IUserProfileInfo serverUserInfo);

    /// <summary>Closes it without cancelling.</summary>
    void CloseView();
}
