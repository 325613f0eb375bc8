namespace Viruzurive.PlayerView.Profile.Accounts;

public sealed class ProfilesSelectorViewLoader(ComponentLocator location, IGameServicesProvider servicesProvider)
    : ViewLoader<IProfilesSelectorView>(location, servicesProvider, GameData.Metagame),
        IProfilesSelectorViewLoader;
