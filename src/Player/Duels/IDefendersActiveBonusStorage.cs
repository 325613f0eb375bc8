/*
 * Lets callers read and replace the id of the defenders' active bonus.
 */
namespace Viruzurive.Player.Duels;

public interface IDefendersActiveBonusStorage
{
    string defendersActiveBonusId { get; set; }
}
