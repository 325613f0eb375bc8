/*
 * Gathers the loaders for a battle's common sounds, music, voices and spell sounds behind one
 * object. LoadCommonSoundsAndMusic should be finished before StartMusic, since the playlist is
 * chosen during loading. Voices and spell sounds are loaded separately, for the level given at
 * each call, and can be released and loaded again. Music has its own release.
 */
using Viruzurive.Battle.Rules.Maps;
using Viruzurive.BattleScene.Audio;

namespace Viruzurive.Metagame.BattleSetup.Sounds;

/// <summary>All sounds and songs of one battle.</summary>
public sealed class BattleSoundsLoadingOperation : ObjectUnderProfiler, IBattleSoundsLoader, IReleasable
{
    private readonly BattleCommonSoundsLoadingOperation commonSoundsLoadingOperation;
    private readonly BattleHeroMusicLoadingOperation musicLoadingOperation;
    private readonly VoiceoversLoadingOperation voiceoversLoadingOperation;
    private readonly SpellsSoundsLoadingOperation spellsSoundsLoadingOperation;
    private readonly IAudioPlayer audioPlayer;
    /// <summary>
    /// Raised by each load of heroes' sounds and each release. A load that began as number 3 goes
    /// on to the spells only if the number is still 3.
    /// </summary>
    private int runs;

    public BattleSoundsLoadingOperation(IGameServicesProvider servicesProvider, LevelConfig levelConfig)
    {
        BattleSoundsComponentsLocator locator = new();
        audioPlayer = servicesProvider.Require<IAudioPlayer>();
        commonSoundsLoadingOperation = new(servicesProvider, locator.battleCommonSoundsCreatorLocator);
        musicLoadingOperation = new(servicesProvider, levelConfig, locator.battleMusicLocator);
        voiceoversLoadingOperation = new(servicesProvider, locator.soundsCreatorsFolderLocator);
        spellsSoundsLoadingOperation = new(servicesProvider, locator.soundsCreatorsFolderLocator);
    }

    public IEnumerator LoadCommonSoundsAndMusic()
    {
        yield return commonSoundsLoadingOperation.Perform();
        yield return musicLoadingOperation.Perform();
    }

    /// <param name="land">The land whose background sounds are heard beneath the music.</param>
    public void StartMusic(string? land)
    {
        audioPlayer.StartPlayList(musicLoadingOperation.playlistName);
        audioPlayer.EnterPlace(land);
    }

    public IEnumerator LoadHeroesSounds(LevelConfig level)
    {
        int run = ++runs;
        yield return voiceoversLoadingOperation.Perform(level);
        // The level may be out of date once the voices are done; without this check its spell
        // sounds would still be loaded.
        if (run == runs)
            yield return spellsSoundsLoadingOperation.Perform(level);
    }

    public void ReleaseLoadedHeroesSounds()
    {
        // Raised so that a load still waiting for voices doesn't start on spell sounds after the
        // release.
        runs++;
        voiceoversLoadingOperation.Release();
        spellsSoundsLoadingOperation.Release();
    }

    /// <summary>
    /// Leaves the music in its playlist; ReleaseLoadedBattleMusic has to be called for that.
    /// </summary>
    public void Release() => ReleaseLoadedHeroesSounds();

    /// <summary>Releases the battle's music and stops loading voices for it.</summary>
    public void ReleaseLoadedBattleMusic()
    {
        // Keeps a waiting LoadHeroesSounds from going on to spell sounds. Sets already loaded stay
        // until ReleaseLoadedHeroesSounds.
        runs++;
        musicLoadingOperation.Release();
    }
}
