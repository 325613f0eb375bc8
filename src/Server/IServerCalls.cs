namespace Viruzurive.Server;

/// <summary>
/// Handles a call, for as many frames as it takes. All changes to the profile are made in a single frame, so that a save holds all of them
/// or none.
/// </summary>
public delegate IEnumerator ServerCall(string args, ServerReply reply);

/// <summary>A group of server calls that belong together.</summary>
public interface IServerCalls
{
    IEnumerable<(string name, ServerCall call)> calls { get; }
}

/// <summary>The answer that the caller will get. It is a refusal unless the call sets another one.</summary>
public sealed class ServerReply
{
    public bool isGiven { get; private set; }
    public string json { get; private set; } = "";

    public void Give(string answer = "") => (isGiven, json) = (true, answer);

    public void Refuse() => (isGiven, json) = (false, "");
}
