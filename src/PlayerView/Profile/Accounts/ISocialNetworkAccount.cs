namespace Viruzurive.PlayerView.Profile.Accounts;

public delegate void SocialNetworkAccountStateSwitchedDelegate();

/// <summary>The account that the profile is linked to, as the settings show it.</summary>
public interface ISocialNetworkAccount
{
    /// <summary>Empty when there is none to link with.</summary>
    string networkName { get; }

    /// <summary>None when no account is linked.</summary>
    string? userName { get; }

    /// <param name="silent">Whether to skip the question to the player.</param>
    /// <param name="switchedCallback">Called when a link has been made.</param>
    void SwitchState(bool silent, SocialNetworkAccountStateSwitchedDelegate? switchedCallback);
}
