/*
 * Makes a zone of four cells: x to x + 1, y - 1 to y.
 */
namespace Viruzurive.Battle.Rules.Inputs;

public sealed class Zone2x2 : Zone
{
    public override int size => 2;
}
