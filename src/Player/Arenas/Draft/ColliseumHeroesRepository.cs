using Viruzurive.Core.Device;
using Viruzurive.Player.Heroes;

namespace Viruzurive.Player.Arenas.Draft;

public interface IColliseumHeroesRepository
{
    bool Has(string heroId);
    bool Has(string heroId, int categoryId);

    /// <param name="exceptHeroesIds">The heroes who have been offered already. They come back only when there is nobody else.</param>
    IReadOnlyList<string> GetRandomHeroesForUserToChoose(int count, int categoryId, IEnumerable<string>? exceptHeroesIds);

    /// <summary>Whether another offer could contain a hero who isn't among these.</summary>
    bool HasOthersThan(IEnumerable<string> heroesIds, int categoryId);
    IReadOnlyList<string> GetRandomEnemyTeam();
}

/// <summary>Whom an event has for the player to choose from, and for his enemies.</summary>
public sealed class ColliseumHeroesRepository(
    IRandom<int> random,
    IHeroesRepository heroesRepository,
    IReadOnlyList<ColliseumHeroSettings> heroes,
    IReadOnlyList<EnemyAlgorithmCondition> enemyAlgorithmConditions
) : ObjectUnderProfiler, IColliseumHeroesRepository
{
    public const int TeamSize = 3;

    public bool Has(string heroId) => heroes.Any(hero => hero.id == heroId);

    public bool Has(string heroId, int categoryId) => OfCategory(categoryId).Contains(heroId);

    public IReadOnlyList<string> GetRandomHeroesForUserToChoose(int count, int categoryId, IEnumerable<string>? exceptHeroesIds)
    {
        List<string> shown = [.. OfCategory(categoryId).Intersect(exceptHeroesIds ?? [])],
            candidates = [.. OfCategory(categoryId).Except(shown)],
            offer = [];
        while (offer.Count < count && candidates.Count + shown.Count > 0)
            offer.Add(Draw(candidates.Count > 0 ? candidates : shown));
        return offer;
    }

    public bool HasOthersThan(IEnumerable<string> heroesIds, int categoryId) => OfCategory(categoryId).Except(heroesIds).Any();

    public IReadOnlyList<string> GetRandomEnemyTeam()
    {
        List<string> candidates = [.. heroes.Where(static hero => hero.isUsedForEnemies).Select(static hero => hero.id)],
            team = [],
            choosedClasses = [];
        List<EnemyAlgorithmCondition> waiting = [.. enemyAlgorithmConditions];
        while (team.Count < TeamSize && candidates.Count > 0)
        {
            string drawn = Draw(candidates);
            team.Add(drawn);
            choosedClasses.Add(ClassOf(drawn));
            foreach (EnemyAlgorithmCondition condition in waiting.FindAll(condition => condition.IsInCondition(choosedClasses)))
            {
                waiting.Remove(condition);
                candidates.RemoveAll(hero => condition.lockedClasses.Contains(ClassOf(hero)));
            }
        }
        return team;
    }

    private IEnumerable<string> OfCategory(int categoryId) =>
        heroes.Where(hero => hero.IsInsideCategory(categoryId)).Select(static hero => hero.id);

    private string ClassOf(string heroId) => heroesRepository.GetHeroBy(heroId)?.heroClass?.id ?? "";

    private string Draw(List<string> candidates)
    {
        int index = random.Range(0, candidates.Count);
        string drawn = candidates[index];
        candidates.RemoveAt(index);
        return drawn;
    }
}

/// <summary>
/// Keeps some classes out of an enemy team once it has all the classes of the condition. A class that is listed twice must be there twice.
/// </summary>
public sealed record EnemyAlgorithmCondition(IReadOnlyList<string> conditionClasses, IReadOnlyList<string> lockedClasses)
{
    /// <summary>
    /// Checks whether a team fulfils the condition. If so, its classes are removed from the list, so that they don't count for another
    /// condition.
    /// </summary>
    public bool IsInCondition(List<string> choosedClasses)
    {
        List<string> left = [.. choosedClasses];
        if (!conditionClasses.All(left.Remove))
            return false;
        choosedClasses.Clear();
        choosedClasses.AddRange(left);
        return true;
    }
}
