/*
 * Draws the parts of the obelisk's window: achievements with their stars and bars, the gift for a
 * film, and news. Each item is filled from a ready info or text and keeps no link to the model. A
 * press goes up as an event, and the achievement and news items send themselves along so that the
 * listener can tell which was pressed. The two items with rewards also say where the reward's icon
 * flies from, which RewardLabels finds in their text.
 */
using System.Globalization;
using Viruzurive.Core.Lifetime;
using Viruzurive.Player.Rewards;
using Viruzurive.PlayerView.Messages.News;

namespace Viruzurive.Metagame.City.Obelisk;

public sealed class AchievementItem : ComponentUnderProfiler, IApplyRewardEffectParametersProvider
{
    public event Action<AchievementItem>? OnTakeReward;

    public required Label taskLabel { get; init; }

    /// <summary>The reward's text. It stands on the button, or alone while there is nothing to take.</summary>
    public required Label rewardLabel { get; init; }
    public required SceneObject rewardButton { get; init; }
    public required SceneObject achievedLabel { get; init; }
    public required AchievementStagesPanel stagesPanel { get; init; }
    public required AchievementProgressBar progressBar { get; init; }

    /// <summary>
    /// Sets every part each time, so an item can be filled again with any state. In progress the
    /// reward's text stands alone, when completed the button joins it, and when all is finished the
    /// achieved label replaces both.
    /// </summary>
    public void FillWith(IAchievementInfo info)
    {
        taskLabel.text = info.description;
        rewardLabel.text = info.reward;
        rewardLabel.sceneObject.active = !info.finished;
        rewardButton.active = info.letTakeReward;
        achievedLabel.active = info.finished;
        stagesPanel.ShowStage(info.stage, info.totalStages);
        progressBar.ShowProgress(info.achievedValue, info.goalValue);
        progressBar.ShowFinished(info.finished);
        // False until the achievement has started, so one that waits for a higher obelisk stays
        // hidden.
        sceneObject.active = info.visible;
    }

    public void OnRewardButtonClicked() => OnTakeReward?.Invoke(this);

    /// <summary>
    /// The itemId isn't used: whatever the item, the effect starts from the first icon in the
    /// reward's text.
    /// </summary>
    public IRewardItemEffectsParametersConfig? GetItemApplyEffectConfig(string itemId) => rewardLabel.FindFirstIcon();
}

/// <summary>Shows an achievement's stages, a star for each.</summary>
public sealed class AchievementStagesPanel : ComponentUnderProfiler
{
    public required AchievementStageIcon[] stageIcons { get; init; }

    /// <summary>
    /// The stage counts from 1 and is still in progress, so stage - 1 stars are lit. With 5 icons,
    /// stage 3 of 4 shows four stars and lights two; stage 5 of 4, when all is done, lights all
    /// four. Stages beyond the number of icons get no star.
    /// </summary>
    public void ShowStage(int stage, int totalStages)
    {
        for (int i = 0; i < stageIcons.Length; i++)
        {
            stageIcons[i].sceneObject.active = i < totalStages;
            stageIcons[i].ShowCompleted(i < stage - 1);
        }
    }
}

public sealed class AchievementStageIcon : ComponentUnderProfiler
{
    public required SceneObject completedImage { get; init; }

    public void ShowCompleted(bool completed) => completedImage.active = completed;
}

public sealed class AchievementProgressBar : ComponentUnderProfiler
{
    public required Label progressLabel { get; init; }

    /// <summary>The bar while the achievement is in progress; the green one is for when all stages are done.</summary>
    public required Bar yellowStrip { get; init; }
    public required Bar greenStrip { get; init; }

    public void ShowProgress(int achieved, int goal)
    {
        progressLabel.text = string.Create(CultureInfo.InvariantCulture, $"{achieved}/{goal}");
        // The cast keeps the fraction: 3 of 4 gives 0.75, where whole numbers would give 0. Both
        // bars get the share, so ShowFinished can swap them without a new value.
        yellowStrip.share = greenStrip.share = achieved / (float)goal;
    }

    public void ShowFinished(bool finished) => (greenStrip.sceneObject.active, yellowStrip.sceneObject.active) = (finished, !finished);
}

/// <summary>The gift for watching a film. A press starts one film; further presses are ignored until the item is shown again.</summary>
public sealed class AdAchievementItem : ComponentUnderProfiler, IApplyRewardEffectParametersProvider
{
    /// <summary>
    /// Locked from the start, so a press before the first Show does nothing.
    /// </summary>
    private bool locked = true;

    public event Action? OnWatchAd;

    public required Label rewardLabel { get; init; }

    /// <summary>
    /// Unlocks the button as well, so showing the item again is what allows another film.
    /// </summary>
    public void Show(string text)
    {
        locked = false;
        rewardLabel.text = text;
        sceneObject.active = true;
    }

    public void Hide() => sceneObject.active = false;

    public void OnWatchButtonClicked()
    {
        if (locked)
            return;
        // Set before the event, so that if a listener calls Show at once, its unlocking isn't
        // overwritten.
        locked = true;
        OnWatchAd?.Invoke();
    }

    public IRewardItemEffectsParametersConfig? GetItemApplyEffectConfig(string itemId) => rewardLabel.FindFirstIcon();
}

public sealed class NewItem : ComponentUnderProfiler
{
    public event Action<NewItem>? OnOpenNew;

    public required Image icon { get; init; }
    public required Label title { get; init; }
    public required Label description { get; init; }
    public required SceneObject unreadMarker { get; init; }

    public void FillWith(INewInfo info)
    {
        (icon.sprite, icon.enabled) = (info.icon, info.icon is not null);
        (title.text, description.text) = (info.title, info.description);
        unreadMarker.active = info.unread;
    }

    public void OnOpenButtonClicked() => OnOpenNew?.Invoke(this);
}

internal static class RewardLabels
{
    /// <summary>Finds the first icon in the text, from which the reward flies. Without an icon nothing flies.</summary>
    public static IRewardItemEffectsParametersConfig? FindFirstIcon(this Label label)
    {
        // Stops at the first letter that carries a picture and gives that picture with the middle
        // of its place in the label. A text with no picture, or no letters, falls through to null.
        foreach (ref readonly Letter letter in label.block.letters)
            if (letter.Picture is { } icon)
                return new RewardItemEffectsParametersConfig(new(label.MiddleOf(letter), 0), icon, 1);
        return null;
    }
}
