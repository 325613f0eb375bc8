/*
 * Carries both the old and new level, so handlers can tell a rise from a fall.
 */
namespace Viruzurive.Game.Metagame.Profile.Sections;

public delegate void DefendersBonusLevelChangedDelegate(string bonusId, int oldLevel, int newLevel);
