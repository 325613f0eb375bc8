using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Matches;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.BattleScene;

namespace Viruzurive.Metagame.Arenas;

/// <summary>Clears the battlefield on the screen between two waves.</summary>
public static class WaveField
{
    /// <summary>
    /// Removes the fallen, and replaces the player's heroes by new units with the same figures. Then the next enemies can come.
    /// </summary>
    /// <param name="keepsPlaces">Whether the heroes stay where they are. Otherwise they go back to the map's starting places.</param>
    /// <param name="withFallen">Whether the player's fallen heroes are revived.</param>
    /// <returns>The old units, each with the new one that replaces it.</returns>
    public static IReadOnlyList<(Unit Old, Unit New)> Clear(SceneManager scene, bool keepsPlaces, bool withFallen = false)
    {
        Match match = scene.match;
        scene.idleManager.SetEnabled(false);
        scene.uiGameHud.Release();
        foreach (GroundCell cell in match.ground.cells)
        {
            if (scene.groundView.GetCellView(cell) is not { } view)
                continue;
            view.RemoveGrave(force: true);
            view.HideActive();
        }
        foreach (Unit gone in (Unit[])[.. withFallen ? [] : match.team1.deadUnits, .. match.team2.deadUnits, .. match.team2.units])
            scene.groundView.RemoveUnitById(gone.id);
        if (withFallen)
            foreach (Unit fallen in match.team1.deadUnits)
                scene.groundView.GetUnitById(fallen)?.Revive();
        IReadOnlyList<(Unit Old, Unit New)> renewed = GameService.GameControl.RenewTeam(match, keepsPlaces, withFallen);
        foreach ((Unit old, Unit unit) in renewed)
        {
            scene.groundView.GetUnitById(old)!.SetUnit(unit);
            scene.groundView.ChangeUnitId(old.id, unit.id);
        }
        return renewed;
    }
}
