/*
 * Switches a mode on through Activate and lets listeners follow through OnActivated.
 */
namespace Viruzurive.Game.Metagame.Pvp;

public interface IPvpMode
{
    event Action OnActivated;

    void Activate();
}
