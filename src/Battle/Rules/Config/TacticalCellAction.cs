/*
 * Tells whether a tactical cell raises or lowers what its effect names.
 */
namespace Viruzurive.Battle.Rules.Config;

public enum TacticalCellAction
{
    increase = 0,
    decrease = 1,
}
