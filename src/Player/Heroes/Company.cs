using Viruzurive.Battle.Rules.Units;
using Viruzurive.Player.Heroes.Definitions;

namespace Viruzurive.Player.Heroes;

public enum CompanyReach
{
    /// <summary>All others of the hero's race in his team.</summary>
    OwnRace,
    Friends,
    FriendsBeside,
    EnemiesBeside,

    /// <summary>All enemies, unless they are dead like himself.</summary>
    LivingEnemies,
}

/// <summary>What a hero gives to others, or takes from them, for as long as he stands on the field.</summary>
/// <param name="Amount">In points, or in percent.</param>
public sealed record CompanyGift(IHero Giver, CompanyReach Reach, UnitRpgParamMod.Name Stat, int Amount, bool IsPercent);

/// <summary>Tells before a battle what <see cref="UnitStatHelper"/> then does for heroes who fight together.</summary>
public sealed class Company(IHeroKindredLevelsRepository levels) : ObjectUnderProfiler
{
    private static readonly Dictionary<string, (CompanyReach Reach, UnitRpgParamMod.Name Stat)> gifts = new()
    {
        [Kindred.Get(Kindred.Name.RACE_HUMAN)] = (CompanyReach.OwnRace, UnitRpgParamMod.Name.Might),
        [Kindred.Get(Kindred.Name.RACE_ORC)] = (CompanyReach.OwnRace, UnitRpgParamMod.Name.Vitality),
        [Kindred.Get(Kindred.Name.RACE_ELF)] = (CompanyReach.OwnRace, UnitRpgParamMod.Name.Luck),
        [Kindred.Get(Kindred.Name.RACE_UNDEAD)] = (CompanyReach.LivingEnemies, UnitRpgParamMod.Name.Luck),
        [Kindred.Get(Kindred.Name.CLASS_TANK)] = (CompanyReach.FriendsBeside, UnitRpgParamMod.Name.inputDamageBonus),
        [Kindred.Get(Kindred.Name.CLASS_DD)] = (CompanyReach.EnemiesBeside, UnitRpgParamMod.Name.Regeneration),
        [Kindred.Get(Kindred.Name.CLASS_SUPPORT)] = (CompanyReach.Friends, UnitRpgParamMod.Name.Intelligence),
        [Kindred.Get(Kindred.Name.CLASS_NUKER)] = (CompanyReach.Friends, UnitRpgParamMod.Name.Might),
        [Kindred.Get(Kindred.Name.CLASS_HEALER)] = (CompanyReach.Friends, UnitRpgParamMod.Name.Regeneration),
    };

    /// <returns>What his race gives, then what his class does.</returns>
    public IEnumerable<CompanyGift> GiftsOf(IHero hero)
    {
        foreach (IHeroTrait trait in new IHeroTrait?[] { hero.heroRace, hero.heroClass }.OfType<IHeroTrait>())
            if (gifts.TryGetValue(trait.id, out (CompanyReach Reach, UnitRpgParamMod.Name Stat) gift))
                yield return new(
                    hero,
                    gift.Reach,
                    gift.Stat,
                    levels.GetModifierByLevel(hero.currentLevel, trait.id),
                    levels.GetModifierByLevelText(hero.currentLevel, trait.id).EndsWith('%')
                );
    }
}
