namespace Viruzurive.Battle.Rules.Maps;

/// <summary>How often a kind of token comes up on a map.</summary>
public sealed class TokenData
{
    public string id { get; set; } = "";
    public float startingWeight { get; set; }
    public float refillProbability { get; set; }

    /// <summary>Whether this kind is laid out when the battle begins.</summary>
    public bool generate { get; set; }

    /// <summary>Whether this kind is used when empty cells are filled again.</summary>
    public bool refill { get; set; }
    public string? v1 { get; set; }
    public int v2 { get; set; }
    public int v3 { get; set; }
}
