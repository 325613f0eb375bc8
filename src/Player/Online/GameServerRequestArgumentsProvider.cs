using Viruzurive.Core.Device;

namespace Viruzurive.Player.Online;

public interface IGameServerRequestArgumentsProvider
{
    /// <returns>One envelope, or several that have to arrive in this order.</returns>
    IReadOnlyList<string> Encode(IRequestInfo requestInfo);
    void ValidateSession(IGameServerSession session);
}

/// <summary>Puts each call into the envelope that the server's one procedure opens. A long one is cut into several.</summary>
public sealed class GameServerRequestArgumentsProvider(int maxRpcArgsJsonStringLength, IDeviceIdProvider deviceIdProvider)
    : ObjectUnderProfiler,
        IGameServerRequestArgumentsProvider
{
    private const int EnvelopeLength = 256;

    private IGameServerSession? gameServerSession;

    public void ValidateSession(IGameServerSession session) => gameServerSession = session;

    public IReadOnlyList<string> Encode(IRequestInfo requestInfo)
    {
        Payload payload = new()
        {
            cml = requestInfo.checkMultipleLogin,
            did = deviceIdProvider.deviceId,
            cse = gameServerSession is not null,
            sid = gameServerSession?.id ?? "",
            name = requestInfo.id,
            id = Guid.NewGuid().ToString(),
        };
        List<string> envelopes = [];
        int start = 0;
        do
        {
            int end = EndOfChunk(requestInfo.args, start);
            envelopes.Add(
                ServerText.Write(
                    payload with
                    {
                        args = requestInfo.args[start..end],
                        n = envelopes.Count,
                        f = end == requestInfo.args.Length ? 1 : 0,
                    }
                )
            );
            start = end;
        } while (start < requestInfo.args.Length);
        return envelopes;
    }

    /// <summary>Finds where to cut a text, so that no character is split: half of one would arrive as a question mark.</summary>
    private int EndOfChunk(string args, int start)
    {
        int end = (int)Math.Min(args.Length, start + (long)maxRpcArgsJsonStringLength - EnvelopeLength);
        return end < args.Length && end - start > 1 && char.IsSurrogatePair(args[end - 1], args[end]) ? end - 1 : end;
    }

    /// <summary>The envelope, its members in the order in which they are written.</summary>
    public sealed record Payload
    {
        /// <summary>Whether the server should check if another device uses the same profile.</summary>
        public bool cml { get; init; }

        /// <summary>The device's id.</summary>
        public string did { get; init; } = "";

        /// <summary>Whether the server shall check if the session is still valid.</summary>
        public bool cse { get; init; }

        /// <summary>The session's id.</summary>
        public string sid { get; init; } = "";

        /// <summary>The name of the called method.</summary>
        public string name { get; init; } = "";

        /// <summary>The method's arguments, or one piece of them.</summary>
        public string args { get; init; } = "";

        /// <summary>The call's id, which all its envelopes share.</summary>
        public string id { get; init; } = "";

        /// <summary>Which piece this is, from 0.</summary>
        public int n { get; init; }

        /// <summary>1 for the last piece.</summary>
        public int f { get; init; }
    }
}
