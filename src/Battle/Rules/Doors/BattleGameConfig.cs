namespace Viruzurive.Battle.Rules.Doors;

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
