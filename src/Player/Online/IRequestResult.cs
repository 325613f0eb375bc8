/*
 * Pairs a result code with JSON, which GameServerResponseProcessor fills only for NO_ERROR.
 */
namespace Viruzurive.Player.Online;

public interface IRequestResult
{
    ServerRequestResultCode code { get; }
    string json { get; }
}
