namespace Viruzurive.Battle.Rules.Config;

/// <summary>How a class, race or kindred leans when a hero's new level is shared among the attributes.</summary>
public record HeroLevelUpWeigher
{
    public required string id { get; init; }
    public int luckWeight { get; init; }
    public int mightWeight { get; init; }
    public int vitalityWeight { get; init; }
    public int regenerationWeight { get; init; }
    public int intelligenceWeight { get; init; }
    public int dexterityWeight { get; init; }
}
