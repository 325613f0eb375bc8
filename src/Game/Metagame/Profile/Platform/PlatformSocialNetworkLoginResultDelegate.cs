/*
 * Reports a login's result; name and id may be null, so handlers must check both.
 */
namespace Viruzurive.Game.Metagame.Profile.Platform;

public delegate void PlatformSocialNetworkLoginResultDelegate(bool loggedIn, string? socialUserName, string? socialUserId);
