using Viruzurive.BattleScene.Banners;
using Viruzurive.BattleView.Sounds;
using Viruzurive.Engine.Frames;

namespace Viruzurive.BattleScene.Sequences;

/// <summary>
/// The victory's fanfare: the winners leap with its first bar, and the second announces the victory. A player who clicks before that has
/// heard enough.
/// </summary>
public sealed class Fanfare(IAudioPlayer audioPlayer, FrameTime time)
{
    /// <summary>Seconds, at the tempo of the score.</summary>
    public const float Beat = 60f / 126,
        Bar = 4 * Beat;

    private const float FadeSeconds = .25f;

    /// <summary>How many bars have sparks while the victory is announced.</summary>
    private const int BarsOfSparks = 4;

    private double begun;

    /// <summary>Whether the player has clicked before the victory was announced, and wants to see everything at once.</summary>
    public bool isCutShort { get; private set; }

    /// <summary>Plays the fanfare, and announces a victory after which the fight goes on. A click hurries all of it.</summary>
    public IEnumerator AnnounceInPassing(NotificationHelper banners)
    {
        Begin();
        banners.victory.mostSeconds = Bar - BannerClips.MedalSeconds;
        banners.StrikeSparks();
        yield return banners.victory.Show(tapTrigger: true);
        if (banners.victory.wasTapped)
            CutShort();
    }

    /// <summary>Plays the fanfare. Its first bars belong to the winners, unless the player clicks.</summary>
    public IEnumerator LeadIn(NotificationHelper banners, int bars)
    {
        Begin();
        banners.StartFullScreenTriggerTap(CutShort);
        yield return WaitForBar(bars);
        banners.StopFullScreenTrigger();
    }

    /// <summary>Announces the victory until the player goes on. Each bar throws its sparks.</summary>
    public IEnumerator Announce(NotificationHelper banners)
    {
        banners.victory.mostSeconds = float.PositiveInfinity;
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

    private void Begin()
    {
        begun = time.now;
        audioPlayer.PlaySound(NameAudioHelper.BattleUiWin);
    }

    /// <summary>Waits until so many bars have been played, or the player wants to go on.</summary>
    private IEnumerator WaitForBar(int bar)
    {
        while (!isCutShort && time.now < begun + bar * Bar)
            yield return null;
    }

    /// <summary>Lets the fanfare die away, so that what sounds next is heard.</summary>
    private void CutShort()
    {
        isCutShort = true;
        audioPlayer.StopSound(NameAudioHelper.BattleUiWin, FadeSeconds);
    }
}
