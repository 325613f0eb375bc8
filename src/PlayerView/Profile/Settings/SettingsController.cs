/*
 * Runs the settings window between the view and the SettingsModel. The setters supply the other
 * services before the window is first shown; Show then gets the view through KeptView, with
 * Subscribe to connect its events and ShowView to fill and open it. Clicks change the model or
 * open something else, and the part of the view that a change affects is drawn again from the
 * model's state.
 */
using Viruzurive.Core.Device;
using Viruzurive.PlayerView.MainScreen;
using Viruzurive.PlayerView.Messages;
using Viruzurive.PlayerView.Messages.Comics;
using Viruzurive.PlayerView.Profile.Languages;

namespace Viruzurive.PlayerView.Profile.Settings;

public sealed class SettingsController(ISettingsViewLoader viewLoader, SettingsModel model, string privacyPolicyPage)
    : MusicSettingsController,
        ISettingsController
{
    private readonly KeptView<ISettingsView> window = new(viewLoader.LoadView);
    private IInfoWidget? infoWidget;
    private IUrlOpener? urlOpener;
    private IWaitDialog? waitDialog;
    private ILanguagesController? languageController;
    private ISelectComicsController? selectComics;
    private IInterpreter? gameInterpreter;
    private IClearProgressController? clearProgressController;
    private IMessageDialog? messageDialog;
    private IGameGuide? gameGuide;

    /// <summary>
    /// The base class may use this only once the view is loaded; before that, window.view is null.
    /// </summary>
    protected override IMusicSettingsView musicSettingsView => window.view!;
    protected override IMusicSettingsModel musicSettingsModel => model;

    public void SetInfoWidget(IInfoWidget widget) => infoWidget = widget;

    public void SetUrlOpener(IUrlOpener opener) => urlOpener = opener;

    public void SetWaitDialog(IWaitDialog dialog) => waitDialog = dialog;

    public void SetLanguagesController(ILanguagesController controller) => languageController = controller;

    public void SetMessageDialog(IMessageDialog dialog) => messageDialog = dialog;

    public void SetHelp(IGameGuide? guide) => gameGuide = guide;

    public void SetSelectComics(ISelectComicsController? controller) => selectComics = controller;

    public void SetClearProgressController(IClearProgressController controller) => clearProgressController = controller;

    public void SetInterpreter(IInterpreter interpreter) => gameInterpreter = interpreter;

    public void Show() => window.Use(ShowView, Subscribe);

    private void Subscribe(ISettingsView loaded)
    {
        loaded.OnRemindersButtonClicked += SwitchReminders;
        loaded.OnLanguageButtonClicked += ChooseLanguage;
        loaded.OnInfoButtonClicked += ShowInfo;
        loaded.OnGDPRButtonClicked += OpenPrivacyPolicy;
        // The field is read at the click, and without a comics controller the click does nothing.
        loaded.OnComicsButtonClicked += () => selectComics?.Activate();
        loaded.OnClearProgressButtonClicked += () => clearProgressController?.Activate();
        loaded.OnCopyUserIdButtonClicked += model.CopyToBuffer;
        loaded.OnHelpButtonClicked += () => gameGuide?.Show();
        loaded.OnPerformSocialNetworkAccountAction += () => model.SwitchSocialNetworkAccountState(ShowSocialNetwork);
        loaded.OnRequireReceiptCheckClicked += SwitchReceipts;
        InitializeMusic();
        // Decided here, while the view is being connected, so SetSelectComics and SetHelp must be
        // called before; a later call would not change the buttons.
        loaded.ShowOffers(selectComics is not null, gameGuide is not null);
    }

    /// <summary>
    /// Fills the view from the model before opening it, so that no old values appear.
    /// </summary>
    private void ShowView(ISettingsView shown)
    {
        shown.SetMusicButton(model.musicStatus);
        shown.SetSoundsButton(model.soundsStatus);
        shown.SetRemindersButton(model.remindersAllowed);
        shown.SetCurrentLanguage(model.currentLanguage);
        ShowSocialNetwork();
        ShowReceipts();
        shown.Open();
    }

    private void SwitchReminders()
    {
        model.SwitchReminders();
        // Reads the state back from the model instead of assuming that the switch worked.
        window.view?.SetRemindersButton(model.remindersAllowed);
    }

    /// <summary>
    /// Also serves as the callback of SwitchSocialNetworkAccountState, and does nothing without a
    /// view.
    /// </summary>
    private void ShowSocialNetwork() => window.view?.SetUserSocialNetworkState(model.socialNetworkId, model.socialNetworkUserName);

    private void ShowReceipts() => window.view?.ShowReceiptRequiredItem(model.platformMarketSupportsReceipts, model.userNeedsReceipts);

    private void ChooseLanguage()
    {
        window.view?.Close();
        languageController?.Activate(this);
    }

    private void ShowInfo()
    {
        if (gameInterpreter is null)
            return;
        // Replace, unlike string.Format, leaves any other braces in the translated text alone:
        // "Version {0}" with 1.2 gives "Version 1.2".
        string text = gameInterpreter.Translate("settings/ID_INFO_TEXT").Replace("{0}", model.gameVersion, StringComparison.Ordinal);
        infoWidget?.ShowWithText(gameInterpreter.Translate("settings/ID_INFO_HEADER"), text);
    }

    private void OpenPrivacyPolicy()
    {
        // The checks run from left to right, and the last one opens the page. A missing opener, an
        // address it can't open or a failed opening leads to the message.
        if (urlOpener is null || !urlOpener.CanOpenUrl(privacyPolicyPage) || !urlOpener.OpenUrl(privacyPolicyPage))
            messageDialog?.ShowMessageId("gdrp/ID_CANNOT_OPEN_PRIVACY_URL", null);
    }

    private void SwitchReceipts()
    {
        model.SwitchUserNeedsReceiptsState();
        ShowReceipts();
    }
}
