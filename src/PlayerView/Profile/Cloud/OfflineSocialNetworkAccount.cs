/*
 * Turns the settings' account switch into a call of IRemoteSaves.LoadSave. The callback waits in a
 * field until the account is linked.
 */
using Viruzurive.PlayerView.Profile.Accounts;

namespace Viruzurive.PlayerView.Profile.Cloud;

/// <summary>The account that keeps the saves, as the settings show it. The player can link it, but not unlink it.</summary>
public sealed class OfflineSocialNetworkAccount(IRemoteSaves remoteSaves) : ObjectUnderProfiler, ISocialNetworkAccount
{
    private SocialNetworkAccountStateSwitchedDelegate? switchedCallback;

    public string networkName => remoteSaves.cloudServiceName;
    public string? userName => remoteSaves.userCloudAccountName;

    public void SwitchState(bool silent, SocialNetworkAccountStateSwitchedDelegate? switchedCallback)
    {
        // Does nothing, and doesn't call back, when there is no service or the account is already
        // linked.
        if (!remoteSaves.available || remoteSaves.activated)
            return;
        this.switchedCallback = switchedCallback;
        remoteSaves.LoadSave(false, true, userProfileReplaced =>
        {
            // Nothing replaced and still not activated means that the sign-in or the reading
            // failed, so the switch isn't reported.
            if (!userProfileReplaced && !remoteSaves.activated)
                return;
            SocialNetworkAccountStateSwitchedDelegate? callback = this.switchedCallback;
            // Emptied before the call, so it can't run twice. After a replaced profile it is
            // dropped without a call.
            this.switchedCallback = null;
            if (!userProfileReplaced)
                callback?.Invoke();
        });
    }
}
