using Viruzurive.Battle.Rules.Steps;

namespace Viruzurive.BattleScene.Casts;

/// <summary>
/// What a cast has changed and nobody has seen yet. Each change is shown once: at its moment, or else when the cast is over.
/// </summary>
public sealed class CastChanges(IEnumerable<StepEvent> changes)
{
    private readonly List<StepEvent> unseen = [.. changes];

    public List<StepEvent> Take(Predicate<StepEvent> which)
    {
        List<StepEvent> taken = unseen.FindAll(which);
        unseen.RemoveAll(which);
        return taken;
    }

    /// <summary>Those of the given ones that nobody has shown.</summary>
    public List<StepEvent> Take(IReadOnlyList<StepEvent> some)
    {
        // Compared by reference, since two separate changes may have equal values.
        HashSet<StepEvent> wanted = new(some, ReferenceEqualityComparer.Instance);
        return Take(wanted.Contains);
    }

    /// <summary>The first one of its kind.</summary>
    public List<StepEvent> TakeFirst(Predicate<StepEvent> which)
    {
        int at = unseen.FindIndex(which);
        if (at < 0)
            return [];
        StepEvent first = unseen[at];
        unseen.RemoveAt(at);
        return [first];
    }

    public List<StepEvent> TakeAll() => Take(_ => true);
}
