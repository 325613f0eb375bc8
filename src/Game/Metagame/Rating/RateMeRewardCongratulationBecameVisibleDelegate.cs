/*
 * Callback without arguments that IRateMeRewardCongratulation.Show takes for the moment of
 * becoming visible.
 */
namespace Viruzurive.Game.Metagame.Rating;

public delegate void RateMeRewardCongratulationBecameVisibleDelegate();
