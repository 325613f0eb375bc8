namespace Viruzurive.Battle.Rules.Doors;

/// <summary>
/// What battles read of the general game configuration. Multipliers other than that of vitality are 1 in the game's data, since a
/// spell's change of a stat is added to attribute points and converted again.
/// </summary>
public interface IBattleGameConfig
{
    float allStatMod { get; }
    float vitalityStatMod { get; }
    float mightStatMod { get; }
    float regenerationStatMod { get; }
    float intelligenceStatMod { get; }
    float luckStatMod { get; }
    float dexterityStatMod { get; }

    /// <summary>The share of a spell's damage that heals a DAMNED caster.</summary>
    float damnedBonus { get; }

    /// <summary>The share of its loss that a unit of the CHAMPIONS gives back.</summary>
    float championsBonus { get; }

    /// <summary>What a critical strike multiplies by.</summary>
    float luckBonus { get; }
}
