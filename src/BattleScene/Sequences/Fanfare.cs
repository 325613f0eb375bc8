using Viruzurive.BattleScene.Banners;
using Viruzurive.BattleView.Sounds;

namespace Viruzurive.BattleScene.Sequences;

/// <summary>The victory's fanfare. It announces the victory, while the winners leap.</summary>
public sealed class Fanfare(IAudioPlayer audioPlayer)
{
    /// <summary>Seconds, at the tempo of the score.</summary>
    public const float Beat = 60f / 126,
        Bar = 4 * Beat;

    /// <summary>How many bars have sparks while the victory is announced.</summary>
    private const int BarsOfSparks = 4;

    /// <summary>Announces the victory until the player goes on. Each bar throws its sparks.</summary>
    public IEnumerator Announce(NotificationHelper banners)
    {
        audioPlayer.PlaySound(NameAudioHelper.BattleUiWin);
        Routine sparks = banners.StartRoutine(StrikeEachBar(banners));
        yield return banners.victory.Show(tapTrigger: true);
        sparks.Stop();
    }

    private static IEnumerator StrikeEachBar(NotificationHelper banners)
    {
        for (int bar = 0; bar < BarsOfSparks; bar++)
        {
            banners.StrikeSparks();
            yield return Wait.Seconds(Bar);
        }
    }
}
