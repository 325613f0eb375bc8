using Viruzurive.Common.Content;
using Viruzurive.Common.Texts;

namespace Viruzurive.Battle.Rules.Config;

public sealed record SpellSrc
{
    public enum SpellType
    {
        NORMAL = 0,
        ROUND_START = 1,
        BOOK_AIR = 2,
        BOOK_FIRE = 3,
        BOOK_EARTH = 4,
        BOOK_WATER = 5,
        BOOK_DEATH = 6,
        BOOK_ANY = 7,
        INTERNAL = 8,
    }

    [OwnId<Kind.Spell>]
    public required string id { get; init; }
    public string loc_id { get; init; } = "";
    public string loc_desc_id { get; init; } = "";
    public string icon { get; init; } = "";

    /// <summary>The clip of a critical strike; empty when the spell has none.</summary>
    public string critical_strike { get; init; } = "";
    public int fire { get; init; }
    public int air { get; init; }
    public int earth { get; init; }
    public int water { get; init; }

    /// <summary>What the caster may choose: the id of an input rule.</summary>
    public string input { get; init; } = "";
    public IReadOnlyList<SpellOperationSrc> operations { get; init; } = [];
    public string animation_type { get; init; } = "";
    public SpellType spell_type { get; init; }

    /// <summary>The element of a book spell's kind, as icons and texts are named by it.</summary>
    public static string ToString(SpellType type) =>
        type switch
        {
            SpellType.BOOK_AIR => "air",
            SpellType.BOOK_FIRE => "fire",
            SpellType.BOOK_EARTH => "earth",
            SpellType.BOOK_WATER => "water",
            SpellType.BOOK_DEATH => "death",
            _ => "",
        };

    public SpellSrc Validate() => this with { id = id.TechName() };
}
