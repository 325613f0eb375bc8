/*
 * Asks where saves are kept; true means on this device only.
 */
namespace Viruzurive.PlayerView.Profile.Cloud;

public delegate void SavesTypeSelectedDelegate(bool localOnly);

public interface ISaveTypeSelector
{
    void Show(SavesTypeSelectedDelegate? selectedCallback);
}
