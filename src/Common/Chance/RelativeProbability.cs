/*
 * Lays entries end to end on a scale from 0 to the total weight; a draw returns the entry whose
 * range holds the drawn number. A new entry is placed after the last one. A changed weight counts
 * only once Init has laid out all ranges again.
 */
using Viruzurive.Common.Lifetime;

namespace Viruzurive.Common.Chance;

/// <summary>A choice among things of different weight.</summary>
public sealed class RelativeProbability<T>(RandomGenerator randomGenerator) : ObjectUnderProfiler
{
    private readonly List<RelativeProbabilityDesc<T>> data = [];
    private int currentId;

    public int totalProbability { get; set; }
    public bool hasData => data.Count > 0;

    public void Add(T item, int prob, string? userData = null)
    {
        RelativeProbabilityDesc<T> entry = new()
        {
            owner = this,
            data = item,
            probability = prob,
            userData = userData,
        };
        data.Add(entry);
        Place(entry);
    }

    /// <summary>Rebuilds every range, after weights have been changed.</summary>
    public void Init()
    {
        currentId = totalProbability = 0;
        foreach (RelativeProbabilityDesc<T> entry in data)
            Place(entry);
    }

    /// <summary>
    /// Weights 3 and 1 take the numbers 0 to 2 and 3, so a drawn 3 returns the second entry. A
    /// total of 0 returns a blank entry with id -1 and uses up no random number.
    /// </summary>
    public RelativeProbabilityDesc<T> Get()
    {
        if (totalProbability == 0)
            return new();
        int drawn = randomGenerator.Get(0, totalProbability);
        foreach (RelativeProbabilityDesc<T> entry in data)
            if (entry.from <= drawn && drawn < entry.to)
                return entry;
        return new();
    }

    public void Clear()
    {
        data.Clear();
        currentId = totalProbability = 0;
    }

    private void Place(RelativeProbabilityDesc<T> entry)
    {
        entry.id = currentId++;
        entry.from = totalProbability;
        entry.to = totalProbability += entry.probability;
    }
}
