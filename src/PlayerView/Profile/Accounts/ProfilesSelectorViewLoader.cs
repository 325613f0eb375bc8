/*
 * Loads the profile selection window for the metagame; the class only passes its location and
 * services to ViewLoader, which does the work.
 */
namespace Viruzurive.PlayerView.Profile.Accounts;

public interface IProfilesSelectorViewLoader
{
    void LoadView(Action<IProfilesSelectorView?> loadedCallback);
}

public sealed class ProfilesSelectorViewLoader(ComponentLocator location, IGameServicesProvider servicesProvider)
    : ViewLoader<IProfilesSelectorView>(location, servicesProvider, GameData.Metagame),
        IProfilesSelectorViewLoader;
