namespace Viruzurive.Core.Lessons;

/// <summary>
/// Tells the tutorial what a player meets for the first time. The feature that notices it needs one line:
/// <c>services.Get&lt;FirstTimes&gt;()?.Tell("full store")</c>.
/// </summary>
public sealed class FirstTimes : ObjectUnderProfiler
{
    private readonly Dictionary<string, Action> awaited = new(StringComparer.Ordinal);

    /// <returns>Whether a lesson was waiting for this.</returns>
    public bool Tell(string name)
    {
        if (!awaited.TryGetValue(name, out Action? happened))
            return false;
        happened();
        return true;
    }

    public void Await(string name, Action happened) => awaited[name] = awaited.GetValueOrDefault(name) + happened;

    public void Forget(string name, Action happened)
    {
        if (awaited.GetValueOrDefault(name) - happened is { } left)
            awaited[name] = left;
        else
            awaited.Remove(name);
    }
}
