using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Saves;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.BattleScene;
using Viruzurive.BattleScene.Sequences;
using Viruzurive.Common.Routines;
using Viruzurive.Core.Pictures;

namespace Viruzurive.Metagame.Arenas.Draft;

/// <summary>Loads the fighters into the one scene in which a whole run happens.</summary>
public sealed class ColliseumMatchLoader(DraftRun run, IEnemiesLoader enemiesLoader) : ObjectUnderProfiler
{
    private static SceneManager scene => SceneManager.Running;

    /// <summary>Hides the battle's controls, which aren't needed before the first wave.</summary>
    public void ClearScreen() => scene.uiGameHud.MakeVisible(false);

    /// <summary>Puts a hero who has just been chosen onto the field.</summary>
    /// <param name="save">The saved battle from which the hero comes; null for a new battle.</param>
    public void LoadNewPlayerUnit(string heroId, MatchSave? save)
    {
        if (GameService.MapLoader.LoadUnit(scene.match, heroId, playerTeam: true, save) is not { cell: { } cell })
            return;
        scene.views.CreateUnitViews(new()).RunCoroutineWithoutYields();
        if (save is null && cell.token is { } token)
            scene.match.RemoveToken(token);
        scene.views.ShowChanges();
    }

    /// <summary>Revives the player's fallen heroes, puts all of his team back to where they began, and removes the enemies.</summary>
    public void RenewPlayerUnits()
    {
        foreach ((Unit old, Unit _) in WaveField.Clear(scene, keepsPlaces: false, withFallen: true))
            old.Release();
    }

    public IEnumerator LoadEnemiesAndStartMatch(MatchSave? save)
    {
        enemiesLoader.Init();
        enemiesLoader.LoadEnemies(save);
        run.ApplyTo(scene.match);
        yield return enemiesLoader.InitGameCoroutine(save);
        scene.uiGameHud.SetModifierInfo(new ColliseumModifierInfo(run.currentModifier!.icon, run.currentModifier.description));
        GameStartSequence start = new();
        (save is null ? start.CleanStart() : start).Start();
    }

    private sealed record ColliseumModifierInfo(IColliseumModifierResource icon, string description) : IColliseumModifierInfo;
}
