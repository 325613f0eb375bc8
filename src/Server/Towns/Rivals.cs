using Viruzurive.Common.Chance;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Heroes.Equipment;

namespace Viruzurive.Server.Towns;

/// <summary>
/// Creates the heroes of other towns. They gain levels and equipment as a player's heroes do, and are the same each time. It can be used
/// from any thread.
/// </summary>
public sealed class Rivals
{
    private const int HighestLevel = 30,
        LevelsForAThing = 10,
        Precision = 1_000_000;

    private readonly Dictionary<string, IHero> heroes;
    private readonly Dictionary<string, IHeroConfig> born;
    private readonly IInventory[] things;

    public Rivals(IHeroesRepository heroesRepository, IHeroesConfig heroesConfig, IInventoryRepository inventoryRepository)
    {
        heroes = heroesRepository.userHeroes.Where(static hero => hero.skinOfHero.Length == 0).ToDictionary(static hero => hero.id);
        born = heroes.Keys.ToDictionary(static id => id, heroesConfig.GetHeroConfigBy);
        things = [.. inventoryRepository.availableInventories.Select(inventoryRepository.GetInventory).OfType<IInventory>()];
    }

    public IEnumerable<string> heroesIds => heroes.Keys;

    public IHero GetHeroBy(string id) => heroes[id];

    /// <param name="strength">The heroes' level. Levels above the highest one count as additional level-ups.</param>
    /// <param name="town">The town's number. It seeds the choices, so that a town's heroes stay the same and only grow.</param>
    /// <returns>The team, without heroes that the game no longer has.</returns>
    public Rival[] MakeTeam(IEnumerable<string> ids, double strength, int town)
    {
        HashSet<string> taken = [];
        return
        [
            .. ids.Select(
                    (id, i) => heroes.TryGetValue(id, out IHero? hero) ? Make(hero, (int)Math.Round(strength), town * 3 + i, taken) : null
                )
                .OfType<Rival>(),
        ];
    }

    private Rival Make(IHero hero, int strength, int seed, HashSet<string> taken)
    {
        int level = Math.Clamp(strength, 1, HighestLevel);
        int[] gifts = Learn(hero, strength, new(seed), static (first, second, _) =>
            HeroGift.All[first].Impact >= HeroGift.All[second].Impact ? first : second
        );
        List<WornThing> worn = [];
        for (int slot = 0; slot < hero.heroClass!.slotsTotal; slot++)
        {
            if (level < hero.heroClass.GetSlotUnlockLevelAt(slot))
                continue;
            IInventory[] fitting =
            [
                .. things.Where(thing =>
                    thing.type == hero.heroClass.GetSlotTypeAt(slot)
                    && !taken.Contains(thing.id)
                    && thing.CanAttachToHeroWith(level, hero.heroRace!.id, hero.heroClass.id, hero.heroKindred!.id)
                ),
            ];
            if (fitting.Length == 0)
                continue;
            IInventory chosen = fitting[new RandomGenerator(seed * 5 + slot).Get(0, fitting.Length)];
            taken.Add(chosen.id);
            worn.Add(new(chosen, Math.Min(chosen.levelsTotal, 1 + strength / LevelsForAThing), slot));
        }
        IHeroConfig child = born[hero.id];
        return new(
            hero.id,
            level,
            child.GetVitality() + gifts[4],
            child.GetMight() + gifts[1],
            child.GetRegeneration() + gifts[3],
            child.GetIntelligence() + gifts[2],
            child.GetLuck() + gifts[0],
            child.GetDexterity() + gifts[5],
            worn
        );
    }

    /// <summary>Has a hero choose among two gifts at each level, never the last one again, as players do.</summary>
    /// <param name="choose">Chooses between two gifts, whose numbers it gets with how often each gift was taken before.</param>
    /// <returns>The points that he got, in the order of <see cref="HeroGift.All"/>.</returns>
    public static int[] Learn(IHero hero, int strength, RandomGenerator lessons, Func<int, int, int[], int> choose)
    {
        int[] taken = new int[HeroGift.All.Length];
        int last = -1;
        for (int level = 2; level <= strength; level++)
        {
            int[] weights = [.. HeroGift.All.Select((gift, i) => i == last ? 0 : gift.WeightFor(hero))];
            int first = Draw(weights, lessons);
            weights[first] = 0;
            last = choose(first, Draw(weights, lessons), taken);
            taken[last]++;
        }
        return taken;
    }

    private static int Draw(int[] weights, RandomGenerator lessons)
    {
        double drawn = (double)lessons.Get(0, Precision) / Precision * weights.Sum();
        for (int i = 0; i < weights.Length - 1; i++)
        {
            if (drawn < weights[i])
                return i;
            drawn -= weights[i];
        }
        return weights.Length - 1;
    }
}
