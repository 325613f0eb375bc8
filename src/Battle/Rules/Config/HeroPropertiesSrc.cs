using System.Text.Json.Serialization;
using Viruzurive.Common.Content;
using Viruzurive.Common.Texts;

namespace Viruzurive.Battle.Rules.Config;

/// <summary>One hero, one titan, or one skin of a hero.</summary>
public sealed record HeroPropertiesSrc
{
    public const int PARAM_MIN_VALUE = 1;
    public const int PARAM_MAX_VALUE = 9;

    [OwnId<Kind.Hero>]
    public string id { get; init; } = "";
    public string locId { get; init; } = "";
    public string locShortNameId { get; init; } = "";
    public string locDescId { get; init; } = "";
    public string locSloganId { get; init; } = "";
    public string avatarIcon { get; init; } = "";
    public string avatarMiniIcon { get; init; } = "";

    /// <summary>The unit's visual template.</summary>
    public string character { get; init; } = "";

    /// <summary>The rank of a veteran, which its figure shows; 0 for ordinary heroes.</summary>
    [JsonIgnore]
    public int rank { get; init; }
    public float scale { get; init; } = 1;
    public int initialLevel { get; init; }
    public bool titan { get; init; }
    public TitanPlacement titanPlacement { get; init; }
    public string aiScheme { get; init; } = "";
    public string aiVar { get; init; } = "";
    public string pvpAiScheme { get; init; } = "";
    public string pvpAiVar { get; init; } = "";
    public string musicTheme { get; init; } = "";
    public string voiceoversCreatorName { get; init; } = "";
    public string painVoiceoversGroup { get; init; } = "";
    public string joyVoiceoversGroup { get; init; } = "";
    public string neutralVoiceoversGroup { get; init; } = "";
    public string raceName { get; init; } = "";
    public string className { get; init; } = "";
    public string kindredName { get; init; } = "";

    /// <summary>How much experience killing this hero gives.</summary>
    public int experience { get; init; }

    [IdOf<Kind.Building>]
    public string statue { get; init; } = "";

    /// <summary>Attribute points, which <see cref="HeroPropertiesHelper"/> turns into battle values.</summary>
    public int vitality { get; init; }
    public int might { get; init; }
    public int regeneration { get; init; }
    public int intelligence { get; init; }
    public int luck { get; init; }
    public int dexterity { get; init; }
    public int speed { get; init; }
    public int armor { get; init; }

    [IdOf<Kind.Spell>]
    public string command1 { get; init; } = "";

    [IdOf<Kind.Spell>]
    public string command2 { get; init; } = "";

    [IdOf<Kind.Spell>]
    public string command3 { get; init; } = "";

    /// <summary>Hit points: fixed when above 0, else they come from vitality.</summary>
    public int Hitpoints { get; init; }

    /// <summary>Move points: fixed when not 0, else they come from speed.</summary>
    public int Movepoints { get; init; }
    public int Firepoints { get; init; }
    public int Airpoints { get; init; }
    public int Earthpoints { get; init; }
    public int Waterpoints { get; init; }

    public string randomSpeechTemplate { get; init; } = "";
    public ColorSrc avatarBackColor { get; init; }
    public bool editorMarker { get; init; }
    public bool systemCharacter { get; init; }

    /// <summary>The hero that this skin dresses; empty for a hero.</summary>
    [IdOf<Kind.Hero>]
    public string skinOfHero { get; init; } = "";

    /// <summary>The same record with all its ids in capitals and with underscores for spaces, as other records refer to them.</summary>
    public HeroPropertiesSrc Validate() =>
        this with
        {
            id = id.TechName(),
            skinOfHero = skinOfHero.TechName(),
            command1 = command1.TechName(),
            command2 = command2.TechName(),
            command3 = command3.TechName(),
        };
}
