/*
 * Tells how a call ended; GameServerResponseProcessor parses the response only after Success.
 */
namespace Viruzurive.Player.Online;

public enum RpcRequestStatus
{
    Success = 0,
    Failed = 1,
    PacketTooBig = 2,
    LoginProfileChanged = 3,
}
