/*
 * Adds inventory slots and an icon to the inherited id and weights.
 */
namespace Viruzurive.Battle.Rules.Config;

public sealed record HeroClassPropertiesSrc : HeroLevelUpWeigher
{
    public IReadOnlyList<InventorySlotProperties> slots { get; init; } = [];
    public string iconSpriteName { get; init; } = "";
}
