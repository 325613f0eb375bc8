namespace Viruzurive.Battle.Rules.Steps;

/// <summary>All that one step of the rules did, in order.</summary>
public sealed record StepRecord(IReadOnlyList<StepEvent> events)
{
    public IEnumerable<TEvent> Of<TEvent>()
        where TEvent : StepEvent => events.OfType<TEvent>();
}
