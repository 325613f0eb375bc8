/*
 * Adds an icon and an ability's id to the inherited weights.
 */
namespace Viruzurive.Battle.Rules.Config;

public sealed record HeroKindredPropertiesSrc : HeroLevelUpWeigher
{
    public string iconSpriteName { get; init; } = "";
    public string abilityId { get; init; } = "";
}
