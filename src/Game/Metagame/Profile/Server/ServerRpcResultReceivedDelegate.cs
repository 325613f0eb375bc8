/*
 * Hands over a remote call's status and response; check the status before reading the response.
 */
namespace Viruzurive.Game.Metagame.Profile.Server;

public delegate void ServerRpcResultReceivedDelegate(RpcRequestStatus status, string response);
