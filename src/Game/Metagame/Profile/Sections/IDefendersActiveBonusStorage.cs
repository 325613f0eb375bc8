/*
 * Keeps the id of the defenders' one active bonus; the type does not allow null.
 */
namespace Viruzurive.Game.Metagame.Profile.Sections;

public interface IDefendersActiveBonusStorage
{
    string defendersActiveBonusId { get; set; }
}
