using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Matches;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.BattleScene;

namespace Viruzurive.Metagame.Arenas;

/// <summary>The field between two waves, as it is seen.</summary>
public static class WaveField
{
    /// <summary>Whoever has fallen is carried away, and those who have won step forth anew in their old figures. Then the next enemies can come.</summary>
    /// <param name="keepsPlaces">Otherwise they begin where the map begins.</param>
    /// <param name="withFallen">The player's own get up again.</param>
    /// <returns>Each with the unit that fights on for him.</returns>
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
