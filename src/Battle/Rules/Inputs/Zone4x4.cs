/*
 * Makes a zone of sixteen cells, its far corner at x + 3, y - 3.
 */
namespace Viruzurive.Battle.Rules.Inputs;

public sealed class Zone4x4 : Zone
{
    public override int size => 4;
}
