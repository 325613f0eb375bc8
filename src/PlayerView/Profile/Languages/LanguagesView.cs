/*
 * Turns taps and closing into events for the controller and marks the current language's button.
 */
namespace Viruzurive.PlayerView.Profile.Languages;

public sealed class LanguagesView : Widget, ILanguagesView
{
    public event Action<string>? OnLanguageButtonClicked;
    public event Action? OnCloseButtonClicked;
    public event Action? OnViewClosed;

    /// <summary>The buttons; each object is named after its language.</summary>
    public required IReadOnlyList<Button> languageButtons { get; init; }

    public void SetCurrentLanguage(string currentLanguage)
    {
        // If no button bears the name, none stays marked.
        foreach (Button button in languageButtons)
            button.ShowChosen(button.sceneObject.name == currentLanguage);
    }

    public void OnLanguageButtonClick(string language) => OnLanguageButtonClicked?.Invoke(language);

    public override void Close()
    {
        base.Close();
        // Raised only by Close, so a CloseInstantly from the controller doesn't ask for the
        // settings.
        OnCloseButtonClicked?.Invoke();
    }

    protected override void OnBecameInactive() => OnViewClosed?.Invoke();
}
