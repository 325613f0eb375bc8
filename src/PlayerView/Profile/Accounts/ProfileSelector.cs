/*
 * Asks the player to choose one of two profiles and passes the result to the caller's callback.
 * Show decodes the other profile's card and, if there is none, answers at once with the local
 * profile and opens no window. Otherwise it keeps the callback and shows the window, whose choice
 * must pass a confirmation dialog first. A cancelled or missing window answers that nothing was
 * chosen.
 */
namespace Viruzurive.PlayerView.Profile.Accounts;

/// <param name="selected">False when the player chose none.</param>
public delegate void ProfileSelectedDelegate(bool selected, string? selectedUserId, string? rejectedUserId);

/// <summary>Lets the player choose between the profile on this device and another one.</summary>
public interface IProfileSelector
{
    /// <param name="serverProfileInfo">The other profile's card as JSON; empty when there is none.</param>
    void Show(string serverProfileInfo, bool cancellationAllowed, ProfileSelectedDelegate selectedCallback);
}

public sealed class ProfileSelector(
    IProfilesSelectorViewLoader viewLoader,
    IServerUserProfileInfoParser serverUserInfoParser,
    IUserProfileInfo localUserInfo,
    IConfirmationDialog confirmationDialog
) : ObjectUnderProfiler, IProfileSelector
{
    private readonly KeptView<IProfilesSelectorView> window = new(viewLoader.LoadView);
    /// <summary>
    /// The callback that still awaits an answer; null when none does.
    /// </summary>
    private ProfileSelectedDelegate? profileSelectedCallback;

    public void Show(string serverProfileInfo, bool cancellationAllowed, ProfileSelectedDelegate selectedCallback)
    {
        if (serverUserInfoParser.Decode(serverProfileInfo) is not { } serverUserInfo)
        {
            // Counts as a choice although the player was asked nothing, so the caller can go on
            // with the local profile.
            selectedCallback(true, localUserInfo.userId, "");
            return;
        }
        profileSelectedCallback = selectedCallback;
        window.Use(
            shown => shown.Show(localUserInfo, cancellationAllowed, serverUserInfo),
            Connect,
            missing: () => Answer(false, null, null)
        );
    }

    /// <summary>
    /// The handlers capture no callback of their own. They go through Answer, which reads the
    /// current one, so they also serve a later Show.
    /// </summary>
    private void Connect(IProfilesSelectorView loaded)
    {
        loaded.OnProfileSelectionCancelled += () => Answer(false, null, null);
        loaded.OnProfileSelected += Confirm;
    }

    /// <summary>
    /// A refusal answers nothing: the callback stays pending and the selection window stays open
    /// for another choice.
    /// </summary>
    private void Confirm(string selectedUserId, string rejectedUserId) =>
        confirmationDialog.Show("settings/ID_CONFIRM_PROFILE_SECTION", "settings/ID_PROFILE_REPLACE_WARNING", confirmed =>
        {
            if (!confirmed)
                return;
            Answer(true, selectedUserId, rejectedUserId);
            // CloseView rather than Close, which would report a cancellation after the choice.
            window.view?.CloseView();
        });

    private void Answer(bool selected, string? selectedUserId, string? rejectedUserId)
    {
        ProfileSelectedDelegate? callback = profileSelectedCallback;
        // Cleared before the call, so a second answer finds nothing to call, and a callback that
        // calls Show again doesn't lose its new callback.
        profileSelectedCallback = null;
        callback?.Invoke(selected, selectedUserId, rejectedUserId);
    }
}
