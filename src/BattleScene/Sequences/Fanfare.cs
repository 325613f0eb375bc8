using Viruzurive.BattleScene.Banners;
using Viruzurive.BattleView.Sounds;
using Viruzurive.Engine.Frames;

namespace Viruzurive.BattleScene.Sequences;

/// <summary>
/// The victory's fanfare, which leads all that is seen: the winners leap with its first bar, the second announces the victory, with the
/// third their heads appear, and with the last chord their spoils. A player who clicks has heard enough.
/// </summary>
public sealed class Fanfare(IAudioPlayer audioPlayer, FrameTime time)
{
    /// <summary>Seconds, at the tempo of the score.</summary>
    public const float Beat = 60f / 126,
        Bar = 4 * Beat;

    private const float FadeSeconds = .25f,
        GlanceSeconds = .4f;

    /// <summary>How many bars have sparks when the announcement is all that there is to see.</summary>
    private const int BarsOfSparks = 4;

    private double begun;

    /// <summary>Whether the player wants to go on.</summary>
    public bool isCutShort { get; private set; }

    /// <summary>Plays the fanfare, and announces the victory. A click hurries all of it.</summary>
    /// <param name="after">How many bars the winners have to themselves first.</param>
    /// <param name="bars">For how long the announcement stays.</param>
    public IEnumerator Announce(NotificationHelper banners, int after, int bars)
    {
        yield return LeadIn(banners, after);
        banners.victory.mostSeconds = isCutShort ? GlanceSeconds : bars * Bar - BannerClips.MedalSeconds;
        banners.StrikeSparks();
        yield return Show(banners);
    }

    /// <summary>The same, but the announcement stays until the player goes on, and each bar throws its sparks.</summary>
    public IEnumerator AnnounceAndStay(NotificationHelper banners, int after)
    {
        yield return LeadIn(banners, after);
        banners.victory.mostSeconds = float.PositiveInfinity;
        Routine sparks = banners.StartRoutine(StrikeEachBar(banners));
        yield return Show(banners);
        sparks.Stop();
    }

    private IEnumerator LeadIn(NotificationHelper banners, int after)
    {
        Begin();
        banners.StartFullScreenTriggerTap(CutShort);
        yield return WaitForBar(after);
        banners.StopFullScreenTrigger();
    }

    private IEnumerator Show(NotificationHelper banners)
    {
        yield return banners.victory.Show(tapTrigger: true);
        if (banners.victory.wasTapped)
            CutShort();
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
