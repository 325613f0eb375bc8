/*
 * Signals a switched account state without carrying it, so handlers must look it up themselves.
 */
namespace Viruzurive.Game.Metagame.Profile.Accounts;

public delegate void SocialNetworkAccountStateSwitchedDelegate();
