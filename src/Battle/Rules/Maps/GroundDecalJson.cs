/*
 * Stores one decal of a cell; its id is a key of the map's decalsNames.
 */
using Viruzurive.Common.Vectors;

namespace Viruzurive.Battle.Rules.Maps;

public sealed class GroundDecalJson
{
    public int id { get; set; }
    public IntVector2 offset { get; set; }
}
