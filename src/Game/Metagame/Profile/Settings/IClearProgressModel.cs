/*
 * Clears the progress on request; it returns no result and takes no callback.
 */
namespace Viruzurive.Game.Metagame.Profile.Settings;

public interface IClearProgressModel
{
    void ClearProgress();
}
