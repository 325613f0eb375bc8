/*
 * Holds one effect of a spell and works out how strong it is for a given hero. The builder reads
 * the textual configuration record once and settles the missing values, so the finished operation
 * has plain numbers. GetMinPower and GetMaxPower send the two bounds through the same calculation
 * in GetPower. The sign of an amount carries meaning until the end: it selects the hero's bonus
 * and the direction of an upgrade, and only the returned power is without it.
 */
using System.Globalization;
using Viruzurive.Battle.Rules.Config;

namespace Viruzurive.Player.Heroes.Commands;

/// <summary>One thing that a spell does to somebody.</summary>
public interface IHeroSpellOperation
{
    string target { get; }
    string shape { get; }
    int range { get; }
    int rangeMax { get; }

    /// <summary>The stat that the operation changes, or what it does, such as "hp" or "teleport".</summary>
    string operation { get; }

    /// <summary>"abs" for a fixed amount. Others grow with the hero's might.</summary>
    string algorithm { get; }
    bool casterLuck { get; }
    bool targetLuck { get; }

    /// <summary>The amount; below 0 for damage.</summary>
    int value { get; }
    int valueMax { get; }
    float mod { get; }
    bool IsAdjacent();

    /// <param name="might">The hero's might in battle.</param>
    /// <param name="isAdjacent">Whether the whole spell reaches only units beside the hero.</param>
    int GetMinPower(int might, IHero hero, bool isAdjacent, bool useInventory);
    int GetMaxPower(int might, IHero hero, bool isAdjacent, bool useInventory);
    IHeroSpellOperation Clone();
    void ApplyValueUpgrade(int change);
}

public sealed class HeroSpellOperation : ObjectUnderProfiler, IHeroSpellOperation
{
    /// <summary>
    /// Both the upper limit of rangeMax and its value when the configuration gives none.
    /// </summary>
    private const int MaxRange = 30;

    private HeroSpellOperation() { }

    public required string target { get; init; }
    public required string shape { get; init; }
    public required int range { get; init; }
    public required int rangeMax { get; init; }
    public required string operation { get; init; }
    public required string algorithm { get; init; }
    public required bool casterLuck { get; init; }
    public required bool targetLuck { get; init; }
    public required int value { get; set; }
    public required int valueMax { get; set; }
    public required float mod { get; init; }

    public bool IsAdjacent() => rangeMax == 1;

    public int GetMinPower(int might, IHero hero, bool isAdjacent, bool useInventory) =>
        GetPower(value, might, hero, isAdjacent, useInventory);

    public int GetMaxPower(int might, IHero hero, bool isAdjacent, bool useInventory) =>
        GetPower(valueMax, might, hero, isAdjacent, useInventory);

    public IHeroSpellOperation Clone() =>
        new HeroSpellOperation
        {
            target = target,
            shape = shape,
            range = range,
            rangeMax = rangeMax,
            operation = operation,
            algorithm = algorithm,
            casterLuck = casterLuck,
            targetLuck = targetLuck,
            value = value,
            valueMax = valueMax,
            mod = mod,
        };

    /// <summary>
    /// Moves both bounds away from 0 by the same step, and value alone decides the direction. With
    /// a change of 3, damage of -20 to -10 becomes -23 to -13, and healing of 10 to 20 becomes 13
    /// to 23.
    /// </summary>
    public void ApplyValueUpgrade(int change)
    {
        int step = value < 0 ? -change : change;
        (value, valueMax) = (value + step, valueMax + step);
    }

    private int GetPower(int amount, int might, IHero hero, bool isAdjacent, bool useInventory)
    {
        // An "abs" amount ignores both mod and might. The result is rounded here, before the
        // bonus, so the bonus is a percentage of a whole number.
        int power = Round(algorithm == "abs" ? amount : mod * amount * might);
        if (operation != "hp")
            return Math.Abs(power);
        // With mod 1, amount -1 and might 10 the power is -10. A close attack bonus of 25 makes it
        // -12.5, which is rounded to -13 and returned as 13.
        int bonus = power switch
        {
            < 0 => isAdjacent ? hero.GetCloseAttackDamageBonus(useInventory) : hero.GetDistantAttackDamageBonus(useInventory),
            > 0 => hero.GetHealingSpellPowerBonus(useInventory),
            _ => 0,
        };
        return Math.Abs(bonus == 0 ? power : Round(power * bonus / 100f + power));
    }

    /// <summary>
    /// Halves go away from 0, so damage and healing of the same size round alike. The default
    /// rounding would turn 12.5 into 12.
    /// </summary>
    private static int Round(float value) => (int)MathF.Round(value, MidpointRounding.AwayFromZero);

    public sealed class Builder
    {
        private SpellOperationSrc record = new();
        private float mod = 1;

        public Builder WithSpellOperation(SpellOperationSrc record)
        {
            this.record = record;
            return this;
        }

        public Builder WithSpellOperationMod(float mod)
        {
            this.mod = mod;
            return this;
        }

        /// <summary>
        /// Reads the amounts, which the configuration gives as texts. If it gives only the lowest or the highest, that one counts for both.
        /// </summary>
        public HeroSpellOperation Build() =>
            new()
            {
                target = record.target,
                shape = record.shape,
                range = Math.Max(0, Read(record.range) ?? 0),
                rangeMax = Math.Min(Read(record.rane_max) ?? MaxRange, MaxRange),
                operation = record.operation,
                algorithm = record.algorithm,
                casterLuck = record.caster_luck,
                targetLuck = record.target_luck,
                value = Read(string.IsNullOrEmpty(record.value) ? record.value_max : record.value) ?? 0,
                valueMax = Read(string.IsNullOrEmpty(record.value_max) ? record.value : record.value_max) ?? 0,
                mod = mod,
            };

        /// <summary>
        /// Gives null for an empty text, a fraction such as "1.5" or a number too large for an int,
        /// and leaves the default to the caller. The invariant culture keeps the result independent
        /// of the device's language.
        /// </summary>
        private static int? Read(string text) =>
            int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out int number) ? number : null;
    }
}
