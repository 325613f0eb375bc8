using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using Viruzurive.Core.Pictures;
using Viruzurive.PlayerView.Heroes.Portraits;

namespace Viruzurive.Metagame.BattleSetup.Preparation;

/// <summary>The window before the next tower floor or arena wave, with its rewards.</summary>
public abstract class LadderView : PrepareForBattleView
{
    private readonly LadderParts parts;
    private readonly string rewardId;

    [SetsRequiredMembers]
    protected LadderView(LadderParts parts)
    {
        (this.parts, rewardId) = (parts, parts.RewardWords.key);
        (bornVisible, fadeBackground, animatedPart) = (false, true, parts.AnimatedPart);
        (defenders, attackTeam, playButton) = (parts.Defenders, parts.AttackTeam, parts.PlayButton);
    }

    /// <summary>How many floors there are. The arena has no end.</summary>
    public int levelsTotal
    {
        set => parts.Floors.total = value;
    }

    /// <param name="number">The number of the floor or wave, from 1.</param>
    public void SetLevelNo(int number)
    {
        parts.LevelNo.SetParameter("NUMBER", number.ToString(CultureInfo.InvariantCulture));
        parts.Floors.ShowAround(number);
    }

    /// <param name="info">None when all prizes are won.</param>
    public void SetRewardsInfo(IRewardInfo? info)
    {
        parts.Rewards.reward = info;
        parts.RewardWords.key = info is null ? "arena/ID_ALL_PRIZES_WON" : rewardId;
    }
}

public sealed record LadderParts(
    CanvasGroup AnimatedPart,
    ImageMiniAvatarView[] Defenders,
    UserTeamView AttackTeam,
    PlayButton PlayButton,
    LocalizedText LevelNo,
    LadderFloors Floors,
    LocalizedText RewardWords,
    RewardView Rewards
);

/// <summary>Shows the next floor between those below and above it.</summary>
public sealed class LadderFloors : Component
{
    public const int Shown = 5;

    private const float FarAlpha = .5f;

    /// <summary>The visible floors from the highest down; the next one to fight for stands in the middle.</summary>
    public required LadderFloor[] floors { get; init; }
    public int total { private get; set; }

    public void ShowAround(int next)
    {
        for (int i = 0; i < floors.Length; i++)
        {
            int number = next + Shown / 2 - i;
            floors[i].Shield.sceneObject.active = number >= 1 && number <= total;
            floors[i].Number.text = number.ToString(CultureInfo.InvariantCulture);
            floors[i].Won.active = number < next;
            floors[i].Shield.alpha = floors[i].Number.alpha = number > next ? FarAlpha : 1;
        }
    }
}

public sealed record LadderFloor(Image Shield, Label Number, SceneObject Won);
