using Viruzurive.Battle.Rules.Units;
using Viruzurive.BattleScene.Selection;

namespace Viruzurive.Metagame.Lessons.InBattle;

/// <summary>Moves the hero whose turn it is, without the player.</summary>
/// <param name="parameters">The cells of the way.</param>
[TutorialTask("Battle", "Do Move Unit")]
public sealed class DoMoveUnitTask(IGameServicesProvider services, string parameters) : LastingBattleTask(services)
{
    protected override IEnumerator Act()
    {
        Unit unit = scene.context.activeUnit!;
        SelectionManager.RemoveMoveMarker();
        SelectionManager.Empty();
        yield return scene.steps.Walk(unit, [unit.pos, .. ParseCells(Split(parameters))]);
        SelectionManager.UnitSelected();
        TellBegun();
    }
}

/// <summary>Makes the hero whose turn it is cast a spell, without the player.</summary>
/// <param name="parameters">The spell, then the cell at which it is aimed.</param>
[TutorialTask("Battle", "Do Use Spell")]
public sealed class DoUseSpellTask(IGameServicesProvider services, string parameters) : LastingBattleTask(services)
{
    protected override IEnumerator Act()
    {
        string[] pieces = Split(parameters);
        Unit unit = scene.context.activeUnit!;
        if (pieces.Length < 2 || unit.GetSpellById(pieces[0]) is not { } spell)
            Log.Error($"DoUseSpellTask ~ [{unit.name}] has no spell [{pieces[0]}]");
        else if (unit.CanUseSpell(spell))
            yield return scene.steps.Cast(unit, spell, scene.match.ground.GetCell(IntVector2.ParseShortString(pieces[1])));
        TellBegun();
    }
}

[TutorialTask("Battle", "Do Turn End")]
public sealed class DoTurnEndTask(IGameServicesProvider services) : LastingBattleTask(services)
{
    private bool nextTurnHappen;

    protected override IEnumerator Act()
    {
        SelectionManager.Empty(); // if a lesson leads the next turn too, nobody else removes the marks
        battleLogicStatusProvider.OnNextTurnSequenceEnd += OnNextTurnSequenceEndCB;
        battleLogicStatusProvider.ActiveteNextTurn();
        while (!nextTurnHappen)
            yield return null;
        battleLogicStatusProvider.OnNextTurnSequenceEnd -= OnNextTurnSequenceEndCB;
    }

    private void OnNextTurnSequenceEndCB() => nextTurnHappen = true;
}
