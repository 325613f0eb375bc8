using Viruzurive.Common.Vectors;

namespace Viruzurive.Battle.Ai.PathFinder;

/// <summary>A cell and how many strides lead to it.</summary>
public readonly record struct PathPoint(IntVector2 pos, int length)
{
    public override string ToString() => $"{pos}, deep: {length}";
}
