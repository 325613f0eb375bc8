/*
 * Hands over the server's response as undecoded JSON, with a success flag.
 */
namespace Viruzurive.Game.Metagame.Profile.Server;

public delegate void GameServerResponseReceivedDelegate(bool success, string responseJson);
