using System.Numerics;
using Viruzurive.Common.Vectors;

namespace Viruzurive.Battle.Rules.Config;

/// <summary>Which further cells a titan covers, by its footprint and facing.</summary>
public sealed record TitanDataHolder
{
    public required IReadOnlyList<Placement> data { get; init; }

    public IReadOnlyList<Placement> GetData() => [.. data];

    public sealed record Placement
    {
        public required TitanPlacement placement { get; init; }
        public required IReadOnlyList<Direction> directions { get; init; }

        public Direction? GetDirectionData(IntVector2 dir)
        {
            foreach (Direction direction in directions)
                if (direction.dir == dir)
                    return direction;
            return null;
        }
    }

    public sealed record Direction
    {
        public required IntVector2 dir { get; init; }

        /// <summary>The offset of the titan's figure from its own cell, in cells.</summary>
        public Vector2 offsetMod { get; init; }
        public bool directionLock { get; init; }

        /// <summary>The further cells that the titan covers, as offsets from its own cell.</summary>
        public IReadOnlyList<IntVector2> blocks { get; init; } = [];
        public bool invertCellArt { get; init; }
    }
}
