/*
 * Tells a request that waits or should be repeated from one that failed; the default is
 * WaitingForNextChunk.
 */
namespace Viruzurive.Game.Metagame.Profile.Server;

public enum ServerRequestResultCode
{
    WaitingForNextChunk = 0,
    RequestShouldBeRepeated = 1,
    Failed = 2,
    CriticalError = 3,
}
