/*
 * Brings fallen units of a team back to the field, either all at once or one that the player has
 * paid for. Revive picks the units and ProcessReviving clears the graves, stands the units up,
 * recalculates the bonuses and saves. Only then does a routine reveal the hidden views one by one.
 * All this works on SceneManager.Running, so a battle scene must be there.
 */
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Teams;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.BattleScene;
using Viruzurive.BattleScene.Revival;
using Viruzurive.BattleScene.Selection;
using Viruzurive.BattleView.Units;

namespace Viruzurive.Metagame.BattleSetup.Revival;

/// <summary>
/// Revives units in full health where they fell, or beside it. Payment and save happen in the same frame, the animation after that.
/// </summary>
/// <param name="chooseHeroToReviveController">Sells revivals; null where nobody is revived for money.</param>
public sealed class DeadUnitsReviver(IAudioPlayer audioPlayer, IChooseHeroToReviveController? chooseHeroToReviveController)
    : ObjectUnderProfiler,
        IDeadUnitsReviver
{
    /// <summary>
    /// The pause follows each unit, the last one too: reviving 3 units keeps the input locked for
    /// about .63 seconds.
    /// </summary>
    private const float SecondsBetween = .21f;

    /// <summary>
    /// Without confirm all dead units are revived, and OnReviveCompleted is called even if there
    /// are none. With confirm nothing happens when nobody is dead or there is no controller, and
    /// the callback stays silent unless a revival is paid for.
    /// </summary>
    public void Revive(Team team, bool confirm, Action? OnReviveCompleted)
    {
        // Copied into an array, so that team.ReviveUnit can change the team's list while the units
        // are being gone through.
        if (!confirm)
            ProcessReviving([.. team.deadUnits], OnReviveCompleted);
        else if (team.deadUnits.Count > 0)
            chooseHeroToReviveController?.Activate(team.deadUnits.Select(unit => unit.name), name =>
                ProcessReviving([.. team.deadUnits.Where(unit => unit.name == name)], OnReviveCompleted)
            );
    }

    private void ProcessReviving(Unit[] unitsToRevive, Action? OnReviveCompleted)
    {
        SceneManager scene = SceneManager.Running;
        SelectionManager.Empty();
        // Graves are cleared in the match and in the view of every cell, not just where a revived
        // unit lay.
        GameService.GameControl.RemoveGraves(scene.match);
        foreach (GroundCell cell in scene.match.ground.cells)
            scene.groundView.GetCellView(cell)?.RemoveGrave(force: false);
        // Building the array runs StandUp for each unit right here, so that all of them count in
        // the bonuses and in the save below.
        UnitView[] views = [.. unitsToRevive.Select(unit => StandUp(scene, unit))];
        scene.match.RecalculateBonuses();
        GameService.DoSave();
        scene.groundView.StartRoutine(PlayRevealAnimation(scene, views, OnReviveCompleted));
    }

    private static UnitView StandUp(SceneManager scene, Unit unit)
    {
        (unit.hp, unit.luckRefilled) = (unit.maxhp, false);
        unit.RestoreMovePoints();
        // Without a cell, or when no free place is found, the unit keeps its position but is
        // revived all the same.
        if (unit.cell is { } fell && GetUnitPos(scene, fell) is { } cell)
        {
            // A token on the chosen cell is removed from view and match, so that the unit has the
            // cell to itself.
            if (cell.token is { } token)
            {
                scene.groundView.GetTokenById(token.id)?.Remove();
                scene.match.RemoveToken(token);
            }
            unit.SetPos(cell.pos);
        }
        unit.team.ReviveUnit(unit);
        scene.context.deadUnits.Remove(unit);
        // A unit may have no view any more. One is then created and looked up again, as the steps
        // below need a UnitView.
        if (scene.groundView.GetUnitById(unit) is not { } view)
        {
            scene.groundView.CreateUnit(unit).InitView(unit);
            view = scene.groundView.GetUnitById(unit)!;
            view.Init();
        }
        view.Revive();
        // Stays hidden until PlayRevealAnimation reaches it.
        view.Hide();
        view.SetPos(unit.pos);
        scene.uiStats.Synch(unit);
        BattleInjection.current?.HeroRevived(unit);
        return view;
    }

    /// <summary>
    /// A unit whose cell is taken by now gets a spawn position beside it; null means that there is
    /// none.
    /// </summary>
    private static GroundCell? GetUnitPos(SceneManager scene, GroundCell fell) =>
        fell.IsEmpty() ? fell : GameService.MapLoader.GetSpawnPosBeside(fell, scene.match.ground);

    private IEnumerator PlayRevealAnimation(SceneManager scene, UnitView[] views, Action? OnReviveCompleted)
    {
        // Input stays locked until the last unit is revealed. OnReviveCompleted comes at the very
        // end, when the player can act again.
        scene.uiGameHud.LockInput();
        audioPlayer.PlaySound("heal_hero_battle");
        foreach (UnitView view in views)
        {
            view.ShowRevealAnimation();
            yield return Wait.Seconds(SecondsBetween);
        }
        scene.uiGameHud.FillInitiativeBar();
        SelectionManager.UnitSelected();
        scene.uiGameHud.UnlockInput();
        scene.status.UserUnitRevived();
        OnReviveCompleted?.Invoke();
    }
}
