/*
 * Starts the dialogue for clearing progress; nothing is reported back to the caller.
 */
namespace Viruzurive.Game.Metagame.Profile.Settings;

public interface IClearProgressController
{
    void Activate();
}
