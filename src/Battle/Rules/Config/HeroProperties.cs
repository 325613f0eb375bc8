using Viruzurive.Common.Figures;
using Viruzurive.Common.Lifetime;

namespace Viruzurive.Battle.Rules.Config;

/// <summary>What a battle needs to know of one hero's record.</summary>
public sealed class HeroProperties(HeroPropertiesSrc src) : ObjectUnderProfiler
{
    public readonly bool titan = src.titan;
    public readonly int hitpoints = src.Hitpoints;
    public readonly int movepoints = src.Movepoints;
    public readonly TitanPlacement titanPlacement = src.titanPlacement;
    public readonly ColorSrc avatarBackColor = src.avatarBackColor;
    public readonly string randomSpeechTemplate = src.randomSpeechTemplate;
    public readonly string raceName = src.raceName;
    public readonly string className = src.className;
    public readonly string kindredName = src.kindredName;

    public string id { get; } = src.id;
    public string avatarIcon { get; } = src.avatarIcon;
    public string avatarMiniIcon { get; } = src.avatarMiniIcon;
    public string character { get; } = src.character;

    /// <summary>The name of the hero's figure on the field, which depends on its rank.</summary>
    public string figure { get; } = Seasoned.NameOf(src.character, src.rank);
    public float scale { get; } = src.scale;
    public string locId { get; } = src.locId;
    public string locShortNameId { get; } = src.locShortNameId;
    public string locDescId { get; } = src.locDescId;
    public string aiScheme { get; } = src.aiScheme;
    public string aiVar { get; } = src.aiVar;

    /// <summary>The hero's fixed hit points; 0 when there are none, or when the unit is a player's own hero.</summary>
    public int configHitpoints { get; set; }

    /// <summary>Percent added to what the hero's spells cost.</summary>
    public int spellCostModifier { get; set; }

    /// <summary>Whether the ability of the hero's kindred works every time instead of by chance.</summary>
    public bool forceKindreds { get; set; }
}
