namespace Viruzurive.Battle.Rules.Matches;

/// <summary>
/// The next free ids of one battle. They belong to it, so that what other battles make at the same time, or a copy that looks ahead,
/// never changes them.
/// </summary>
public struct IdCounters
{
    public int nextTeam;
    public int nextUnit;
    public int nextToken;
}
