using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Maps;
using Viruzurive.BattleScene;
using Viruzurive.BattleScene.Audio;
using Viruzurive.BattleScene.Speech;
using Viruzurive.BattleView;
using Viruzurive.Common.Stores;
using Viruzurive.Engine.Frames;
using Viruzurive.Metagame.BattleSetup.Sounds;

namespace Viruzurive.Metagame.BattleSetup;

/// <summary>Loads the battle that was set up and shows it on the screen. One that was left before goes on where it was.</summary>
public sealed class BattleLoadingOperation(IGameServicesProvider servicesProvider, IBattleConfig battleConfig, float progressFactor)
    : LoadingOperationWithoutFailResult
{
    private const float SceneShare = .25f;

    public override IEnumerator Perform() =>
        LoadScene(servicesProvider, progressFactor * SceneShare, () => (battleConfig.ToLevel(), battleConfig.battleInjection));

    /// <param name="sceneShare">The scene's share of the loading bar. What is left of the bar belongs to the battle in it.</param>
    /// <param name="setUp">Gives the battle's settings. Called once the scene is there.</param>
    internal static IEnumerator LoadScene(IGameServicesProvider services, float sceneShare, Func<(LevelConfig, BattleInjection)> setUp)
    {
        const float loadingShare = .4f,
            buildingShare = .6f;
        const int loadingSteps = 6;

        IProgressIndicator indicator = services.Require<IProgressIndicator>();
        float begun = indicator.progress;
        SceneLoading loading = World.current.scenes.LoadOverFrames(SceneManager.SceneName);
        while (!loading.ended)
        {
            indicator.progress = begun + sceneShare * loading.progress;
            yield return Wait.EndOfFrame;
        }
        SceneManager scene = SceneManager.Running;
        GameFlowBattleLoaderHelper rest = new(indicator, 1 - indicator.progress),
            first = rest.GetPart(loadingShare);
        first.SetSteps(loadingSteps);

        first.DoStep();
        yield return scene.LoadNumbers();

        first.DoStep();
        services.Register(scene, GameData.Battle);
        (LevelConfig level, BattleInjection injection) = setUp();
        ForgetDuel(services.Require<IPreferences>(), injection);
        RunningLevel.config = level;
        BattleSoundsLoadingOperation sounds = new(services, level);
        yield return sounds.LoadCommonSoundsAndMusic();

        first.DoStep();
        services.Register<IBattleSoundsLoader>(sounds, GameData.Battle);
        injection.Initialize(services);
        services.Register(injection, GameData.Battle);
        first.DoStep();
        yield return BattleSpeech.Load(injection, scene.world.resources);
        first.DoStep();
        yield return scene.NewGame(level, rest.GetPart(buildingShare), GameService.IngameSaveManager.Load(0));
        sounds.StartMusic(SceneManager.Match?.ground.parallaxGroup);
    }

    /// <summary>Removes the save of a duel that the server hasn't recorded yet. Otherwise any other battle would go on with it.</summary>
    private static void ForgetDuel(IPreferences preferences, BattleInjection begun)
    {
        if (
            begun.GetBattleType() != BattleType.PvpAttack
            && BattleInProgress.Exists(preferences)
            && BattleInProgress.Read<BattleSave>(preferences).battleRegime == BattleRegime.PvP
        )
            BattleInProgress.Clear(preferences);
    }
}
