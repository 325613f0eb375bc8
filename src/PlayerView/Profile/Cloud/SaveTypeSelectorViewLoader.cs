namespace Viruzurive.PlayerView.Profile.Cloud;

public sealed class SaveTypeSelectorViewLoader(ComponentLocator location, IGameServicesProvider servicesProvider)
    : ViewLoader<ISaveTypeSelectorView>(location, servicesProvider, GameData.Metagame),
        ISaveTypeSelectorViewLoader;
