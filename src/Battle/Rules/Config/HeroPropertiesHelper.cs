/*
 * Converts a hero's attribute points into battle values and back, using one factor for all
 * attributes and one for each attribute. Vitality has a formula of its own, while the other five
 * share Value and its inverse Points. The factors are read once at construction, so a helper that
 * already exists doesn't see a later change of the config. The reverse methods divide by the
 * product of the two factors, so neither may be 0.
 */
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Common.Lifetime;
using Viruzurive.Common.Numbers;

namespace Viruzurive.Battle.Rules.Config;

/// <summary>Turns a hero's attribute points into battle values and back.</summary>
public sealed class HeroPropertiesHelper(IBattleGameConfig config) : ObjectUnderProfiler
{
    // The factors are copied, since every step of a look-ahead converts the values of all units.
    private readonly float all = config.allStatMod;
    private readonly float vitalityMod = config.vitalityStatMod;
    private readonly float mightMod = config.mightStatMod;
    private readonly float regenerationMod = config.regenerationStatMod;
    private readonly float intelligenceMod = config.intelligenceStatMod;
    private readonly float luckMod = config.luckStatMod;
    private readonly float dexterityMod = config.dexterityStatMod;

    /// <summary>
    /// The added 1 gives a unit health even at 0 points. With factors 1 and 10, vitality 6 gives (3
    /// + 1) * 10 = 40, and 0 gives 10.
    /// </summary>
    public int Vitality(int vitality) => ((vitality / 2f + 1) * all * vitalityMod).ToFixed();

    /// <summary>
    /// Undoes the steps of Vitality in opposite order: with factors 1 and 10, 40 hit points give (4
    /// - 1) * 2 = 6.
    /// </summary>
    public int ReverseVitality(int maxHp) => ((maxHp / (all * vitalityMod) - 1) * 2).ToFixed();

    public int Might(int might) => Value(might, mightMod);

    public int ReverseMight(int might) => Points(might, mightMod);

    public int Regeneration(int regeneration) => Value(regeneration, regenerationMod);

    public int ReverseRegeneration(int regeneration) => Points(regeneration, regenerationMod);

    public int Intelligence(int intelligence) => Value(intelligence, intelligenceMod);

    public int ReverseIntelligence(int intelligence) => Points(intelligence, intelligenceMod);

    public int Luck(int luck) => Value(luck, luckMod);

    public int ReverseLuck(int luck) => Points(luck, luckMod);

    public int Dexterity(int dexterity) => Value(dexterity, dexterityMod);

    public int ReverseDexterity(int dexterity) => Points(dexterity, dexterityMod);

    private int Value(int points, float multiplier) => (all * points * multiplier).ToFixed();

    private int Points(int value, float multiplier) => (value / (all * multiplier)).ToFixed();
}
