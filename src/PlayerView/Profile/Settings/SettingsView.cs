/*
 * Shows the settings and turns clicks into events, leaving the decisions to its subscribers.
 * Setters push state into the controls, while the public click methods are what the buttons call.
 * Two things are handled here without a subscriber: the full-screen switch, which talks to Screen
 * directly once SetScreen has run, and the label that confirms a copied user id.
 */
using Viruzurive.Engine.Screens;

namespace Viruzurive.PlayerView.Profile.Settings;

public sealed class SettingsView : MusicSettingsWidget, ISettingsView
{
    /// <summary>
    /// Kept besides the label because the copy event has to carry the bare id; it is empty until
    /// SetUserID runs.
    /// </summary>
    private string userId = "";

    public event Action? OnRemindersButtonClicked;
    public event Action? OnLanguageButtonClicked;
    public event Action? OnInfoButtonClicked;
    public event Action? OnGDPRButtonClicked;
    public event Action? OnComicsButtonClicked;
    public event Action? OnHelpButtonClicked;
    public event Action? OnClearProgressButtonClicked;
    public event Action<string>? OnCopyUserIdButtonClicked;
    public event Action? OnRequireReceiptCheckClicked;

    /// <summary>
    /// Subscriptions go straight to the account row, so the view holds no handler list of its own
    /// for this event.
    /// </summary>
    public event Action OnPerformSocialNetworkAccountAction
    {
        add => socialNetworkItem.OnPerformSocialNetworkAccountAction += value;
        remove => socialNetworkItem.OnPerformSocialNetworkAccountAction -= value;
    }

    public required SwitchableButton remindersButton { get; init; }
    public required SwitchableButton fullScreenButton { get; init; }
    public required Button languageButton { get; init; }
    public required LocalizedText languageButtonText { get; init; }
    public required LocalizedText userIdLabel { get; init; }
    public required SceneObject userIdCopiedLabel { get; init; }
    public required SocialNetworkItem socialNetworkItem { get; init; }
    public required ReceiptRequiredItem receiptItem { get; init; }
    public required SceneObject comicsButton { get; init; }
    public required SceneObject helpButton { get; init; }

    public void SetUserID(string userId)
    {
        this.userId = userId;
        userIdLabel.SetParameter("USERID", userId);
    }

    public void SetScreen(Screen? screen)
    {
        // Without a screen the switch is hidden and nothing below gets connected.
        fullScreenButton.sceneObject.active = screen is not null;
        if (screen is null)
            return;
        fullScreenButton.button.clicked = screen.SwitchFullScreen;
        // The same method is named in both actions, so the second one removes exactly what the
        // first one added.
        Listen(() => screen.OnFullScreenSwitched += ShowFullScreen, () => screen.OnFullScreenSwitched -= ShowFullScreen);
        // The event only reports later switches, so the present state has to be drawn once by
        // hand.
        ShowFullScreen(screen.isFullScreen);
    }

    public void ShowOffers(bool comics, bool guide) => (comicsButton.active, helpButton.active) = (comics, guide);

    public void SetRemindersButton(bool? allowed)
    {
        // Null hides the button. It also falls through to MakeOff below, which then works on a
        // hidden control.
        remindersButton.sceneObject.active = allowed is not null;
        if (allowed == true)
            remindersButton.MakeOn();
        else
            remindersButton.MakeOff();
    }

    public void SetCurrentLanguage(string currentLanguage)
    {
        // The language goes into the key unchanged: "en" gives "settings/ID_en_NAME", so a text
        // with exactly that key must exist.
        languageButtonText.key = $"settings/ID_{currentLanguage}_NAME";
        languageButton.interactable = true;
    }

    public void SetUserSocialNetworkState(string? socialNetworkId, string? userSocialNetworkName) =>
        socialNetworkItem.FillWith(socialNetworkId, userSocialNetworkName);

    public void ShowReceiptRequiredItem(bool visible, bool active) => receiptItem.Show(visible, active);

    public void ShowUserIdCopiedLabel() => userIdCopiedLabel.active = true;

    public void HideUserIdCopiedLabel() => userIdCopiedLabel.active = false;

    public void OnRemindersButtonClick() => OnRemindersButtonClicked?.Invoke();

    public void OnLanguageButtonClick() => OnLanguageButtonClicked?.Invoke();

    public void OnInfoButtonClick() => OnInfoButtonClicked?.Invoke();

    public void OnGDPRButtonClick() => OnGDPRButtonClicked?.Invoke();

    public void OnComicsButtonClick() => OnComicsButtonClicked?.Invoke();

    public void OnHelpButtonClick() => OnHelpButtonClicked?.Invoke();

    public void OnClearProgressButtonClick() => OnClearProgressButtonClicked?.Invoke();

    public void RequireRecipeItemClick() => OnRequireReceiptCheckClicked?.Invoke();

    public void OnCopyUserIdButtonClick()
    {
        // Subscribers get the id first and do the copying; the label is shown afterwards even when
        // nobody is subscribed.
        OnCopyUserIdButtonClicked?.Invoke(userId);
        ShowUserIdCopiedLabel();
    }

    /// <summary>
    /// Clears the confirmation left from an earlier visit, since nothing else in the view hides the
    /// label.
    /// </summary>
    protected override void OnBecameActive() => HideUserIdCopiedLabel();

    private void ShowFullScreen(bool isFull)
    {
        if (isFull)
            fullScreenButton.MakeOn();
        else
            fullScreenButton.MakeOff();
    }
}
