/*
 * Backs the settings screen with values read from the device, market, account and reminder
 * services. All getters declared here except the version ask their service on each read, so a
 * switch shows up at the next read without any copy to refresh. The account, market and reminder
 * services may be null: their getters then give null or false, and their switches do nothing.
 */
using Viruzurive.Core.Device;
using Viruzurive.Engine.Frames;
using Viruzurive.Player.Shop;
using Viruzurive.PlayerView.Messages.Reminders;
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

public sealed class SettingsModel(
    IAudioPlayer audioPlayer,
    ILocalizationTuner localizationTuner,
    ISocialNetworkAccount? socialNetworkAccount,
    IMarketService? marketService,
    INotificationAuthorizationStatus? reminders,
    IGameVersion version
) : MusicSettingsModel(audioPlayer), ISettingsModel
{
    /// <summary>
    /// Built once with the model: a current version of "1.2" reads "1.2R".
    /// </summary>
    public string gameVersion { get; } = version.current + "R";
    public string currentLanguage => localizationTuner.currentLanguage;
    /// <summary>
    /// Null means there is no reminder service, which SettingsView.SetRemindersButton turns into a
    /// hidden button; false only means switched off.
    /// </summary>
    public bool? remindersAllowed => reminders?.authorized;
    public string? socialNetworkId => socialNetworkAccount?.networkName;
    public string? socialNetworkUserName => socialNetworkAccount?.userName;
    public bool platformMarketSupportsReceipts => marketService?.supportsCustomEmailReceipts ?? false;
    public bool userNeedsReceipts => marketService?.userNeedsCustomEmailReceipts ?? false;

    public void SwitchReminders() => reminders?.SetAuthorized(!reminders.authorized);

    public void SwitchUserNeedsReceiptsState() => marketService?.SwitchUserNeedsReceiptsState();

    /// <summary>
    /// Without an account the whole call is skipped, so switchedCallback isn't called either.
    /// </summary>
    public void SwitchSocialNetworkAccountState(SocialNetworkAccountStateSwitchedDelegate switchedCallback) =>
        socialNetworkAccount?.SwitchState(false, switchedCallback);

    public void CopyToBuffer(string stringToCopy) => World.current.clipboard.text = stringToCopy;
}
