/*
 * Takes in conditions which, once satisfied, should change the range of opponents.
 */
namespace Viruzurive.Player.Duels;

public interface IPvpOpponentsRangeChanger
{
    void AddChangeCondition(IPvpOpponentsRangeChangeCondition condition);
}
