/*
 * Tells how a remote call ended; Success is zero, so an unset status reads as success.
 */
namespace Viruzurive.Game.Metagame.Profile.Server;

public enum RpcRequestStatus
{
    Success = 0,
    Failed = 1,
    PacketTooBig = 2,
    LoginProfileChanged = 3,
}
