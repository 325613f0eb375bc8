/*
 * Lists spell modifiers as pairs of a name and a number, both of them required.
 */
namespace Viruzurive.Battle.Rules.Config;

public sealed record SpellModsConfig
{
    public required IReadOnlyList<SpellMod> spellMods { get; init; }

    public sealed record SpellMod
    {
        public required string spellMod { get; init; }
        public required float value { get; init; }
    }
}
