/*
 * Loads the battle scene, sets up the tutorial battle in it and starts its music. Perform runs
 * over many frames: it waits for the scene, loads the battle's numbers, reads the map, registers
 * the injection and the sounds, and then has the scene make the new game. The progress first
 * follows the scene within progressFactor; what is then missing up to 1 is split between loading
 * and building.
 */
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Maps;
using Viruzurive.Common.Stores;
using Viruzurive.Engine.Frames;
using Viruzurive.Game.BattleScene;
using Viruzurive.Game.BattleScene.Audio;
using Viruzurive.Game.BattleScene.Speech;
using Viruzurive.Game.BattleView;
using Viruzurive.Game.Metagame.BattleSetup.Sounds;
using Viruzurive.Game.Metagame.General;
using Viruzurive.Game.Metagame.Skirmish;

namespace Viruzurive.Game.Metagame.BattleSetup.FirstBattle;

/// <summary>Brings a new player straight onto the field, before there is a profile.</summary>
public sealed class BattleTutorialLoadingOperation(IGameServicesProvider servicesProvider, float progressFactor) : LoadingOperationWithoutFailResult
{
    private const string OldTutorialKey = "OLD_TUTORIAL";
    /// <summary>
    /// Parts of what the bar still lacks after the scene has loaded. They add up to 1, so a change
    /// to one needs a change to the other.
    /// </summary>
    private const float LoadingShare = .4f, BuildingShare = .6f;
    private const int LoadingSteps = 5;

    public override IEnumerator Perform()
    {
        IProgressIndicator indicator = servicesProvider.Require<IProgressIndicator>();
        // Progress is always worked out from this starting value, so setting it again in each
        // frame doesn't add up.
        float begun = indicator.progress;
        SceneLoading loading = World.current.scenes.LoadOverFrames(SceneManager.SceneName);
        while (!loading.ended)
        {
            indicator.progress = begun + progressFactor * loading.progress;
            yield return Wait.EndOfFrame;
        }
        SceneManager scene = SceneManager.Running;
        // Measured after the loop, so it fits wherever the scene left the bar. At .3 the rest is
        // .7, of which loading gets .28 and building .42.
        GameFlowBattleLoaderHelper rest = new(indicator, 1 - indicator.progress), first = rest.GetPart(LoadingShare);
        first.SetSteps(LoadingSteps);

        first.DoStep();
        yield return GameService.ResourceManager.LoadConfigs(BattleNumbers.CreateLoader());
        first.DoStep();
        servicesProvider.Register(scene, GameData.Battle);
        // Only a stored 0 leads to the first map; any other number leads to the second.
        string map = servicesProvider.Require<IPreferences>().GetInt(OldTutorialKey) == 0 ? "tutorial2_final" : "tutorial_final";
        GroundJson ground = GroundJson.Load(scene.world.resources.content, map);
        // Kept in a static, from which the sounds and the new game below read it, so it must be
        // set before them. Units or a starting team that the map doesn't name become empty, not
        // null.
        UiLevelConfig.config = new() { levelName = map, player = ground.playerUnits ?? [], enemy = ground.enemyUnits ?? [], startTeam = ground.startTeam ?? "" };

        BattleTutorialInjection injection = new() { battleExit = servicesProvider.Require<IBattleRegimeExit>(), scenarioSpeech = ground.scenarioSpeech?.GetRawText() };
        injection.Initialize(servicesProvider);
        // The lessons that are built next offer to skip them.
        servicesProvider.Register(injection, GameData.Battle);
        BattleSoundsLoadingOperation sounds = new(servicesProvider, UiLevelConfig.config);
        yield return sounds.LoadCommonSoundsAndMusic();
        yield return BattleSpeech.Load(injection, scene.world.resources);
        first.DoStep();
        servicesProvider.Register<IBattleSoundsLoader>(sounds, GameData.Battle);
        yield return scene.NewGame(UiLevelConfig.config, rest.GetPart(BuildingShare), save: null);
        // Comes last: the playlist is named by the sounds loaded above, and the music starts only
        // when the field has been built.
        servicesProvider.Require<IAudioPlayer>().StartPlayList(sounds.battlePlaylistName);
    }
}
