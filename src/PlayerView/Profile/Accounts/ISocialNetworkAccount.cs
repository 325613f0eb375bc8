namespace Viruzurive.PlayerView.Profile.Accounts;

public delegate void SocialNetworkAccountStateSwitchedDelegate();

/// <summary>The account that the profile is linked to, as the settings show it.</summary>
public interface ISocialNetworkAccount
{
    /// <summary>The name of the network that the profile can be linked with; empty when there is none.</summary>
    string networkName { get; }

    /// <summary>The name of the linked account's owner; none when no account is linked.</summary>
    string? userName { get; }

    /// <param name="silent">Whether to skip the question to the player.</param>
    /// <param name="switchedCallback">Called when a link has been made.</param>
    void SwitchState(bool silent, SocialNetworkAccountStateSwitchedDelegate? switchedCallback);
}
