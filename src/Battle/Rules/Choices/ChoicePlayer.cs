/*
 * Plays one choice at a time on the match and hands back the choice as written, together with the
 * StepRecord of what it did. Take first sets or reads the random generator, then runs Play inside
 * StepRecorder, and Play passes the choice to the method for its kind. A choice that can't be
 * carried out is skipped or logged as a warning, yet it is still returned as written.
 */
using Viruzurive.Battle.Rules.Casting;
using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Matches;
using Viruzurive.Battle.Rules.Steps;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.Common.Lifetime;
using Viruzurive.Common.Logging;
using Viruzurive.Common.Vectors;

namespace Viruzurive.Battle.Rules.Choices;

/// <summary>Takes choices for the unit at turn, step by step, as a player's screen does.</summary>
public sealed class ChoicePlayer(Context context) : ObjectUnderProfiler
{
    private readonly BattleSteps steps = new(context);
    private readonly Match match = context.match;

    /// <returns>The choice as it can be written down, with the state that the random generator had before it.</returns>
    public Choice Take(Choice choice, out StepRecord record)
    {
        if (choice.chance is not null)
            match.randomGenerator.State = choice.chance;
        // The state is read before Play, because steps that draw numbers move the generator on and
        // a replay has to start from the same point.
        Choice written = choice with { chance = match.randomGenerator.State };
        record = StepRecorder.Record(match, () => Play(choice));
        return written;
    }

    private void Play(Choice choice)
    {
        // Ending the turn needs no living unit, so the turn can pass on even when the active unit
        // is dead or missing; other choices are then dropped without a warning.
        if (choice is Choice.EndTurn)
            steps.ChangeTurn();
        else if (context.activeUnit is { alive: true } unit)
            switch (choice)
            {
                case Choice.Walk walk:
                    Walk(unit, walk);
                    break;
                case Choice.Cast cast:
                    Cast(unit, cast);
                    break;
                case Choice.CastFromBook cast:
                    CastFromBook(cast);
                    break;
            }
    }

    private void Walk(Unit unit, Choice.Walk walk)
    {
        foreach (IntVector2 pos in walk.path)
            if (match.ground.GetCell(pos) is { } cell)
                steps.EnterCell(unit, cell);
        // The move is ended even if the path was empty or none of its positions had a cell.
        steps.EndMove(unit);
    }

    private void Cast(Unit unit, Choice.Cast cast)
    {
        if (unit.GetSpellById(cast.spell) is { } spell)
            CastStep.Take(context, unit, spell, FindCell(cast.cell));
        else
            Log.Warning($"ChoicePlayer.Take ~ {unit.name} has no such spell [{cast.spell}]");
    }

    private void CastFromBook(Choice.CastFromBook cast)
    {
        SpellBookUnit? book = match.team1.spellBook;
        // Without a named caster the book itself casts; the spell is looked up in the book of
        // team1 either way.
        Unit? caster = cast.caster is null ? book : match.GetUnitBySlotId(cast.caster);
        if (caster is not null && book?.spellBookSpells.Find(spell => spell.id == cast.spell) is { } spell)
            CastStep.TakeFromBook(context, caster, spell, FindCell(cast.cell));
        else
            Log.Warning($"ChoicePlayer.Take ~ the book has no such spell, or nobody stands for it [{cast.spell}]");
    }

    private GroundCell? FindCell(IntVector2? pos) => pos is { } chosen ? match.ground.GetCell(chosen) : null;
}
