namespace Viruzurive.Server;

/// <summary>
/// Works on a call, for as many frames as it takes. What it changes in the profile it changes in one of them, so that a save holds all of
/// it or nothing.
/// </summary>
public delegate IEnumerator ServerCall(string args, ServerReply reply);

/// <summary>Calls that belong together.</summary>
public interface IServerCalls
{
    IEnumerable<(string name, ServerCall call)> calls { get; }
}

/// <summary>What the caller will read: a refusal, unless the call says otherwise.</summary>
public sealed class ServerReply
{
    public bool isGiven { get; private set; }
    public string json { get; private set; } = "";

    public void Give(string answer = "") => (isGiven, json) = (true, answer);

    public void Refuse() => (isGiven, json) = (false, "");
}
