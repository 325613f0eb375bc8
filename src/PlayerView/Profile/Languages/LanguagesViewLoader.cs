/*
 * Loads the language window through the common view loader, for both the settings and the first
 * start.
 */
namespace Viruzurive.PlayerView.Profile.Languages;

public interface ILanguagesViewLoader
{
    void LoadView(Action<ILanguagesView?> loadedCallback);
}

public sealed class LanguagesViewLoader(ComponentLocator location, IGameServicesProvider servicesProvider)
    : ViewLoader<ILanguagesView>(location, servicesProvider, GameData.Metagame),
        ILanguagesViewLoader;
