/*
 * Checks for a lost account connection when the event runs, and lets the player restore it through
 * IRemoteSaves.
 */
using Viruzurive.PlayerView.MainScreen.AutoEvents;

namespace Viruzurive.PlayerView.Profile.Cloud;

/// <summary>Offers to sign in again when the profile's account has been lost.</summary>
public sealed class AuthenticateSocialNetworkAutoEvent(
    IWidgetsStatusProvider widgetsStatusProvider,
    IRemoteSaves remoteSaves,
    IQuestionDialog questionDialog
) : MetagameAutoEvent(widgetsStatusProvider)
{
    protected override void RunEvent()
    {
        if (!remoteSaves.connectionLost)
        {
            // Each path ends in OnEventShown: here at once, below after a refusal or after the
            // attempt to reconnect, even if that fails.
            OnEventShown();
            return;
        }
        questionDialog.ShowQuestionId("remote_saves/ID_RESTORE_SOCIAL_NETWORK_CONNECTION", accepted =>
        {
            if (accepted)
                remoteSaves.RestoreConnectionWithCloud(OnEventShown);
            else
                OnEventShown();
        });
    }
}
