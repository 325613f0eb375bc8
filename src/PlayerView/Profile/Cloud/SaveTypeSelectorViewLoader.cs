/*
 * Loads the save type window through the common view loader; SaveTypeSelector takes a null view as
 * an answer for local saves.
 */
namespace Viruzurive.PlayerView.Profile.Cloud;

public interface ISaveTypeSelectorViewLoader
{
    void LoadView(Action<ISaveTypeSelectorView?> loadedCallback);
}

public sealed class SaveTypeSelectorViewLoader(ComponentLocator location, IGameServicesProvider servicesProvider)
    : ViewLoader<ISaveTypeSelectorView>(location, servicesProvider, GameData.Metagame),
        ISaveTypeSelectorViewLoader;
