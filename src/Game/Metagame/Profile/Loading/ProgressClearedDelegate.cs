/*
 * Signals that the progress was cleared; it carries no success flag.
 */
namespace Viruzurive.Game.Metagame.Profile.Loading;

public delegate void ProgressClearedDelegate();
