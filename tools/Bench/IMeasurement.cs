namespace Viruzurive.Bench;

/// <summary>Something that is measured as a whole and yields one or more figures.</summary>
internal interface IMeasurement
{
    /// <summary>The names of the figures that are measured, so that a single one can be asked for.</summary>
    IReadOnlyList<string> names { get; }

    IEnumerable<Figure> Take();
}
