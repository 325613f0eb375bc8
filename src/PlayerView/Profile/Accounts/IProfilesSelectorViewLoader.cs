/*
 * Hands over the profile selection window through a callback whose argument may be null, so
 * callers must cope without a window.
 */
namespace Viruzurive.PlayerView.Profile.Accounts;

public interface IProfilesSelectorViewLoader
{
    void LoadView(Action<IProfilesSelectorView?> loadedCallback);
}
