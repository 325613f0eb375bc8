using Viruzurive.Core.Device;
using Viruzurive.Engine.Frames;
using Viruzurive.Player.Shop;
using Viruzurive.PlayerView.Profile.Accounts;

namespace Viruzurive.PlayerView.Profile.Settings;

public sealed class SettingsModel(
    IAudioPlayer audioPlayer,
    ILocalizationTuner localizationTuner,
    ISocialNetworkAccount? socialNetworkAccount,
    IMarketService? marketService,
    IGameVersion version
) : MusicSettingsModel(audioPlayer), ISettingsModel
{
    public string gameVersion { get; } = version.current + "R";
    public string currentLanguage => localizationTuner.currentLanguage;
    public string? socialNetworkId => socialNetworkAccount?.networkName;
    public string? socialNetworkUserName => socialNetworkAccount?.userName;
    public bool platformMarketSupportsReceipts => marketService?.supportsCustomEmailReceipts ?? false;
    public bool userNeedsReceipts => marketService?.userNeedsCustomEmailReceipts ?? false;

    public void SwitchUserNeedsReceiptsState() => marketService?.SwitchUserNeedsReceiptsState();

    public void SwitchSocialNetworkAccountState(SocialNetworkAccountStateSwitchedDelegate switchedCallback) =>
        socialNetworkAccount?.SwitchState(false, switchedCallback);

    public void CopyToBuffer(string stringToCopy) => World.current.clipboard.text = stringToCopy;
}
