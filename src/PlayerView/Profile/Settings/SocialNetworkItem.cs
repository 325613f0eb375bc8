/*
 * Shows which social network the profile can be linked with and whether it is linked. FillWith
 * works out the whole row from two strings, so it can be called again after each change. A click
 * on the button is only reported through the event; the row itself changes at the next FillWith.
 */
using Viruzurive.Core.Lifetime;

namespace Viruzurive.PlayerView.Profile.Settings;

/// <summary>The row of the account that the profile is linked with.</summary>
public sealed class SocialNetworkItem : ComponentUnderProfiler
{
    public event Action? OnPerformSocialNetworkAccountAction;

    public required LocalizedText socialNetworkHeaderLabelParams { get; init; }
    public required Button actionButton { get; init; }
    public required LocalizedText socialNetworkButtonLabel { get; init; }
    public required Label userSocialNetworkNameLabel { get; init; }
    public required SceneObject userSocialNetworkNotConnectedLabel { get; init; }

    public void FillWith(string? socialNetworkId, string? userSocialNetworkName)
    {
        // Null and empty both mean no network: the row is hidden and its texts keep their former
        // values.
        sceneObject.active = !string.IsNullOrEmpty(socialNetworkId);
        if (string.IsNullOrEmpty(socialNetworkId))
            return;
        // The header and the button caption are separate texts, so each needs the network's name.
        socialNetworkHeaderLabelParams.SetParameter("NETWORK_ID", socialNetworkId);
        socialNetworkButtonLabel.SetParameter("NETWORK_ID", socialNetworkId);
        // An empty user name counts as not linked, just like null. With "Ann" the name is shown
        // and the button hidden; with "" the "not connected" text and the button are shown.
        bool linked = !string.IsNullOrEmpty(userSocialNetworkName);
        userSocialNetworkNameLabel.text = userSocialNetworkName ?? "";
        userSocialNetworkNameLabel.sceneObject.active = linked;
        userSocialNetworkNotConnectedLabel.active = !linked;
        socialNetworkButtonLabel.key = linked ? "default/ID_DISCONNECT_SOCIAL_NETWORK_BUTTON" : "default/ID_CONNECT_SOCIAL_NETWORK_BUTTON";
        // A linked account can't be unlinked, and a lost one can be linked again.
        actionButton.sceneObject.active = !linked;
    }

    public void ActionButtonClicked() => OnPerformSocialNetworkAccountAction?.Invoke();
}
