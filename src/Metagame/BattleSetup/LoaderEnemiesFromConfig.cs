/*
 * Brings the enemies listed in the running level into the match and gets the scene ready to start.
 * Init has to come first, because the other methods use the scene and the level that it fetches.
 * LoadEnemies adds the units to the match, and InitGameCoroutine then prepares or resumes the wave
 * and creates their views.
 */
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Maps;
using Viruzurive.Battle.Rules.Matches;
using Viruzurive.Battle.Rules.Saves;
using Viruzurive.BattleScene;
using Viruzurive.BattleScene.Audio;
using Viruzurive.BattleScene.Sequences;

namespace Viruzurive.Metagame.BattleSetup;

/// <summary>Takes the enemies from the battle's set-up.</summary>
public sealed class LoaderEnemiesFromConfig(IBattleSoundsLoader? soundsLoader) : ObjectUnderProfiler, IEnemiesLoader
{
    private SceneManager scene = null!;
    private LevelConfig levelConfig = null!;

    private Match match => scene.match;

    public void Init() =>
        (scene, levelConfig) = (
            SceneManager.Running,
            RunningLevel.config ?? throw new InvalidOperationException("No battle has been set up.")
        );

    public void LoadEnemies(MatchSave? save)
    {
        foreach (string id in levelConfig.enemy)
            GameService.MapLoader.LoadUnit(match, id, playerTeam: false, save);
    }

    public IEnumerator InitGameCoroutine(MatchSave? save)
    {
        // Without a save the wave starts afresh; with one it goes on from there.
        if (save is null)
            GameService.GameControl.PrepareWave(scene.context);
        else
            GameService.GameControl.ResumeWave(scene.context, save);
        // The scene is prepared only after the views have been created.
        yield return scene.views.CreateUnitViews(new());
        soundsLoader?.ReleaseLoadedHeroesSounds();
        // Isn't waited for, so loading sounds doesn't hold up the start.
        if (soundsLoader is not null)
            scene.StartRoutine(soundsLoader.LoadHeroesSounds(levelConfig));
        scene.PrepareForStart(save);
        scene.uiGameHud.GetPlayerTeam().StopUpdates();
    }

    /// <summary>Removes the cell's token without giving it to anybody.</summary>
    public void RemoveTokenFromCell(GroundCell? cell)
    {
        // A missing cell or one without a token is left alone.
        if (cell?.token is not { } token)
            return;
        scene.groundView.RemoveTokenById(token.id);
        cell.SetToken(null);
    }
}
