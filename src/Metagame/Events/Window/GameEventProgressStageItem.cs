/*
 * Fills one card of the rewards list from a stage's info and passes a click on to the event as a
 * request for that stage's reward. FillWith reads the pending and received flags once, so a card
 * shows a later change only after it is filled again.
 */
using System.Globalization;
using Viruzurive.Core.Lifetime;
using Viruzurive.Core.Pictures;

namespace Viruzurive.Metagame.Events.Window;

/// <summary>A card with what a stage brings: still to come, ready, taken, or behind another bar.</summary>
public sealed class GameEventProgressStageItem : ComponentUnderProfiler
{
    private GameEventProgressStageInfo? stageInfo;

    public required RewardCard card { get; init; }
    public required Label progressLabel { get; init; }

    /// <summary>
    /// True for a visible, unlocked stage whose reward is ready or still to be earned; a taken or
    /// locked one doesn't count.
    /// </summary>
    public bool actionRequired =>
        sceneObject.active && stageInfo is { rewardLocked: false } info && (info.rewardPending || !info.rewardReceived);

    public void FillWith(GameEventProgressStageInfo info)
    {
        stageInfo = info;
        bool isPending = info.rewardPending,
            isReceived = info.rewardReceived;
        card.icon.Show(info.reward?.sprite, info.reward?.picturePath);
        card.Show(info.reward?.amount ?? 0, info.reward is { } reward ? reward.Name : null, isPending, isReceived, info.rewardLocked);
        card.icon.material = info.rewardLocked ? Material.Grey : Material.Plain;
        // Progress is capped at the goal, so 70 against a goal of 50 reads "50/50". Shortening
        // drops the remainder: 2500 of 4000 reads "2K/4K".
        progressLabel.text = $"{ToShorten(Math.Min(info.gameEvent.progressValue, info.goalValue))}/{ToShorten(info.goalValue)}";
        progressLabel.sceneObject.active = !isPending && !isReceived && !info.rewardLocked;
    }

    public void Clicked()
    {
        if (stageInfo is { } info)
            info.gameEvent.TakeProgressBarStageReward(info.barId, info.stageNo);
    }

    /// <summary>Shortens a number to its thousands or millions: 1500 to 1K.</summary>
    public static string ToShorten(int value) =>
        value switch
        {
            >= 1_000_000 => string.Create(CultureInfo.InvariantCulture, $"{value / 1_000_000}M"),
            >= 1000 => string.Create(CultureInfo.InvariantCulture, $"{value / 1000}K"),
            _ => value.ToString(CultureInfo.InvariantCulture),
        };
}
