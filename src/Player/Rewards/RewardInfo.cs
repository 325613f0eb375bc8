/*
 * Stores the rows in which a reward is shown, one for each call of SetRewardData and in that
 * order. RewardInfoBuilder fills it, and screens then read single fields by index, from 0 to
 * rewardsTotal - 1, or the whole reward as one line of text.
 */
using System.Globalization;
using Viruzurive.Core.Pictures;
using Viruzurive.Engine.Pictures;

namespace Viruzurive.Player.Rewards;

public sealed class RewardInfo : ObjectUnderProfiler, IRewardInfo
{
    private readonly List<RewardData> rewardsData = [];

    public int rewardsTotal => rewardsData.Count;

    /// <param name="words">The words that texts show if the item has no icon there.</param>
    public void SetRewardData(
        string entityId,
        string nameId,
        Sprite? sprite,
        int amount,
        string tooltip,
        string textSpriteTag,
        string? picturePath = null,
        string? words = null
    ) => rewardsData.Add(new(nameId, entityId, sprite, amount, tooltip, textSpriteTag, picturePath, words));

    public Sprite? GetRewardSpriteAt(int rewardIndex) => rewardsData[rewardIndex].sprite;

    public string? GetRewardPicturePathAt(int rewardIndex) => rewardsData[rewardIndex].picturePath;

    public int GetRewardAmountAt(int rewardIndex) => rewardsData[rewardIndex].amount;

    public string GetRewardTooltipAt(int rewardIndex) => rewardsData[rewardIndex].tooltip;

    public string GetRewardNameIdAt(int rewardIndex) => rewardsData[rewardIndex].nameId;

    public string GetRewardId(int rewardIndex) => rewardsData[rewardIndex].entityId;

    public string GetRewardTextSpriteTagAt(int rewardIndex) => rewardsData[rewardIndex].textSpriteTag;

    /// <summary>
    /// Words replace both amount and icon, so they must name the amount themselves if it matters.
    /// An amount of 50 without words gives 50 and its icon tag, wrapped so that a line break can't
    /// part them; rows are joined by a comma, and no rows give an empty text.
    /// </summary>
    public string GetRewardsTextList() =>
        string.Join(
            ", ",
            rewardsData.Select(row =>
                row.words ?? string.Create(CultureInfo.InvariantCulture, $"<nobr>{row.amount} {row.textSpriteTag}</nobr>")
            )
        );

    private readonly record struct RewardData(
        string nameId,
        string entityId,
        Sprite? sprite,
        int amount,
        string tooltip,
        string textSpriteTag,
        string? picturePath,
        string? words
    );
}
