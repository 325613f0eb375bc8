namespace Viruzurive.PlayerView.Profile.Languages;

public sealed class LanguagesViewLoader(ComponentLocator location, IGameServicesProvider servicesProvider)
    : ViewLoader<ILanguagesView>(location, servicesProvider, GameData.Metagame),
        ILanguagesViewLoader;
