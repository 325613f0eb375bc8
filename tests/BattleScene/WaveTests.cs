/*
 * Plays a battle of bots to its win, then puts a second enemy on the same field and plays on in
 * the same scene. Ladder only collects the winners, which leaves the scene standing after the
 * first win. NextWave then resets the teams, replaces the hero's unit, loads the enemies from the
 * changed config and starts the game anew.
 */
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Steps;
using Viruzurive.Battle.Rules.Teams;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.BattleScene;
using Viruzurive.BattleScene.Sequences;
using Viruzurive.BattleView.Units;
using Viruzurive.Metagame.BattleSetup;
using Viruzurive.Metagame.Skirmish;

namespace Viruzurive.Tests.BattleScene;

public sealed class WaveTests
{
    [Fact]
    public void Whoever_has_won_fights_the_next_enemy_on_the_same_field()
    {
        Ladder ladder = new();
        using BattleStage battle = new(
            new()
            {
                levelName = "meadow_ford",
                player = ["GRUSHA:PVP"],
                enemy = ["VILLAGE_GUARD"],
            },
            ladder
        );
        float whole = battle.Scene.gameCamera.sceneCamera.orthographicSize;
        battle.RunUntil(() => ladder.won.Count == 1, mostSeconds: 2000);

        // The config is shared by the whole program and has to be changed before NextWave runs,
        // since the loader takes the new enemies from it.
        UiLevelConfig.config = UiLevelConfig.config with { enemy = ["POACHER"] };
        battle.Scene.StartRoutine(NextWave(battle.Scene));
        int frames = 0;
        // The condition counts its own calls and turns true at the 401st, which gives the opening
        // time to finish before the camera is compared with its first state.
        battle.RunUntil(() => ++frames > 400, mostSeconds: 2000);
        Assert.Equal((true, whole), (battle.Scene.gameCamera.enableBoundings, battle.Scene.gameCamera.sceneCamera.orthographicSize));
        battle.RunUntil(() => ladder.won.Count == 2, mostSeconds: 2000);

        // VILLAGE_GUARD is absent because the reset emptied the lists, and the hero is there once
        // because he was loaded again.
        Assert.Equal(["GRUSHA:PVP", "POACHER"], battle.Scene.match.teams.SelectMany(team => team.createdUnits));
    }

    private static IEnumerator NextWave(SceneManager scene)
    {
        Unit fought = scene.match.units.First();
        foreach (Team team in scene.match.teams)
            team.Reset();
        fought.cell!.SetUnit(null);
        UnitView view = scene.groundView.GetUnitById(fought)!;
        Unit hero = GameService.MapLoader.LoadUnit(scene.match, fought.name, playerTeam: true, save: null)!;
        view.SetUnit(hero);
        // The view stays on the field and only gets a new unit, so the id it is found by must
        // change from the old unit's to the new one's.
        scene.groundView.ChangeUnitId(fought.id, hero.id);

        LoaderEnemiesFromConfig loader = new(soundsLoader: null);
        loader.Init();
        loader.LoadEnemies(save: null);
        yield return loader.InitGameCoroutine(save: null);
        new GameStartSequence().CleanStart().Start();
    }

    private sealed class Ladder : BotsOnly
    {
        public readonly List<Team?> won = [];

        /// <summary>
        /// The base method isn't called: the win is noted and nothing else follows from it here.
        /// </summary>
        public override void ProcessWinBattleResult(Context context) => won.Add(context.winner);
    }
}
