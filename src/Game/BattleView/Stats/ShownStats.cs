/*
 * Carries stat changes from the battle's steps over to the numbers on screen, with an effect on
 * the panel for some. Show takes one event, finds its unit and adds the difference to the shown
 * number; it returns null, as there is nothing to wait for. Events of other kinds, and those whose
 * unit isn't found, are passed over.
 */
using System.Collections;
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Steps;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.Common.Lifetime;
using Viruzurive.Game.BattleScene.Steps;
using Viruzurive.Game.BattleView.Hud.Panel;

namespace Viruzurive.Game.BattleView.Stats;

/// <summary>Moves the numbers that the player sees when the screen comes to their changes.</summary>
public sealed class ShownStats(UiStats uiStats, UiGameHudTeam panel) : ObjectUnderProfiler, IStepView
{
    public IEnumerator? Show(StepEvent happened)
    {
        if (happened is StepEvent.StatChanged change && FindUnit(change.unit) is { } unit) Show(unit, change);
        return null;
    }

    /// <summary>
    /// The fallen are searched as well, because a change may be shown after its unit has left the
    /// living.
    /// </summary>
    private static Unit? FindUnit(int id) =>
        CurrentBattle.match is not { } match ? null : match.GetUnitById(id) ?? match.team1.deadUnits.Concat(match.team2.deadUnits).FirstOrDefault(dead => dead.id == id);

    private void Show(Unit unit, StepEvent.StatChanged change)
    {
        // The difference is added instead of setting the new value: 3 to 5 adds 2 to whatever the
        // screen shows.
        int difference = change.to - change.from;
        if (change.stat == Stat.Move)
        {
            uiStats.Get(unit).stat[Stat.Move].valueSilent += difference;
            // A new turn brings all of them: that is no event of its own.
            if (change.cause != StatCause.NewTurn) panel.TryShowMoveEffect(unit, difference > 0);
            return;
        }
        uiStats.Get(unit).Add(change.stat, difference);
        // The pattern takes in all four elements, so the test for a gain holds for each of them.
        // Losses change the number without this effect.
        if (difference > 0 && change.stat is Stat.Fire or Stat.Air or Stat.Earth or Stat.Water) panel.OnValueChanged(unit, change.stat, difference);
    }
}
