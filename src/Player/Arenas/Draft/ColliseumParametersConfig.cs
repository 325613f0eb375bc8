using Viruzurive.Battle.Rules.Units;
using Viruzurive.Common.Content;
using Viruzurive.Player.Money;
using Viruzurive.Player.Rewards;

namespace Viruzurive.Player.Arenas.Draft;

/// <param name="heroesResetPrices">What the next three heroes cost, each time more; the last price stays.</param>
/// <param name="passivesResetPrices">The prices for seeing other passives, which rise in the same way.</param>
public sealed record ColliseumParametersConfig(
    int hoursBeforeEndToChangeTimer,
    ColliseumEnemyAlgorithmParameters[] enemyAlgorithmSettings,
    [Price] string[] heroesResetPrices,
    [Price] string[] passivesResetPrices,
    ColliseumEventParameters[] events
) : ArenaModeParametersConfig(hoursBeforeEndToChangeTimer);

/// <summary>Prevents enemy teams of classes that are too strong together.</summary>
/// <param name="condition">
/// Classes, with commas between them. When a team has all of them, nobody of the locked classes joins it any more.
/// </param>
public sealed record ColliseumEnemyAlgorithmParameters(string condition, string lockedClasses);

/// <summary>An event for which a team is drafted.</summary>
public sealed record ColliseumEventParameters : ArenaEventParameters
{
    /// <summary>The first entry is no wave: it holds the reward that everybody gets.</summary>
    public required ColliseumWaveSettings[] wavesSettings { get; init; }
    public required ColliseumHeroSettings[] heroesPool { get; init; }
    public required ColliseumStatModifierSettings[] statModifiersSettings { get; init; }
    public required ColliseumUniqueModifierSettings[] uniqueModifiersSettings { get; init; }
    public required ColliseumPassiveSettings[] passivesSettings { get; init; }
}

/// <param name="enemiesIncreaseVariants">
/// The improvements for the enemies, one of which is drawn: ["MaxHp:-40,Might:-2", "Luck:3"]. Empty for none.
/// </param>
public sealed record ColliseumWaveSettings([RewardText] string reward, string enemiesIncreaseVariants);

/// <param name="categoriesIds">The rounds of the draft, from 0 to 2, in which the hero is offered.</param>
public sealed record ColliseumHeroSettings([IdOf<Kind.Hero>] string id, bool isUsedForEnemies, int[] categoriesIds)
{
    public bool IsInsideCategory(int categoryId) => categoriesIds.Contains(categoryId);
}

/// <summary>A rule that may hold for a wave.</summary>
public abstract record ColliseumModifierSettings
{
    public required int parameter { get; init; }
    public required string iconName { get; init; }
    public required string name { get; init; }

    /// <summary>The text's key. In the text, {0} stands for the parameter, without its sign.</summary>
    public required string description { get; init; }
}

public sealed record ColliseumStatModifierSettings : ColliseumModifierSettings
{
    public required UnitRpgParamMod.Name statType { get; init; }
    public required UnitRpgParamMod.Operation operationType { get; init; }
}

public sealed record ColliseumUniqueModifierSettings : ColliseumModifierSettings
{
    public required ColliseumUniqueModifierType type { get; init; }
}

public enum ColliseumUniqueModifierType
{
    SpellCostDecrease = 0,
    EveryRoundHit = 1,
    EveryTurnGainElements = 2,
    ForceKindreds = 3,
    RoundsLimit = 4,
}

/// <param name="descriptionId">{0} in it is the first increase, {1} the second.</param>
/// <param name="race">"ORC", "HUMAN", "ELF" or "UNDEAD"; empty for all.</param>
/// <param name="kindred">Such as "NOMADS"; empty for all.</param>
public sealed record ColliseumPassiveSettings(
    string id,
    string nameId,
    string descriptionId,
    PassiveIncreaseParameter[] passiveIncreaseParameters,
    string race,
    string kindred,
    int weight
);

public sealed record PassiveIncreaseParameter(int parameter, UnitRpgParamMod.Name type) : IColliseumStatIncrease;
