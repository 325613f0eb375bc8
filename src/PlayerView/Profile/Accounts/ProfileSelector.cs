namespace Viruzurive.PlayerView.Profile.Accounts;

public sealed class ProfileSelector(
    IProfilesSelectorViewLoader viewLoader,
    IServerUserProfileInfoParser serverUserInfoParser,
    IUserProfileInfo localUserInfo,
    IConfirmationDialog confirmationDialog) : ObjectUnderProfiler, IProfileSelector
{
    private IProfilesSelectorView? view;
    private ProfileSelectedDelegate? profileSelectedCallback;

    public void Show(string serverProfileInfo, bool cancellationAllowed, ProfileSelectedDelegate selectedCallback)
    {
        if (serverUserInfoParser.Decode(serverProfileInfo) is not { } serverUserInfo)
        {
            selectedCallback(true, localUserInfo.userId, "");
            return;
        }
        profileSelectedCallback = selectedCallback;
        if (view is not null)
        {
            view.Show(localUserInfo, cancellationAllowed, serverUserInfo);
            return;
        }
        viewLoader.LoadView(loaded =>
        {
            if (loaded is null)
            {
                Answer(false, null, null);
                return;
            }
            view = loaded;
            view.OnProfileSelectionCancelled += () => Answer(false, null, null);
            view.OnProfileSelected += Confirm;
            view.Show(localUserInfo, cancellationAllowed, serverUserInfo);
        });
    }

    private void Confirm(string selectedUserId, string rejectedUserId) =>
        confirmationDialog.Show("settings/ID_CONFIRM_PROFILE_SECTION", "settings/ID_PROFILE_REPLACE_WARNING", confirmed =>
        {
            if (!confirmed) return;
            Answer(true, selectedUserId, rejectedUserId);
            view?.CloseView();
        });

    private void Answer(bool selected, string? selectedUserId, string? rejectedUserId)
    {
        ProfileSelectedDelegate? callback = profileSelectedCallback;
        profileSelectedCallback = null;
        callback?.Invoke(selected, selectedUserId, rejectedUserId);
    }
}
