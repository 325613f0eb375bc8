using Viruzurive.Player.Messages;
using Viruzurive.Player.Warmode;
using Viruzurive.Player.Warmode.Provinces;
using Viruzurive.PlayerView.MainScreen.AutoEvents;
using Viruzurive.PlayerView.Messages.Comics;

namespace Viruzurive.Metagame.Warmode.Chapters;

/// <summary>Knows which story the player has come to: each chapter begins with one, and after the last victory comes the end.</summary>
public sealed class ChapterStories(
    IComicsConfig config,
    IComicsStorage told,
    IWarmodeChaptersStorage campaign,
    IWarmodeStory way,
    IProvincesProvider provinces
) : ObjectUnderProfiler
{
    /// <returns>The story that is to be told now; null when the player has seen it.</returns>
    public ComicsStoryParameters? FindDue()
    {
        int reached = campaign.currentChapter + (HasWonAll() ? 2 : 1);
        ComicsStoryParameters? due = null;
        for (int i = 0; i < config.totalStories; i++)
        {
            ComicsStoryParameters story = config.GetStory(i)!;
            if (story.chapter == 0 || story.chapter > reached || told.IsComicsUnlocked(story.id))
                continue;
            if (story.chapter == reached)
                due = story;
            else
                SetTold(story); // whoever is past it can read it, but isn't kept
        }
        return due;
    }

    public void SetTold(ComicsStoryParameters story) => told.SetComicsUnlocked(story.id);

    private bool HasWonAll() => way.lastChapterAchieved && provinces.GetUserProvinces().Any(static province => province.chapterExit);
}

/// <summary>
/// Tells the chapter's story before the player can use the map. If the game was closed during the story, it begins again.
/// </summary>
public sealed class ChapterStoryEvent(
    IWidgetsStatusProvider widgetsStatusProvider,
    ChapterStories stories,
    IComicsRepository repository,
    IComicsControllerProvider storyTellers,
    IAudioPlayer audioPlayer,
    IWaitDialog waitDialog
) : MetagameAutoEvent(widgetsStatusProvider)
{
    protected override void RunEvent()
    {
        if (stories.FindDue() is not { } due || repository.GetById(due.id) is not { } story)
        {
            FinishEvent();
            return;
        }
        waitDialog.Open(); // whoever left the map before the story is there would have it told in the town
        storyTellers.Tell(story, audioPlayer, begins: waitDialog.Close, ended: () =>
        {
            stories.SetTold(due);
            OnEventShown();
        });
    }
}
