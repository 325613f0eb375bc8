/*
 * Signals a changed session end without carrying the new time.
 */
namespace Viruzurive.Game.Metagame.Economy.ReturnersGifts;

public delegate void ReturnersGiftsSessionEndTimeChangedDelegate();
