/*
 * Runs the language window opened from the settings. A tap on another language leads to a
 * question, and only a yes changes the language and reloads the game; closing the window leads
 * back to the settings. The question dialog and game starter are set separately and have to be
 * there before Activate is used.
 */
using Viruzurive.PlayerView.MainScreen;

namespace Viruzurive.PlayerView.Profile.Languages;

public interface ILanguagesController
{
    /// <param name="settingsController">The settings to which the player returns if he chose no other language.</param>
    void Activate(ISettingsController? settingsController);
}

/// <summary>Changes the language while the game runs: everything is loaded anew in the new one.</summary>
public sealed class LanguagesController(ILanguagesViewLoader viewLoader, ILanguagesModel model) : ObjectUnderProfiler, ILanguagesController
{
    private readonly KeptView<ILanguagesView> window = new(viewLoader.LoadView);
    private IQuestionDialog? questionDialog;
    private IGameStarter? gameStarter;
    private ISettingsController? settingsController;

    public void SetQuestionDialog(IQuestionDialog dialog) => questionDialog = dialog;

    public void SetGameStarter(IGameStarter starter) => gameStarter = starter;

    public void Activate(ISettingsController? settingsController) =>
        window.Use(
            shown => ShowView(shown, settingsController),
            loaded =>
            {
                loaded.OnLanguageButtonClicked += OnLanguageChange;
                loaded.OnCloseButtonClicked += ReturnToSettings;
            }
        );

    private void ShowView(ILanguagesView shown, ISettingsController? returnTo)
    {
        // Replaced at each opening, so null from the caller means that closing leads nowhere.
        settingsController = returnTo;
        shown.SetCurrentLanguage(model.currentLanguage);
        shown.Open();
    }

    private void OnLanguageChange(string language)
    {
        // The current language needs no reload, so a tap on it is ignored and the window stays
        // open.
        if (language == model.currentLanguage)
            return;
        questionDialog?.ShowQuestionId("settings/ID_CHANGE_LANGUAGE_QUESTION", accepted =>
        {
            if (!accepted)
                return;
            // Forgotten before the window closes, so that the settings can't reappear while the
            // game reloads.
            settingsController = null;
            // Has to come before ReloadGame, which loads everything in the language set by then.
            model.ChangeLanguage(language);
            window.view?.CloseInstantly();
            gameStarter?.ReloadGame(GameRegime.CityBuilder);
        });
    }

    private void ReturnToSettings() => settingsController?.Show();
}
