namespace Viruzurive.Bench;

/// <summary>Something that is measured as a whole and yields one or more figures.</summary>
internal interface IMeasurement
{
    /// <summary>What it yields, so that one figure can be asked for alone.</summary>
    IReadOnlyList<string> names { get; }

    IEnumerable<Figure> Take();
}
