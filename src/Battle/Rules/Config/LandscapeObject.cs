namespace Viruzurive.Battle.Rules.Config;

/// <summary>A thing that stands on cells of the battlefield, and what it does to a unit that comes there.</summary>
public sealed record LandscapeObject
{
    public string id { get; init; } = "";
    public string? image { get; init; }

    /// <summary>Whether spells and bullets may pass.</summary>
    public bool isPermeable { get; init; }
    public bool isPassable { get; init; }
    public bool isGroundObject { get; init; }
    public bool isGroundTopObject { get; init; }
    public int penalty { get; init; }
    public FxEffectType penaltyEffect { get; init; } = FxEffectType.damage;
    public int fireChange { get; init; }
    public int airChange { get; init; }
    public int earthChange { get; init; }
    public int waterChange { get; init; }
    public int hpChange { get; init; }
    public int moveChange { get; init; }

    /// <summary>The size in cells, counted from the object's own cell towards larger x and y.</summary>
    public int sizeX { get; init; }
    public int sizeY { get; init; }
    public bool isTacticalCell { get; init; }

    /// <summary>The strength of a tactical cell's effect, in percent.</summary>
    public int power { get; init; }
    public TacticalCellAction action { get; init; }
    public TacticalCellEffect effect { get; init; }
}
