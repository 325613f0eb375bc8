/*
 * Names the kinds that GroundCell.GetCellType returns, where a lying token outranks any object.
 */
namespace Viruzurive.Battle.Rules.Grounds;

public enum GroundCellType
{
    Empty = 0,
    Token = 1,
    DamageCell = 2,
    TacticalCell = 3,
}
