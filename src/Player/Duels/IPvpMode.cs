/*
 * Switches the duel mode on and tells listeners about it through an event.
 */
namespace Viruzurive.Player.Duels;

public interface IPvpMode
{
    event Action OnActivated;

    void Activate();
}
