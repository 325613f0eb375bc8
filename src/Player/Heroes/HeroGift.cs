using Viruzurive.Battle.Rules.Config;
using Viruzurive.Common.Texts;
using Viruzurive.Player.Heroes.Definitions;

namespace Viruzurive.Player.Heroes;

/// <summary>One of the six qualities that grow with a hero's levels.</summary>
/// <param name="name">The name under which the profile keeps the quality.</param>
/// <param name="icon">The name of the quality's picture.</param>
/// <param name="Read">Reads the hero's points: with his equipment, or without.</param>
/// <param name="InBattle">What a number of points is worth in battle.</param>
/// <param name="Impact">How much a point decides in a battle, compared with one of luck.</param>
public sealed record HeroGift(
    string name,
    string icon,
    Func<IHero, bool, int> Read,
    Action<IHero, int> Set,
    Func<HeroPropertiesHelper, int, int> InBattle,
    Func<IHeroTrait, int> Weight,
    double Impact
)
{
    /// <summary>The six qualities. When a weighted draw is left over because of rounding, the last one is chosen.</summary>
    public static readonly HeroGift[] All =
    [
        new(
            "LUCK",
            "luck",
            (hero, dressed) => hero.GetLuck(dressed),
            (hero, value) => hero.SetLuck(value),
            (helper, points) => helper.Luck(points),
            trait => trait.luckWeight,
            Impact: 1
        ),
        new(
            "MIGHT",
            "might",
            (hero, dressed) => hero.GetMight(dressed),
            (hero, value) => hero.SetMight(value),
            (helper, points) => helper.Might(points),
            trait => trait.mightWeight,
            Impact: 4
        ),
        new(
            "INTELLIGENCE",
            "intelligence",
            (hero, dressed) => hero.GetIntelligence(dressed),
            (hero, value) => hero.SetIntelligence(value),
            (helper, points) => helper.Intelligence(points),
            trait => trait.intelligenceWeight,
            Impact: 3
        ),
        new(
            "REGENERATION",
            "regeneration",
            (hero, dressed) => hero.GetRegeneration(dressed),
            (hero, value) => hero.SetRegeneration(value),
            (helper, points) => helper.Regeneration(points),
            trait => trait.regenerationWeight,
            Impact: .4
        ),
        new(
            "VITALITY",
            "vitality",
            (hero, dressed) => hero.GetVitality(dressed),
            (hero, value) => hero.SetVitality(value),
            (helper, points) => helper.Vitality(points),
            trait => trait.vitalityWeight,
            Impact: 1.1
        ),
        new(
            "DEXTERITY",
            "dexterity",
            (hero, dressed) => hero.GetDexterity(dressed),
            (hero, value) => hero.SetDexterity(value),
            (helper, points) => helper.Dexterity(points),
            trait => trait.dexterityWeight,
            Impact: 1.5
        ),
    ];

    public string paramKey => $"default/ID_{name}_HERO_PARAM";
    public string effectKey => $"default/ID_{name}_EFFECT";
    public string aboutKey => $"default/ID_{name}_ABOUT";

    [ListsTextKeys]
    public static IEnumerable<string> ListTextKeys() => All.SelectMany(gift => (string[])[gift.paramKey, gift.effectKey, gift.aboutKey]);

    public static HeroGift? Find(string name) => Array.Find(All, gift => gift.name == name);

    /// <returns>The hero's points, without his equipment.</returns>
    public int Get(IHero hero) => Read(hero, false);

    /// <summary>How often this quality is offered to the hero at a new level, compared with the others.</summary>
    public int WeightFor(IHero hero) => WeightFor(hero.heroRace) + WeightFor(hero.heroKindred) + WeightFor(hero.heroClass);

    /// <summary>Gives the hero the point that a new level brings.</summary>
    public void GiveTo(IHero hero) => Set(hero, Get(hero) + 1);

    /// <summary>
    /// Gives a hero the stats of levels that he gained without the player's choice. They follow his weights, and are always the same.
    /// </summary>
    public static void Teach(IHero hero, int levels)
    {
        int[] weights = [.. All.Select(gift => gift.WeightFor(hero))],
            given = new int[All.Length];
        for (int level = 1; level <= levels; level++)
        {
            int next = Enumerable.Range(0, All.Length).MaxBy(i => weights[i] * level - given[i] * weights.Sum());
            given[next]++;
            All[next].GiveTo(hero);
        }
    }

    private int WeightFor(IHeroTrait? trait) => trait is null ? 0 : Weight(trait);
}
