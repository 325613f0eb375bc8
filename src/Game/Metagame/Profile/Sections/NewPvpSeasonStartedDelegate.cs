/*
 * Carries the number of the season that has started.
 */
namespace Viruzurive.Game.Metagame.Profile.Sections;

public delegate void NewPvpSeasonStartedDelegate(int seasonNo);
