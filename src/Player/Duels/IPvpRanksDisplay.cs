/*
 * Shows the ranks of the duel mode through a single call without arguments.
 */
namespace Viruzurive.Player.Duels;

public interface IPvpRanksDisplay
{
    void Show();
}
