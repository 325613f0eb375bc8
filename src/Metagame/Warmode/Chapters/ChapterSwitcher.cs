using Viruzurive.Player.Warmode;
using Viruzurive.PlayerView.MainScreen.AutoEvents;

namespace Viruzurive.Metagame.Warmode.Chapters;

/// <param name="chapterChanged">
/// Whether another chapter begins, for which the game is loaded anew. Then nothing more happens in the land that the player is leaving.
/// </param>
public delegate void ChapterSwitchedDelegate(bool chapterChanged);

public interface IChapterSwitcher
{
    void SwitchChapter(ChapterSwitchedDelegate? switchedCallback);
}

/// <summary>Asks the player before the next chapter begins.</summary>
public sealed class ChapterSwitcher(IWarmodeStory story, IQuestionDialog questionDialog, IAudioPlayer audioPlayer)
    : ObjectUnderProfiler,
        IChapterSwitcher
{
    public void SwitchChapter(ChapterSwitchedDelegate? switchedCallback)
    {
        questionDialog.ShowQuestionId("default/ID_WARMODE_CHAPTER_COMPLETED", yes =>
        {
            if (yes)
                story.SwitchToNextChapter();
            switchedCallback?.Invoke(yes);
        });
        audioPlayer.PlaySound("battle_ui_win");
    }
}

/// <summary>Offers the next chapter once. After a no its button on the map leads there.</summary>
public sealed class ChapterCompletedEvent(
    IWidgetsStatusProvider widgetsStatusProvider,
    IChapterCompletedCondition condition,
    IChapterSwitcher switcher,
    IWarmodeStorage storage
) : MetagameAutoEvent(widgetsStatusProvider)
{
    protected override void RunEvent()
    {
        if (storage.exitChapterRequestShown || !condition.Satisfied())
        {
            FinishEvent();
            return;
        }
        storage.exitChapterRequestShown = true;
        switcher.SwitchChapter(changed =>
        {
            if (!changed)
                OnEventShown();
        });
    }
}
