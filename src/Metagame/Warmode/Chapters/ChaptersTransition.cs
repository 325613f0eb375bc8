using Viruzurive.Player.Ads;
using Viruzurive.Player.Storage;
using Viruzurive.Player.Warmode;
using Viruzurive.PlayerView.Rewards;

namespace Viruzurive.Metagame.Warmode.Chapters;

public delegate void ChapterRewardAppliedDelegate();

public interface IChaptersRewardsRepository
{
    void ApplyChapterReward(int chapterIndex, ChapterRewardAppliedDelegate appliedCallback);
}

public sealed class ChaptersRewardsRepository(IChaptersProvider chaptersProvider, IRewardsModel rewardsModel, IWarmodeStorage storage)
    : IChaptersRewardsRepository
{
    public void ApplyChapterReward(int chapterIndex, ChapterRewardAppliedDelegate appliedCallback)
    {
        if (storage.chapterRewardTaken)
            appliedCallback();
        else
            rewardsModel.ActivateFor(
                chaptersProvider.GetChapterReward(chapterIndex),
                Placement.None,
                "",
                granted: () => storage.chapterRewardTaken = true,
                closed: appliedCallback.Invoke
            );
    }
}

public interface IChaptersTransition
{
    void MoveToChapter(int chapterIndex);
}

/// <summary>Moves the profile to another chapter, saves it, and then shows the player the way there.</summary>
public sealed class ChaptersTransition(
    IWarmodeStorage storage,
    IDeviceDisk disk,
    IChaptersController chaptersController,
    IMessageDialog messageDialog,
    IWaitDialog waitDialog
) : ListeningObject, IChaptersTransition
{
    public void MoveToChapter(int chapterIndex)
    {
        waitDialog.Open();
        storage.currentChapter = chapterIndex;
        // Armies belong to a chapter's map, so they are removed.
        storage.RemoveActiveArmy();
        storage.RemovePendingSpawnedArmy();
        storage.SetPendingSpawnedArmyTime(-1);
        // The mercenary is removed from the team: in the new chapter nobody could dismiss him.
        if (storage.selectedMercenaryId is { Length: > 0 } mercenary)
            storage.RemoveAttackTeamHero(mercenary);
        (storage.selectedMercenaryId, storage.mercenariesSelectionSet, storage.exitChapterRequestShown) = ("", "", false);
        Listen(() => disk.OnDataFlushed += Flushed, () => disk.OnDataFlushed -= Flushed);
    }

    // The transition continues even if saving failed: on the old map, conquests would now count for the new chapter. The profile is saved
    // again later.
    private void Flushed(bool success)
    {
        StopListening();
        waitDialog.Close();
        if (success)
            chaptersController.Activate();
        else
            messageDialog.ShowMessageId("default/ID_SWITCH_CHAPTER_SERVER_ERROR", chaptersController.Activate);
    }
}
