/*
 * Takes in conditions one at a time; the contract has no call to remove one.
 */
namespace Viruzurive.Game.Metagame.Pvp;

public interface IPvpOpponentsRangeChanger
{
    void AddChangeCondition(IPvpOpponentsRangeChangeCondition condition);
}
