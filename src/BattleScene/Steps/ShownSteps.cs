using Viruzurive.Battle.Rules.Casting;
using Viruzurive.Battle.Rules.Choices;
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Spells;
using Viruzurive.Battle.Rules.Steps;
using Viruzurive.Battle.Rules.Units;

namespace Viruzurive.BattleScene.Steps;

/// <summary>
/// Takes the steps of a battle on the screen. The rules decide each step completely, then the battle is saved, and then the step is shown.
/// A battle interrupted during an animation is resumed after that step.
/// </summary>
public sealed class ShownSteps(SceneManager scene) : ObjectUnderProfiler
{
    private readonly BattleSteps steps = new(scene.context);
    private int acting;

    /// <summary>Raised for every choice. All choices and the battle's beginning are enough to replay it.</summary>
    public event Action<Choice>? OnChoiceTaken;

    /// <summary>Whether a unit is still walking or casting on the screen. The turn only passes on afterwards.</summary>
    public bool isActing => acting > 0;

    /// <summary>Waits until all units have finished walking and casting on the screen, but only for a limited time.</summary>
    public IEnumerator Arrive()
    {
        yield return scene.playback.Watch(Arrival());
        acting = 0;
    }

    /// <param name="path">The unit's path, beginning with its own cell. The walk ends where the unit can't go on or is stopped.</param>
    public IEnumerator Walk(Unit unit, List<IntVector2> path) => Act(ShowWalk(unit, path));

    /// <summary>Takes the step into the next cell while the unit's walk is being shown.</summary>
    /// <returns>Whether the unit may walk on.</returns>
    public bool EnterCell(Unit unit, GroundCell cell)
    {
        if (unit != scene.context.activeUnit)
            return false;
        Tell(new Choice.Walk([cell.pos]));
        StepRecord record = steps.EnterCell(unit, cell);
        GameService.DoSave();
        scene.playback.Start(record);
        return unit.canMove;
    }

    /// <param name="cell">None for a spell that asks for no choice.</param>
    public IEnumerator Cast(Unit caster, Spell spell, GroundCell? cell)
    {
        Tell(new Choice.Cast(spell.id, cell?.pos));
        return Finish(CastStep.Take(scene.context, caster, spell, cell));
    }

    /// <param name="caster">The unit that casts for the book; none when the book casts by itself.</param>
    public IEnumerator CastFromBook(Unit? caster, Spell spell, GroundCell? cell)
    {
        if ((caster ?? scene.match.team1.spellBook) is not { } speaking)
            return Nothing();
        Tell(new Choice.CastFromBook(spell.id, caster?.slotId, cell?.pos));
        return Finish(CastStep.TakeFromBook(scene.context, speaking, spell, cell));
    }

    /// <summary>Applies the effects of the first turn. The caller shows the record.</summary>
    public StepRecord Start()
    {
        StepRecord record = steps.Start();
        GameService.DoSave();
        return record;
    }

    /// <summary>Passes the turn on. The caller shows the record.</summary>
    public StepRecord ChangeTurn()
    {
        Tell(new Choice.EndTurn());
        StepRecord record = steps.ChangeTurn();
        GameService.DoSave();
        return record;
    }

    private IEnumerator ShowWalk(Unit unit, List<IntVector2> path)
    {
        if (scene.groundView.GetUnitById(unit) is { } view)
        {
            yield return scene.playback.Watch(view.ShowMove(path));
            view.SetPos(unit.pos);
        }
        else
            foreach (IntVector2 pos in path.Skip(1))
                if (scene.match.ground.GetCell(pos) is not { } cell || !EnterCell(unit, cell))
                    break;
        if (unit != scene.context.activeUnit)
            yield break;
        // At the end of a walk, luck may give the unit its move points back.
        yield return Finish(steps.EndMove(unit));
    }

    private IEnumerator Finish(StepRecord record)
    {
        // The battle is saved even after a step with nothing to show, since failed rolls raise later chances.
        GameService.DoSave();
        return Act(scene.playback.Play(record));
    }

    private IEnumerator Act(IEnumerator show)
    {
        acting++;
        yield return show;
        acting = Math.Max(0, acting - 1);
    }

    private IEnumerator Arrival()
    {
        while (isActing)
            yield return null;
    }

    private void Tell(Choice choice) => OnChoiceTaken?.Invoke(choice with { chance = scene.match.randomGenerator.State });

    private static IEnumerator Nothing()
    {
        yield break;
    }
}
