/*
 * Declares the step that actually clears the player's progress.
 */
namespace Viruzurive.PlayerView.Profile.Settings;

public interface IClearProgressModel
{
    void ClearProgress();
}
