/*
 * Callback for an increased rank; it carries neither the old nor the new one.
 */
namespace Viruzurive.Game.Metagame.Pvp;

public delegate void RankIncreasedDelegate();
