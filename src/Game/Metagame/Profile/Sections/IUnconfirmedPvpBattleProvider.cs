/*
 * Holds the id of one unconfirmed battle at a time; a new id replaces the former.
 */
namespace Viruzurive.Game.Metagame.Profile.Sections;

public interface IUnconfirmedPvpBattleProvider
{
    string unconfirmedBattleId { get; set; }
}
