/*
 * Tells which regime's list of top players was opened.
 */
namespace Viruzurive.Game.Metagame.Profile.Records;

public delegate void TopPlayersListOpenedDelegate(string regimeId);
