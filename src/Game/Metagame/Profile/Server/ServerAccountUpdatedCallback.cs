/*
 * Reports whether the account update succeeded, with a message in either case.
 */
namespace Viruzurive.Game.Metagame.Profile.Server;

public delegate void ServerAccountUpdatedCallback(bool success, string message);
