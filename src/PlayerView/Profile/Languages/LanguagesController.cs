using Viruzurive.PlayerView.MainScreen;

namespace Viruzurive.PlayerView.Profile.Languages;

/// <summary>Changes the language while the game runs: everything is loaded anew in the new one.</summary>
public sealed class LanguagesController(ILanguagesViewLoader viewLoader, ILanguagesModel model) : ObjectUnderProfiler, ILanguagesController
{
    private ILanguagesView? view;
    private IQuestionDialog? questionDialog;
    private IGameStarter? gameStarter;
    private ISettingsController? settingsController;

    public void SetQuestionDialog(IQuestionDialog dialog) => questionDialog = dialog;
    public void SetGameStarter(IGameStarter starter) => gameStarter = starter;

    public void Activate(ISettingsController? settingsController)
    {
        if (view is not null)
        {
            ShowView(view, settingsController);
            return;
        }
        viewLoader.LoadView(loaded =>
        {
            if (loaded is null) return;
            if (view is null)
            {
                view = loaded;
                view.OnLanguageButtonClicked += OnLanguageChange;
                view.OnCloseButtonClicked += ReturnToSettings;
            }
            ShowView(view, settingsController);
        });
    }

    private void ShowView(ILanguagesView shown, ISettingsController? returnTo)
    {
        settingsController = returnTo;
        shown.SetCurrentLanguage(model.currentLanguage);
        shown.Open();
    }

    private void OnLanguageChange(string language)
    {
        if (language == model.currentLanguage) return;
        questionDialog?.ShowQuestionId("settings/ID_CHANGE_LANGUAGE_QUESTION", accepted =>
        {
            if (!accepted) return;
            settingsController = null;
            model.ChangeLanguage(language);
            view?.CloseInstantly();
            gameStarter?.ReloadGame(GameRegime.CityBuilder);
        });
    }

    private void ReturnToSettings() => settingsController?.Show();
}
