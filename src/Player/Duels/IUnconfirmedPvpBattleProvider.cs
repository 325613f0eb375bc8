/*
 * Holds one battle id at a time, for a battle that still awaits its confirmation.
 */
namespace Viruzurive.Player.Duels;

public interface IUnconfirmedPvpBattleProvider
{
    string unconfirmedBattleId { get; set; }
}
