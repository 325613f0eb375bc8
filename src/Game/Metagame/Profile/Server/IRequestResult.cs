/*
 * Pairs a request's result code with its JSON, which is still to be decoded.
 */
namespace Viruzurive.Game.Metagame.Profile.Server;

public interface IRequestResult
{
    ServerRequestResultCode code { get; }
    string json { get; }
}
