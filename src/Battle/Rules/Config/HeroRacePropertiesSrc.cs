/*
 * Describes a hero race: the inherited level-up weights plus an icon's sprite name.
 */
namespace Viruzurive.Battle.Rules.Config;

public sealed record HeroRacePropertiesSrc : HeroLevelUpWeigher
{
    public string iconSpriteName { get; init; } = "";
}
