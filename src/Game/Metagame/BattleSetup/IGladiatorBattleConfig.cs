/*
 * Adds no members, only a type by which GladiatorStarter accepts no other battle's config.
 */
namespace Viruzurive.Game.Metagame.BattleSetup;

public interface IGladiatorBattleConfig : IBattleConfig;
