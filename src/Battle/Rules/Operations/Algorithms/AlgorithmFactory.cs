namespace Viruzurive.Battle.Rules.Operations.Algorithms;

public sealed class AlgorithmFactory
{
    private readonly Dictionary<string, Algorithm> _algorithms = new()
    {
        ["basic"] = new AlgorithmBasic(),
        ["long"] = new AlgorithmLong(),
        ["short"] = new AlgorithmShort(),
        ["abs"] = new AlgorithmAbs(),
    };

    public IReadOnlyCollection<string> names => _algorithms.Keys;

    /// <summary>Finds the algorithm of this name; the basic one for an unknown name.</summary>
    public Algorithm Find(string name) => _algorithms.GetValueOrDefault(name) ?? new AlgorithmBasic();
}
