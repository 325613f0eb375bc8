/*
 * Reports that a deep entrance check is over and whether a reward was applied.
 */
namespace Viruzurive.Game.Metagame.Products.DeepLinks;

public delegate void DeepEntranceCheckedDelegate(bool rewardApplied);
