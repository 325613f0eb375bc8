/*
 * Holds the id of one battle, which callers can both read and replace.
 */
namespace Viruzurive.Game.Metagame.Pvp;

public interface IUnconfirmedPvpBattleProvider
{
    string unconfirmedBattleId { get; set; }
}
