using Viruzurive.Core.Device;

namespace Viruzurive.PlayerView.Profile.Languages;

/// <summary>
/// Lets the player choose his language at the very first start, before anything is loaded. The window changes to it at each tap.
/// </summary>
public sealed class StartupLanguageSelector : ObjectUnderProfiler
{
    public void SelectLanguage(IGameServicesProvider servicesProvider, Action? selectedCallback)
    {
        ILocalizationTuner tuner = servicesProvider.Require<ILocalizationTuner>();
        new LanguagesViewLoader(new LanguagesComponentsLocator().viewLocation, servicesProvider).LoadView(view =>
        {
            if (view is null)
            {
                selectedCallback?.Invoke();
                return;
            }
            view.SetCurrentLanguage(tuner.currentLanguage);
            view.OnLanguageButtonClicked += language =>
            {
                tuner.ChangeLanguage(language);
                view.SetCurrentLanguage(language);
            };
            view.OnViewClosed += () =>
            {
                view.Release();
                selectedCallback?.Invoke();
            };
            view.Open();
        });
    }
}
