/*
 * Adds no members: the type alone tells these configurations apart.
 */
namespace Viruzurive.Metagame.BattleSetup;

public interface IGladiatorBattleConfig : IBattleConfig;
