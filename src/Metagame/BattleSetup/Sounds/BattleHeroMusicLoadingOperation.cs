/*
 * Picks the themes for a battle, loads them one at a time and adds them to a playlist of the audio
 * player. Perform also settles playlistName, which Add, Release and whoever starts the music rely
 * on, so it has to run first. Release takes the added clips out again.
 */
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Maps;
using Viruzurive.Engine.Sound;

namespace Viruzurive.Metagame.BattleSetup.Sounds;

/// <summary>Loads the heroes' themes. If an enemy has one, only his is played; otherwise those of the player's heroes are.</summary>
public sealed class BattleHeroMusicLoadingOperation(
    IGameServicesProvider servicesProvider,
    LevelConfig levelConfig,
    ComponentLocator musicLocator
) : ObjectUnderProfiler
{
    private const string OurMusic = "battle";
    private const string EnemyMusic = "battle_enemy";
    private const float Volume = .4f;

    /// <summary>
    /// Names of the clips that were really added, so that Release removes just these.
    /// </summary>
    private readonly Queue<string> loadedClips = [];

    public string playlistName { get; private set; } = OurMusic;

    public IEnumerator Perform()
    {
        IAssetsProvider assets = servicesProvider.Require<IAssetsProvider>(musicLocator.bundle);
        foreach (string clip in ChooseClips())
        {
            bool running = true;
            assets.LoadAsset<AudioClip>(musicLocator.path + clip, loaded =>
            {
                // A clip that can't be loaded is logged and skipped; the others still follow.
                if (loaded.asset is { } music)
                    Add(music);
                else
                    Log.Error($"Cannot load battle music clip from bundle {musicLocator.bundle} at {musicLocator.path}{clip}.");
                running = false;
            });
            while (running)
                yield return null;
        }
    }

    public void Release()
    {
        // Empties the queue as it goes, so a second call finds nothing to remove.
        while (loadedClips.TryDequeue(out string? clip))
            servicesProvider.Require<IAudioPlayer>().RemoveFromPlayList(playlistName, clip);
    }

    /// <summary>
    /// An empty id, an unknown hero and a hero without a theme all give an empty string, which
    /// ChooseClips filters out.
    /// </summary>
    private static string ThemeOf(string heroId) => heroId.Length == 0 ? "" : GameService.HeroManager.GetById(heroId)?.musicTheme ?? "";

    private string[] ChooseClips()
    {
        // The first enemy with a theme wins: if the second and third of three enemies have one,
        // only the second's is loaded, into the enemy playlist.
        string? enemys = levelConfig.enemy.Select(ThemeOf).FirstOrDefault(theme => theme.Length > 0);
        playlistName = enemys is null ? OurMusic : EnemyMusic;
        return enemys is null ? [.. levelConfig.player.Select(ThemeOf).Where(theme => theme.Length > 0)] : [enemys];
    }

    private void Add(AudioClip music)
    {
        servicesProvider.Require<IAudioPlayer>().AddToPlayList(playlistName, music, loop: true, pitch: 1, Volume);
        loadedClips.Enqueue(music.name);
    }
}
