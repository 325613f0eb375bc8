/*
 * Turns hero ids, a strength and a town's number into a team for a duel. The constructor reads the
 * heroes, their records and the equipment once; MakeTeam then has Make build the duelists in turn,
 * with Learn and Draw choosing their gifts. The random generators are seeded from the town's
 * number and the hero's place, so the same arguments give the same team. The set of taken things
 * passes from hero to hero within one team.
 */
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Common.Chance;
using Viruzurive.Core.Services;
using Viruzurive.Game.Start.Windowless;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Heroes.Equipment;
using Viruzurive.PlayerView.Heroes.LevelUp;

namespace Viruzurive.Bench.Duels;

/// <summary>Makes the heroes of other towns. They learn and dress as a player's do, and are the same each time.</summary>
internal sealed class Rivals
{
    private const int HighestLevel = 30, LevelsForAThing = 10, Precision = 1_000_000;

    /// <summary>What a point is worth in a battle, in the order of the gifts: luck, might, intelligence, regeneration, vitality, dexterity.</summary>
    private static readonly double[] worth = [1, 4, 3, .4, 1.1, 1.5];

    private readonly Dictionary<string, IHero> heroes;
    private readonly Dictionary<string, HeroPropertiesSrc> records;
    private readonly IInventory[] things;

    public Rivals(WindowlessGame game)
    {
        // Heroes with a skin are left out. A duplicate id among the rest would throw here.
        heroes = game.Get<IHeroesRepository>(SubsystemIdentity.EXTENDED_HEROES_REPOSITORY).userHeroes.Where(hero => hero.skinOfHero.Length == 0).ToDictionary(hero => hero.id);
        records = heroes.Keys.ToDictionary(id => id, game.battles.RecordOf);
        IInventoryRepository wardrobe = game.Get<IInventoryRepository>();
        things = [.. wardrobe.availableInventories.Select(id => wardrobe.GetInventory(id)!)];
    }

    public IHero HeroBy(string id) => heroes[id];

    /// <summary>Each three of all heroes.</summary>
    public string[][] AllTeams
    {
        get
        {
            string[] all = [.. heroes.Keys];
            // The indices rise, a < b < c, so no team comes again in another order: four heroes
            // give 4 teams, five give 10.
            return [.. from a in Enumerable.Range(0, all.Length) from b in Enumerable.Range(a + 1, all.Length - a - 1) from c in Enumerable.Range(b + 1, all.Length - b - 1) select (string[])[all[a], all[b], all[c]]];
        }
    }

    /// <param name="strength">A level. What lies above the highest one comes as further lessons.</param>
    /// <param name="town">Its number: its heroes never change, they only grow.</param>
    public Duelist[] MakeTeam(string[] ids, double strength, int town)
    {
        HashSet<string> taken = [];
        // A town owns three seeds: town 2 uses 6, 7 and 8. A fourth id would reach into the seeds
        // of the next town.
        return [.. ids.Select((id, i) => Make(heroes[id], (int)Math.Round(strength), town * 3 + i, taken))];
    }

    private Duelist Make(IHero hero, int strength, int seed, HashSet<string> taken)
    {
        int level = Math.Clamp(strength, 1, HighestLevel);
        // Lessons follow the full strength, while the level stops at 30: strength 35 gives level
        // 30 and 34 gifts.
        int[] gifts = Learn(hero, strength, new(seed)), worn = new int[10];
        HeroPropertiesSrc born = records[hero.id];
        for (int slot = 0; slot < hero.heroClass!.slotsTotal; slot++)
        {
            if (level < hero.heroClass.GetSlotUnlockLevelAt(slot)) continue;
            IInventory[] fitting = [.. things.Where(thing => thing.type == hero.heroClass.GetSlotTypeAt(slot) && !taken.Contains(thing.id)
                && thing.CanAttachToHeroWith(level, hero.heroRace!.id, hero.heroClass.id, hero.heroKindred!.id))];
            if (fitting.Length == 0) continue;
            // This generator is apart from that of the lessons, so the number of lessons doesn't
            // shift the choice.
            IInventory chosen = fitting[new RandomGenerator(seed * 5 + slot).Get(0, fitting.Length)];
            taken.Add(chosen.id);
            // Strength 25 asks for level 3 of the thing and 35 for level 4, but no more than the
            // thing has.
            IInventoryBonuses gives = chosen.GetBonuses(Math.Min(chosen.levelsTotal, 1 + strength / LevelsForAThing));
            int[] bonuses = [gives.vitalityBonus, gives.mightBonus, gives.regenerationBonus, gives.intelligenceBonus, gives.luckBonus, gives.dexterityBonus,
                gives.inputDamageBonus, gives.closeAttackDamageBonus, gives.distantAttackDamageBonus, gives.healingSpellPowerBonus];
            for (int i = 0; i < worn.Length; i++) worn[i] += bonuses[i];
        }
        // Gifts are counted in the order of worth, while vitality comes first here, hence the
        // crossed indices. What the things give goes separately in worn, whose first six places
        // follow this same order.
        return new(hero.id, level,
            [born.vitality + gifts[4], born.might + gifts[1], born.regeneration + gifts[3], born.intelligence + gifts[2], born.luck + gifts[0], born.dexterity + gifts[5], 0, 0, 0, 0], worn);
    }

    /// <summary>As a player's hero: each level offers two gifts, never the last one again, and the better one is taken.</summary>
    private static int[] Learn(IHero hero, int strength, RandomGenerator lessons)
    {
        int[] gifts = new int[HeroGift.All.Length];
        int last = -1;
        for (int level = 2; level <= strength; level++)
        {
            int[] weights = [.. HeroGift.All.Select((gift, i) => i == last ? 0 : gift.WeightFor(hero.heroRace) + gift.WeightFor(hero.heroKindred) + gift.WeightFor(hero.heroClass))];
            int first = Draw(weights, lessons);
            // Without this the second offer could be the first one again.
            weights[first] = 0;
            int second = Draw(weights, lessons);
            last = worth[first] >= worth[second] ? first : second;
            gifts[last]++;
        }
        return gifts;
    }

    private static int Draw(int[] weights, RandomGenerator lessons)
    {
        // With the weights 2, 0, 3 a drawn 2.5 isn't below 2, so .5 is left; that isn't below 0
        // either, and the last index, 2, is returned.
        double drawn = (double)lessons.Get(0, Precision) / Precision * weights.Sum();
        for (int i = 0; i < weights.Length - 1; i++)
        {
            if (drawn < weights[i]) return i;
            drawn -= weights[i];
        }
        return weights.Length - 1;
    }
}
