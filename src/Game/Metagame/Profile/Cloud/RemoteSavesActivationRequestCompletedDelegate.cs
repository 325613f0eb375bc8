/*
 * Signals that an activation request has ended, without telling how it ended.
 */
namespace Viruzurive.Game.Metagame.Profile.Cloud;

public delegate void RemoteSavesActivationRequestCompletedDelegate();
