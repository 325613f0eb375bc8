/*
 * Shows the choice of save type and reports it through a callback that may be null.
 */
namespace Viruzurive.Game.Metagame.Profile.Cloud;

public interface ISaveTypeSelector
{
    void Show(SavesTypeSelectedDelegate? selectedCallback);
}
