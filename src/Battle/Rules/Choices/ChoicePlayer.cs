using Viruzurive.Battle.Rules.Casting;
using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Matches;
using Viruzurive.Battle.Rules.Steps;
using Viruzurive.Common.Lifetime;
using Viruzurive.Common.Vectors;

namespace Viruzurive.Battle.Rules.Choices;

/// <summary>Takes choices for the unit at turn, step by step, as a player's screen does.</summary>
public sealed class ChoicePlayer(Context context) : ObjectUnderProfiler
{
    private readonly BattleSteps steps = new(context);
    private readonly Match match = context.match;

    /// <returns>The choice as it can be written down: with the chance that it met.</returns>
    public Choice Take(Choice choice, out StepRecord record)
    {
        if (choice.chance is not null) match.randomGenerator.State = choice.chance;
        Choice written = choice with { chance = match.randomGenerator.State };
        record = StepRecorder.Record(match, () => Play(choice));
        return written;
    }

    private void Play(Choice choice)
    {
        if (choice is Choice.EndTurn) steps.ChangeTurn();
        else if (context.activeUnit is { alive: true } unit)
            switch (choice)
            {
                case Choice.Walk walk:
                    foreach (IntVector2 pos in walk.path)
                        if (match.ground.GetCell(pos) is { } cell) steps.EnterCell(unit, cell);
                    steps.EndMove(unit);
                    break;
                case Choice.Cast cast when unit.GetSpellById(cast.spell) is { } spell:
                    CastStep.Take(context, unit, spell, FindCell(cast.cell));
                    break;
                case Choice.CastFromBook cast when match.team1.spellBook is { } book && book.spellBookSpells.Find(spell => spell.id == cast.spell) is { } spell:
                    CastStep.TakeFromBook(context, cast.caster is null ? book : match.GetUnitBySlotId(cast.caster) ?? book, spell, FindCell(cast.cell));
                    break;
            }
    }

    private GroundCell? FindCell(IntVector2? pos) => pos is { } chosen ? match.ground.GetCell(chosen) : null;
}
