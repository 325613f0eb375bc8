/*
 * Reports the outcome of authentication; the error description is declared non-null even on
 * success.
 */
namespace Viruzurive.Game.Metagame.Profile.Server;

public delegate void ServerAuthenticatedDelegate(bool authenticated, string notAuthenticatedErrorDescription);
