/*
 * Carries the current total of unwatched battles, not the difference from the former.
 */
namespace Viruzurive.Game.Metagame.Profile.Sections;

public delegate void UnwatchedBattlesAmountChangedDelegate(int currentAmount);
