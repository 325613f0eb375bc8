/*
 * Begins a chosen level afresh in a scene that is already there, through loading steps that run
 * one after another over frames. Open takes its services from BattleInjection.current, which must
 * be set beforehand, and passes no save on. BattleLoadingOperation shares LoadNumbers with it.
 */
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Maps;
using Viruzurive.BattleScene;
using Viruzurive.BattleScene.Audio;
using Viruzurive.BattleScene.Speech;
using Viruzurive.BattleView;
using Viruzurive.Engine.Pictures;
using Viruzurive.Metagame.BattleSetup.Sounds;
using Viruzurive.Player.Numbers;

namespace Viruzurive.Metagame.BattleSetup;

public static class BattleOpening
{
    /// <summary>Loads a chosen level with all that is heard in it, and begins the battle.</summary>
    public static IEnumerator Open(this SceneManager scene, LevelConfig level)
    {
        // As this is an iterator, the exception comes when the routine is first advanced, not when
        // Open is called.
        BattleInjection injection = BattleInjection.current ?? throw new InvalidOperationException("Nobody has set up a battle.");
        IGameServicesProvider services = injection.ServicesProvider!;
        yield return scene.LoadNumbers();
        BattleSoundsLoadingOperation sounds = new(services, level);
        services.Register<IBattleSoundsLoader>(sounds, GameData.Battle);
        yield return sounds.LoadCommonSoundsAndMusic();
        yield return BattleSpeech.Load(injection, scene.world.resources);
        yield return scene.NewGame(level, new(), save: null);
        sounds.StartMusic(SceneManager.Match?.ground.parallaxGroup);
        injection.StartGame();
        // Runs as a routine of its own after the battle has begun, so the player doesn't wait for
        // the heroes' sounds.
        scene.StartRoutine(sounds.LoadHeroesSounds(level));
    }

    /// <summary>Loads the numbers that battles need. Pictures that the player only sees later are prepared meanwhile.</summary>
    internal static IEnumerator LoadNumbers(this SceneManager scene)
    {
        yield return GameService.ResourceManager.LoadConfigs(BattleNumbers.CreateLoader());
        // Nothing waits for these pictures, so they don't hold up the loading.
        foreach (string seenLater in (string[])["UI/SpellBig", "Metagame/Sprites/UI/banners"])
            scene.world.resources.Prepare<Sprite>(seenLater);
    }
}
