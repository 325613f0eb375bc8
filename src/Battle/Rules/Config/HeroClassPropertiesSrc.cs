namespace Viruzurive.Battle.Rules.Config;

public sealed record HeroClassPropertiesSrc : HeroLevelUpWeigher
{
    public HeroLevelUpPoints points { get; init; } = new();
    public IReadOnlyList<InventorySlotProperties> slots { get; init; } = [];
    public string iconSpriteName { get; init; } = "";
}

/// <summary>By how many points each attribute grows when the player chooses it at a new level, so that no choice is worth much more than another.</summary>
public sealed record HeroLevelUpPoints
{
    public int luck { get; init; } = 1;
    public int might { get; init; } = 1;
    public int intelligence { get; init; } = 1;
    public int regeneration { get; init; } = 1;
    public int vitality { get; init; } = 1;
    public int dexterity { get; init; } = 1;
}
