/*
 * Moves a rank down or up from the current glory points; only the increase takes a callback, and
 * that may be null.
 */
namespace Viruzurive.Game.Metagame.Pvp;

public delegate void RankIncreasedDelegate();

public interface IPvpRank
{
    void Decrease(int currentGloryPointsAmount);
    void Increase(int currentGloryPointsAmount, RankIncreasedDelegate? increasedCallback);
}
