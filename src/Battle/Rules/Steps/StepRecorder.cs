using Viruzurive.Battle.Rules.Buffs;
using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Matches;
using Viruzurive.Battle.Rules.Tokens;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.Common.Vectors;

namespace Viruzurive.Battle.Rules.Steps;

/// <summary>
/// Records every change of a match while a step is taken. Units, cells and tokens report their changes themselves, so that no rule can
/// forget to. Screen numbers, speech, sounds and the tutorial read the record.
/// </summary>
public sealed class StepRecorder
{
    private readonly List<StepEvent> events = [];
    private readonly Match match;
    private StatCause cause;
    private StepEvent? outcome;

    private StepRecorder(Match match)
    {
        this.match = match;
        match.recorder = this;
    }

    /// <summary>Takes a step and records it. A step within another one is part of that one's record.</summary>
    public static StepRecord Record(Match match, Action step)
    {
        if (match.recorder is { } outer)
        {
            int first = outer.events.Count;
            step();
            return new(outer.events[first..]);
        }
        StepRecorder recorder = new(match);
        try
        {
            step();
        }
        finally
        {
            match.recorder = null;
        }
        if (recorder.outcome is { } outcome)
            recorder.Add(outcome);
        return new(recorder.events);
    }

    /// <summary>Sets the reason that is recorded with changes, until the result is disposed of.</summary>
    public Reason Because(StatCause cause)
    {
        Reason reason = new(this, this.cause);
        this.cause = cause;
        return reason;
    }

    /// <summary>How many events have been recorded so far.</summary>
    public int count => events.Count;

    public IReadOnlyList<StepEvent> Since(int count) => events[count..];

    public void Add(StepEvent happened) => events.Add(happened);

    /// <summary>Sets the battle's outcome, which is always the last event of the record: one blow may kill several units.</summary>
    public void Conclude(StepEvent outcome) => this.outcome = outcome;

    public void StatChanged(Unit unit, int stat, int from, int to) => Add(new StepEvent.StatChanged(unit.id, stat, from, to, cause));

    public void UnitMoved(Unit unit, IntVector2 from) => Add(new StepEvent.UnitMoved(unit.id, from, unit.pos));

    public void UnitTurned(Unit unit) => Add(new StepEvent.UnitTurned(unit.id, unit.dir));

    public void TokenLaid(Token token) => Add(new StepEvent.TokenLaid(token.id, token.tokenId, token.pos));

    public void TokenGone(Token token, Unit? taker) => Add(new StepEvent.TokenGone(token.id, token.tokenId, token.pos, taker?.id));

    public void BuffLaid(Unit unit, Buff buff) => Add(new StepEvent.BuffLaid(unit.id, buff.spell.id, buff.operationIndex, buff.effect));

    public void BuffTicked(Unit unit, Buff buff, bool isShown, bool hasHealed) =>
        Add(new StepEvent.BuffTicked(unit.id, buff.caster?.id, buff.spell.id, buff.operationIndex, buff.effect, isShown, hasHealed));

    public void BuffEnded(Unit unit, Buff buff) => Add(new StepEvent.BuffEnded(unit.id, buff.spell.id, buff.operationIndex));

    public void GraveLaid(GroundCell cell, Unit unit) => Add(new StepEvent.GraveLaid(cell.pos, unit.id, cell.permanentGrave));

    public readonly struct Reason(StepRecorder recorder, StatCause before) : IDisposable
    {
        public void Dispose() => recorder.cause = before;
    }
}
