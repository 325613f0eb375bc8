using Viruzurive.Player.Warmode.Provinces;

namespace Viruzurive.Metagame.Warmode.Chapters;

public interface IWarmodeStory
{
    bool lastChapterAchieved { get; }
    void SwitchToNextChapter();
}

/// <summary>Where the player is on his way through the chapters. There is no way back.</summary>
public sealed class WarmodeStory(
    int currentChapter,
    int chaptersTotal,
    IChaptersRewardsRepository rewardsRepository,
    IChaptersTransition transition
) : ObjectUnderProfiler, IWarmodeStory
{
    public bool lastChapterAchieved => currentChapter + 1 >= chaptersTotal;

    public void SwitchToNextChapter()
    {
        if (!lastChapterAchieved)
            rewardsRepository.ApplyChapterReward(currentChapter, () => transition.MoveToChapter(currentChapter + 1));
    }
}

public interface IChapterCompletedCondition
{
    bool Satisfied();
}

/// <summary>Fulfilled when the player owns the province that leads out of the chapter. The last chapter has no such province.</summary>
public sealed class ChapterCompletedCondition(IWarmodeStory story, IProvincesProvider provincesProvider)
    : ObjectUnderProfiler,
        IChapterCompletedCondition
{
    public bool Satisfied() =>
        !story.lastChapterAchieved && provincesProvider.GetUserProvinces().Any(static province => province.chapterExit);
}
