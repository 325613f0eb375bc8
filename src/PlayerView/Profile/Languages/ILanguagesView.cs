namespace Viruzurive.PlayerView.Profile.Languages;

/// <summary>Offers the game's languages, each by a button.</summary>
public interface ILanguagesView
{
    event Action<string> OnLanguageButtonClicked;
    event Action OnCloseButtonClicked;

    /// <summary>The window has closed, in whatever way.</summary>
    event Action OnViewClosed;

    void SetCurrentLanguage(string currentLanguage);
    void Release();
    void Open();
    void CloseInstantly();
}
