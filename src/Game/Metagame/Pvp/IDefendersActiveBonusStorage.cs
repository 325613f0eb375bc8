/*
 * Read and write access to a single bonus id, kept as a string.
 */
namespace Viruzurive.Game.Metagame.Pvp;

public interface IDefendersActiveBonusStorage
{
    string defendersActiveBonusId { get; set; }
}
