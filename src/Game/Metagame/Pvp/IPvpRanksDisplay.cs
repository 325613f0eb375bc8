/*
 * A single request, without arguments or result, to show the ranks.
 */
namespace Viruzurive.Game.Metagame.Pvp;

public interface IPvpRanksDisplay
{
    void Show();
}
