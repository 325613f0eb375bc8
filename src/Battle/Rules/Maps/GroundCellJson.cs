using Viruzurive.Battle.Rules.Grounds;

namespace Viruzurive.Battle.Rules.Maps;

/// <summary>One cell of a map. The keys are short since a map has hundreds of cells.</summary>
public sealed class GroundCellJson
{
    /// <summary>Whether units may come here, whatever stands on the cell.</summary>
    public GroundCell.Blocker o { get; set; }

    /// <summary>Whether spells may pass, whatever stands on the cell.</summary>
    public GroundCell.Blocker p { get; set; }

    /// <summary>The number of the ground tile in the map's table of names.</summary>
    public int id { get; set; }

    /// <summary>The number of the water tile in the map's table of names.</summary>
    public int wId { get; set; }

    /// <summary>The number of the landscape object in the map's table of names.</summary>
    public int oId { get; set; }

    /// <summary>The height of the cell.</summary>
    public int h { get; set; }

    /// <summary>The number of the start token in the map's table of names.</summary>
    public int t { get; set; }
    public List<GroundDecalJson>? d { get; set; }
}
