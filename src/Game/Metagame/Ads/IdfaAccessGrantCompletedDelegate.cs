/*
 * Hands an access status to whoever waits for the answer.
 */
namespace Viruzurive.Game.Metagame.Ads;

public delegate void IdfaAccessGrantCompletedDelegate(IdfaAccessStatus accessStatus);
