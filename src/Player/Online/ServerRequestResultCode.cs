/*
 * Sorts outcomes for the caller; GameServerResponseProcessor gives CriticalError for login and
 * session changes.
 */
namespace Viruzurive.Player.Online;

public enum ServerRequestResultCode
{
    WaitingForNextChunk = 0,
    RequestShouldBeRepeated = 1,
    Failed = 2,
    CriticalError = 3,
}
