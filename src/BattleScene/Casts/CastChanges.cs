using Viruzurive.Battle.Rules.Steps;

namespace Viruzurive.BattleScene.Casts;

/// <summary>
/// The changes made by a cast that haven't been shown yet. Each change is shown once: at its moment, or else when the cast is over.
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

    /// <summary>Takes those of the given changes that haven't been shown yet.</summary>
    public List<StepEvent> Take(IReadOnlyList<StepEvent> some)
    {
        // Compared by reference, since two separate changes may have equal values.
        HashSet<StepEvent> wanted = new(some, ReferenceEqualityComparer.Instance);
        return Take(wanted.Contains);
    }

    /// <summary>Takes the first change that matches and hasn't been shown yet.</summary>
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
