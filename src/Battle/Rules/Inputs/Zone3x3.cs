/*
 * Makes a zone of nine cells, its far corner at x + 2, y - 2.
 */
namespace Viruzurive.Battle.Rules.Inputs;

public sealed class Zone3x3 : Zone
{
    public override int size => 3;
}
