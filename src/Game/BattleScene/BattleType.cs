/*
 * Tells the kinds of battle apart, with a fixed number for each.
 */
namespace Viruzurive.Game.BattleScene;

public enum BattleType
{
    PvpAttack = 0,
    PvpDefence = 1,
    OneVsOne = 2,
    Draft = 3,
    Survival = 4,
    Tower = 5,
    Gladiator = 6,
    Normal = 7,
    Colliseum = 8,
    Multiplayer = 9,
}
