/*
 * Moves the player's rank by an amount of glory points; only an increase can report back.
 */
namespace Viruzurive.Player.Duels;

public delegate void RankIncreasedDelegate();

public interface IPvpRank
{
    void Decrease(int currentGloryPointsAmount);
    void Increase(int currentGloryPointsAmount, RankIncreasedDelegate? increasedCallback);
}
