/*
 * Brings a running battle to its end within moments. Strike removes all but one unit of the losing
 * team, puts that one next to the striker with a single hit point, and starts a routine that casts
 * a real spell at it. StrikeInTurn does the same for team1 once the player has control. A scene
 * with a loaded match is needed, and both teams must have units.
 */
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Spells;
using Viruzurive.Battle.Rules.Steps;
using Viruzurive.Battle.Rules.Teams;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.BattleScene;
using Viruzurive.BattleScene.Controls;
using Viruzurive.Engine.Stages;

namespace Viruzurive.Gallery.Pages;

/// <summary>Ends a battle as a battle ends: somebody strikes the last one down.</summary>
internal static class LastBlows
{
    private const int Plenty = 9;

    /// <summary>Waits until the player has the turn, and wins.</summary>
    public static void StrikeInTurn(Stage stage)
    {
        stage.RunUntil(() => SceneManager.Context!.control is ControlPlayer, mostSeconds: 100);
        stage.Run(3, framesPerSecond: 20);
        Strike(SceneManager.Running, SceneManager.Match!.team1);
    }

    /// <param name="winner">The team whose first unit strikes.</param>
    public static void Strike(SceneManager scene, Team winner)
    {
        Unit striker = winner.units[0],
            last = winner.opposite.units[^1];
        // The loop runs over a copy, so it stays valid even if a registered death changes the
        // team's list.
        foreach (Unit other in winner.opposite.units.Where(unit => unit != last).ToArray())
        {
            other.hp = 0;
            StepRecorder.Record(scene.match, () => GameService.GameControl.RegisterDeath(scene.context, other, striker));
            scene.groundView.GetUnitById(other)!.Hide();
        }
        scene.context.SetActiveUnit(striker);
        scene.context.ActivateControl(null); // nobody else strikes
        (striker.fire, striker.air, striker.earth, striker.water) = (Plenty, Plenty, Plenty, Plenty);
        (last.hp, last.lastEvadeModifier) = (1, -1000); // he must not dodge
        // Takes the first neighbouring cell that lies on the map and holds no unit; First throws
        // if there is none. The move must come before the routine starts, because the spell is
        // chosen by whether it reaches this cell.
        last.SetPos(Neighbours.Select(step => striker.pos + step).First(pos => scene.match.ground.GetCell(pos) is { unit: null }));
        scene.groundView.GetUnitById(last)!.SetPos(last.pos);
        scene.uiStats.SynchAll();
        scene.StartRoutine(Strike(scene, striker, last));
    }

    private static IEnumerable<IntVector2> Neighbours => [new(1, 0), new(0, 1), new(-1, 0), new(0, -1)];

    private static IEnumerator Strike(SceneManager scene, Unit striker, Unit last)
    {
        // Takes the striker's first spell that reaches the victim's cell, and throws if none does.
        // This relies on the resources and positions set in Strike.
        Spell blow = striker.spells.First(spell => spell.HasTargets(striker) && spell.GetReached(striker).Contains(last.cell));
        // The turn ends only after the cast has played out.
        yield return scene.steps.Cast(striker, blow, last.cell);
        scene.uiGameHud.TurnEndInstant();
    }
}
