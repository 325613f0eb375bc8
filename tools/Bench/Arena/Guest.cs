using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Player.Heroes;

namespace Viruzurive.Bench.Arena;

/// <summary>A player's hero as he was on a certain evening.</summary>
/// <param name="Bare">
/// The hero's values without his equipment: vitality, might, regeneration, intelligence, luck, dexterity, armour, close attack, distant
/// attack, healing.
/// </param>
internal sealed record Guest(string Id, int Level, string Class, int[] Bare, int[] Dressed) : IBattleParticipant
{
    string IBattleParticipant.id => Id;
    string? IBattleParticipant.skinOfHero => null;
    int IBattleParticipant.currentLevel => Level;

    public static Guest Of(IHero hero) =>
        new(hero.id, hero.currentLevel, hero.heroClass?.id ?? "", Values(hero, false), Values(hero, true));

    int IBattleParticipant.GetVitality(bool dressed) => Get(0, dressed);

    int IBattleParticipant.GetMight(bool dressed) => Get(1, dressed);

    int IBattleParticipant.GetRegeneration(bool dressed) => Get(2, dressed);

    int IBattleParticipant.GetIntelligence(bool dressed) => Get(3, dressed);

    int IBattleParticipant.GetLuck(bool dressed) => Get(4, dressed);

    int IBattleParticipant.GetDexterity(bool dressed) => Get(5, dressed);

    int IBattleParticipant.GetInputDamageBonus(bool dressed) => Get(6, dressed);

    int IBattleParticipant.GetCloseAttackDamageBonus(bool dressed) => Get(7, dressed);

    int IBattleParticipant.GetDistantAttackDamageBonus(bool dressed) => Get(8, dressed);

    int IBattleParticipant.GetHealingSpellPowerBonus(bool dressed) => Get(9, dressed);

    private int Get(int value, bool dressed) => (dressed ? Dressed : Bare)[value];

    private static int[] Values(IHero hero, bool dressed) =>
        [
            hero.GetVitality(dressed),
            hero.GetMight(dressed),
            hero.GetRegeneration(dressed),
            hero.GetIntelligence(dressed),
            hero.GetLuck(dressed),
            hero.GetDexterity(dressed),
            hero.GetInputDamageBonus(dressed),
            hero.GetCloseAttackDamageBonus(dressed),
            hero.GetDistantAttackDamageBonus(dressed),
            hero.GetHealingSpellPowerBonus(dressed),
        ];
}

/// <param name="Value">The value that the spell's level adds; none when it adds nothing.</param>
internal sealed record LearnedSpell(string Id, int Level, int? Value);

/// <summary>A player's state on the day on which his town reached the level <c>Town</c>.</summary>
/// <param name="Heroes">The player's heroes, the best one first.</param>
internal sealed record House(int Town, string Player, int Day, Guest[] Heroes, LearnedSpell[] Book);
