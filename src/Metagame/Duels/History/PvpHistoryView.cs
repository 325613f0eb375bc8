using System.Globalization;
using Viruzurive.Core.Lifetime;
using Viruzurive.Metagame.Duels.Bonuses;
using Viruzurive.Player.Duels.History;
using Viruzurive.Player.Heroes;
using Viruzurive.PlayerView.Heroes.Portraits;

namespace Viruzurive.Metagame.Duels.History;

public interface IPvpHistoryView
{
    event Action<IHero>? OnShowHeroInfo;
    event Action<string>? OnDefendersBonusDescriptionRequired;

    void FillWith(IPvpHistoryInfo info);
    void Open();
}

/// <summary>The window of the last duels, with a page for those whom the player attacked, and one for those who attacked him.</summary>
public sealed class PvpHistoryView : Widget, IPvpHistoryView
{
    public event Action<IHero>? OnShowHeroInfo;
    public event Action<string>? OnDefendersBonusDescriptionRequired;

    public required PvpBattlesTab attacksTab { get; init; }
    public required PvpBattlesTab defendsTab { get; init; }

    public void FillWith(IPvpHistoryInfo info)
    {
        defendsTab.FillWith(info.defends);
        attacksTab.FillWith(info.attacks);
    }

    protected override void Created()
    {
        base.Created();
        foreach (PvpBattleItem item in attacksTab.battleItems.Concat(defendsTab.battleItems))
        {
            item.OnHeroClicked += hero => OnShowHeroInfo?.Invoke(hero);
            item.OnDefendersBonusDescriptionRequired += description => OnDefendersBonusDescriptionRequired?.Invoke(description);
        }
    }
}

/// <summary>A page with a fixed number of rows; older battles are left out.</summary>
public sealed class PvpBattlesTab : ComponentUnderProfiler
{
    public required PvpBattleItem[] battleItems { get; init; }
    public required SceneObject noBattlesLabel { get; init; }

    public void FillWith(IReadOnlyList<IPvpBattleInfo> battles)
    {
        for (int i = 0; i < battleItems.Length; i++)
        {
            battleItems[i].sceneObject.active = i < battles.Count;
            if (i < battles.Count)
                battleItems[i].FillWith(battles[i]);
        }
        noBattlesLabel.active = battles.Count == 0;
    }
}

public sealed class PvpBattleItem : ComponentUnderProfiler
{
    private IReadOnlyList<IHero> opponents = [];

    public event Action<IHero>? OnHeroClicked;
    public event Action<string>? OnDefendersBonusDescriptionRequired;

    public required Label cityNameLabel { get; init; }
    public required LocalizedText opponentRankLabel { get; init; }
    public required SceneObject victoryIcon { get; init; }
    public required SceneObject loseIcon { get; init; }
    public required Vector4 victoryGloryPointsColor { get; init; }
    public required Vector4 loseGloryPointsColor { get; init; }
    public required Label gloryPointsLabel { get; init; }
    public required Label battleTimeLabel { get; init; }
    public required ImageMiniAvatarView[] heroes { get; init; }
    public required DefendersBonusIconView defendersBonus { get; init; }

    public void FillWith(IPvpBattleInfo info)
    {
        opponents = info.opponentHeroes;
        cityNameLabel.text = info.opponentCityName;
        opponentRankLabel.SetParameter("RANK", info.opponentRank.ToString(CultureInfo.InvariantCulture));
        (victoryIcon.active, loseIcon.active) = (info.battleWon, !info.battleWon);
        gloryPointsLabel.text = info.gloryPointsReward.ToString("+0;-0;0", CultureInfo.InvariantCulture);
        gloryPointsLabel.color = info.battleWon ? victoryGloryPointsColor : loseGloryPointsColor;
        battleTimeLabel.text = info.battleTime;
        for (int i = 0; i < heroes.Length; i++)
        {
            heroes[i].sceneObject.active = i < opponents.Count;
            if (i < opponents.Count)
                opponents[i].miniAvatarResource.ConnectToPortrait(heroes[i]);
        }
        defendersBonus.sign.sceneObject.active = info.opponentDefendersBonus?.shortInfo is not null;
        defendersBonus.FillWith(info.opponentDefendersBonus);
    }

    protected override void Created()
    {
        for (int i = 0; i < heroes.Length; i++)
        {
            int place = i;
            heroes[i].disabledDoubleClick = true;
            heroes[i].OnClicked += _ => OnHeroClicked?.Invoke(opponents[place]);
        }
        defendersBonus.OnClicked += _ =>
        {
            if (defendersBonus.detailedDescription is { Length: > 0 } description)
                OnDefendersBonusDescriptionRequired?.Invoke(description);
        };
    }
}
