using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Common.Lifetime;
using Viruzurive.Common.Numbers;

namespace Viruzurive.Battle.Rules.Config;

/// <summary>Turns a hero's attribute points into battle values and back.</summary>
public sealed class HeroPropertiesHelper(IBattleGameConfig config) : ObjectUnderProfiler
{
    public int Vitality(int vitality) => ((vitality / 2f + 1) * config.allStatMod * config.vitalityStatMod).ToFixed();
    public int ReverseVitality(int maxHp) => ((maxHp / (config.allStatMod * config.vitalityStatMod) - 1) * 2).ToFixed();

    public int Might(int might) => Value(might, config.mightStatMod);
    public int ReverseMight(int might) => Points(might, config.mightStatMod);

    public int Regeneration(int regeneration) => Value(regeneration, config.regenerationStatMod);
    public int ReverseRegeneration(int regeneration) => Points(regeneration, config.regenerationStatMod);

    public int Intelligence(int intelligence) => Value(intelligence, config.intelligenceStatMod);
    public int ReverseIntelligence(int intelligence) => Points(intelligence, config.intelligenceStatMod);

    public int Luck(int luck) => Value(luck, config.luckStatMod);
    public int ReverseLuck(int luck) => Points(luck, config.luckStatMod);

    public int Dexterity(int dexterity) => Value(dexterity, config.dexterityStatMod);
    public int ReverseDexterity(int dexterity) => Points(dexterity, config.dexterityStatMod);

    private int Value(int points, float multiplier) => (config.allStatMod * points * multiplier).ToFixed();
    private int Points(int value, float multiplier) => (value / (config.allStatMod * multiplier)).ToFixed();
}
