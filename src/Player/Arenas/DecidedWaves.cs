using Viruzurive.Player.Heroes;

namespace Viruzurive.Player.Arenas;

/// <summary>Leaves out the fights that are decided before they begin, so that a run starts near the level of the player's strongest hero.</summary>
public sealed class DecidedWaves(ILadderConfig config, IHeroesRepository everybody) : ObjectUnderProfiler
{
    /// <summary>Heroes of the player beat somebody of their own level less often than not; of nine tenths of it, four times out of five.</summary>
    private const float Near = .9f;

    /// <param name="LevelOf">Tells the level of a defender.</param>
    /// <returns>How many waves come before the one in which a run begins.</returns>
    public static int Count(ILadderEventConfig ladder, int strongest, Func<string, int> LevelOf)
    {
        int first = 0;
        while (first + 1 < ladder.totalWaves && ladder.GetDefendersFor(first + 1).All(id => LevelOf(id) <= strongest * Near))
            first++;
        return first;
    }

    public int CountIn(string eventId) =>
        config.GetEventBy(eventId) is { } ladder
            ? Count(ladder, everybody.unlockedUserHeroes.Select(static hero => hero.currentLevel).DefaultIfEmpty().Max(), id =>
                everybody.GetHeroBy(id)?.currentLevel ?? int.MaxValue
            )
            : 0;
}
