using Viruzurive.Engine.Screens;

namespace Viruzurive.PlayerView.Profile.Settings;

public interface ISettingsView : IMusicSettingsView
{
    event Action OnRemindersButtonClicked;
    event Action OnLanguageButtonClicked;
    event Action OnInfoButtonClicked;
    event Action OnGDPRButtonClicked;
    event Action OnComicsButtonClicked;
    event Action OnHelpButtonClicked;
    event Action OnClearProgressButtonClicked;

    /// <summary>Raised when the player copies his id, which is the argument.</summary>
    event Action<string> OnCopyUserIdButtonClicked;
    event Action OnPerformSocialNetworkAccountAction;
    event Action OnRequireReceiptCheckClicked;

    void SetUserID(string userId);

    /// <summary>Connects the switch for full screen, which follows the keys for it, too. Without a screen there is none.</summary>
    void SetScreen(Screen? screen);

    /// <summary>Hides the buttons of what this installation doesn't have.</summary>
    void ShowOffers(bool comics, bool guide);

    /// <param name="allowed">Whether the player gets reminders; null where there are none.</param>
    void SetRemindersButton(bool? allowed);
    void SetCurrentLanguage(string currentLanguage);
    void SetUserSocialNetworkState(string? socialNetworkId, string? userSocialNetworkName);
    void ShowReceiptRequiredItem(bool visible, bool active);
    void Open();
    void Close();
}
