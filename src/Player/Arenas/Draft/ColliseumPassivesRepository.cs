/*
 * Holds the passives of an event by id and draws offers from them by weight. AddPassive fills it
 * before anything is drawn. An offer grows one passive at a time, and MayJoin compares each
 * candidate with what the offer already contains.
 */
using Viruzurive.Core.Device;

namespace Viruzurive.Player.Arenas.Draft;

public interface IColliseumPassivesRepository
{
    bool Has(string id);
    IColliseumPassive GetPassiveById(string id);

    /// <param name="exceptIds">The passives that have been offered already. They come back only when there is nothing else.</param>
    IReadOnlyList<IColliseumPassive> GetRandomPassivesForUser(int count, IEnumerable<string>? exceptIds);

    /// <summary>Whether another offer could contain a passive that isn't among these.</summary>
    bool HasOthersThan(IEnumerable<string> ids);
}

/// <summary>All passives of an event, and what is offered of them.</summary>
public sealed class ColliseumPassivesRepository(IRandom<int> random) : ObjectUnderProfiler, IColliseumPassivesRepository
{
    public const int MAX_RACE_PASSIVES_COUNT = 1;
    public const int MAX_KINDRED_PASSIVES_COUNT = 1;

    private readonly OrderedDictionary<string, IColliseumPassive> passives = [];

    /// <summary>
    /// Throws if the id is already there, so two passives of an event can't share one.
    /// </summary>
    public void AddPassive(IColliseumPassive passive) => passives.Add(passive.id, passive);

    public bool Has(string id) => passives.ContainsKey(id);

    /// <summary>
    /// Throws for an unknown id; Has tells beforehand whether a saved id still exists.
    /// </summary>
    public IColliseumPassive GetPassiveById(string id) => passives[id];

    public IReadOnlyList<IColliseumPassive> GetRandomPassivesForUser(int count, IEnumerable<string>? exceptIds)
    {
        HashSet<string> shown = [.. exceptIds ?? []];
        List<IColliseumPassive> offer = [];
        while (offer.Count < count)
        {
            // Listed anew for each place, since every draw changes who may follow: after one
            // passive for a kindred, the others with such a limit are out.
            IColliseumPassive[] left = [.. passives.Values.Where(passive => MayJoin(offer, passive))];
            // Passives that weren't shown before go first, and the whole rest is tried only if
            // that draw gives nothing. If both give nothing, the offer stays shorter than asked.
            if (
                (
                    random.Draw([.. left.Where(passive => !shown.Contains(passive.id))], static passive => passive.weight)
                    ?? random.Draw(left, static passive => passive.weight)
                )
                is not { } drawn
            )
                break;
            offer.Add(drawn);
        }
        return offer;
    }

    /// <summary>
    /// The limits for kindred and race needn't be checked, because any single passive may join an
    /// empty offer.
    /// </summary>
    public bool HasOthersThan(IEnumerable<string> ids) => passives.Values.Any(passive => passive.weight > 0 && !ids.Contains(passive.id));

    private static bool MayJoin(List<IColliseumPassive> offer, IColliseumPassive passive) =>
        !offer.Contains(passive)
        && !(passive.HasKindredLimitation() && offer.Count(static other => other.HasKindredLimitation()) >= MAX_KINDRED_PASSIVES_COUNT)
        && !(passive.HasRaceLimitation() && offer.Count(static other => other.HasRaceLimitation()) >= MAX_RACE_PASSIVES_COUNT);
}
