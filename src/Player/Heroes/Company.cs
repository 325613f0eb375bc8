using Viruzurive.Battle.Rules.Units;
using Viruzurive.Player.Heroes.Definitions;

namespace Viruzurive.Player.Heroes;

/// <summary>What a hero gives to others, or takes from them, for as long as he stands on the field.</summary>
/// <param name="Amount">In points, or in percent.</param>
public sealed record CompanyGift(IHero Giver, CompanyReach Reach, UnitRpgParamMod.Name Stat, int Amount, bool IsPercent);

/// <summary>Tells before a battle what <see cref="UnitStatHelper"/> then does for heroes who fight together.</summary>
public sealed class Company(IHeroKindredLevelsRepository levels) : ObjectUnderProfiler
{
    /// <returns>What his race gives, then what his class does.</returns>
    public IEnumerable<CompanyGift> GiftsOf(IHero hero)
    {
        foreach (IHeroTrait trait in new IHeroTrait?[] { hero.heroRace, hero.heroClass }.OfType<IHeroTrait>())
            if (UnitStatHelper.GiftOf(Kindred.Get(trait.id)) is { } gift)
                yield return new(
                    hero,
                    gift.Reach,
                    gift.Stat,
                    levels.GetModifierByLevel(hero.currentLevel, trait.id),
                    levels.GetModifierByLevelText(hero.currentLevel, trait.id).EndsWith('%')
                );
    }
}
