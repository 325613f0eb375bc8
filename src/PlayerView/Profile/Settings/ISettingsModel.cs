using Viruzurive.PlayerView.Profile.Accounts;

namespace Viruzurive.PlayerView.Profile.Settings;

public interface ISettingsModel
{
    string gameVersion { get; }
    string currentLanguage { get; }

    /// <summary>The name of the network that the profile can be linked with; none without one.</summary>
    string? socialNetworkId { get; }
    string? socialNetworkUserName { get; }
    bool platformMarketSupportsReceipts { get; }
    bool userNeedsReceipts { get; }
    void SwitchUserNeedsReceiptsState();
    void SwitchSocialNetworkAccountState(SocialNetworkAccountStateSwitchedDelegate switchedCallback);
    void CopyToBuffer(string stringToCopy);
}
