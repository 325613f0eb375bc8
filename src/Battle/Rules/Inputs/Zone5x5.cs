/*
 * Makes a zone of 25 cells, its far corner at x + 4, y - 4.
 */
namespace Viruzurive.Battle.Rules.Inputs;

public sealed class Zone5x5 : Zone
{
    public override int size => 5;
}
