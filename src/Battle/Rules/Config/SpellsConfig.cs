/*
 * Holds all spells; Validate returns a new config with normalised spell ids.
 */
namespace Viruzurive.Battle.Rules.Config;

public sealed record SpellsConfig
{
    public required IReadOnlyList<SpellSrc> spells { get; init; }

    public SpellsConfig Validate() => new() { spells = [.. spells.Select(spell => spell.Validate())] };
}
