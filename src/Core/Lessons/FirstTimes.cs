namespace Viruzurive.Core.Lessons;

/// <summary>Things that a player meets for the first time, told in one line by the feature that knows: <c>services.Get&lt;FirstTimes&gt;()?.Tell("full store")</c>.</summary>
public sealed class FirstTimes : ObjectUnderProfiler
{
    private readonly Dictionary<string, Action> awaited = new(StringComparer.Ordinal);

    /// <returns>Whether a lesson has waited for it.</returns>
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
