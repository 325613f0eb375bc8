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

    /// <summary>The share of the damage to a unit of the CHAMPIONS that it gives back to the caster.</summary>
    float championsBonus { get; }

    /// <summary>The factor by which a critical strike is stronger.</summary>
    float luckBonus { get; }
}

/// <summary>Battle numbers for whoever plays without the game around: tests, simulations and tools.</summary>
public sealed record BattleGameConfig : IBattleGameConfig
{
    public float allStatMod { get; init; } = 1;
    public float vitalityStatMod { get; init; } = 10;
    public float mightStatMod { get; init; } = 1;
    public float regenerationStatMod { get; init; } = 1;
    public float intelligenceStatMod { get; init; } = 1;
    public float luckStatMod { get; init; } = 1;
    public float dexterityStatMod { get; init; } = 1;
    public float damnedBonus { get; init; } = .5f;
    public float championsBonus { get; init; } = .5f;
    public float luckBonus { get; init; } = 2;
}
