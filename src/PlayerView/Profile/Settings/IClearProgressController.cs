/*
 * Declares the single action that starts the clearing of progress.
 */
namespace Viruzurive.PlayerView.Profile.Settings;

public interface IClearProgressController
{
    void Activate();
}
