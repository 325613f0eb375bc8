/*
 * Delivers the profiles selector view through a callback, which must be ready for null.
 */
namespace Viruzurive.Game.Metagame.Profile.Accounts;

public interface IProfilesSelectorViewLoader
{
    void LoadView(Action<IProfilesSelectorView?> loadedCallback);
}
