namespace Viruzurive.Battle.Rules.Config;

/// <summary>The footprint of a titan: columns by rows.</summary>
public enum TitanPlacement
{
    CELL_1x1 = 0,
    CELL_2x1 = 1,
    CELL_1x2 = 2,
    CELL_2x2 = 3,
}
