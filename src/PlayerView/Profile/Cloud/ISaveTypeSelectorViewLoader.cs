/*
 * Delivers the view through a callback, which must handle null.
 */
namespace Viruzurive.PlayerView.Profile.Cloud;

public interface ISaveTypeSelectorViewLoader
{
    void LoadView(Action<ISaveTypeSelectorView?> loadedCallback);
}
