/*
 * Signals a new highest tower level without carrying it; handlers must read it elsewhere.
 */
namespace Viruzurive.Game.Metagame.Profile.Sections;

public delegate void TowerNewMaxLevelAchievedDelegate();
