/*
 * Describes how the spells of the spell book are unlocked and upgraded, with one entry for a spell
 * and a record for each of its levels.
 */
using Viruzurive.Common.Content;

namespace Viruzurive.Battle.Rules.Config;

public sealed record SpellBookConfig
{
    public required IReadOnlyList<Upgrade> upgrades { get; init; }

    public sealed record Upgrade
    {
        [IdOf<Kind.Spell>]
        public required string spellId { get; init; }

        /// <summary>
        /// Read by Requirements.Parse, where a name with underscores needs the colon form:
        /// "mage_tower:2" gives mage_tower with 2, but "mage_tower_2" is cut at its first
        /// underscore.
        /// </summary>
        [Requires<Kind.Building>]
        public string required { get; init; } = "";
        public IReadOnlyList<Record> levels { get; init; } = [];
    }

    public sealed record Record
    {
        public required int level { get; init; }
        public int value { get; init; }

        [Requires<Kind.CurrencyName>]
        public string cost { get; init; } = "";
    }
}
