/*
 * Delivers the save type selector view through a callback, which must be ready for null.
 */
namespace Viruzurive.Game.Metagame.Profile.Cloud;

public interface ISaveTypeSelectorViewLoader
{
    void LoadView(Action<ISaveTypeSelectorView?> loadedCallback);
}
