/*
 * Fills the window shown before an attack with a province's name, incomes and reward, and loads
 * that window. The loader connects the view to the services in Prepare. FillWith and ShowReward
 * then write to different widgets and need no order between them.
 */
using Viruzurive.Core.Pictures;
using Viruzurive.Metagame.BattleSetup.Preparation;
using Viruzurive.Metagame.Warmode.ProvinceData;
using Viruzurive.Player.Pictures;
using Viruzurive.Player.Warmode.Provinces;

namespace Viruzurive.Metagame.Warmode.Attack;

/// <summary>The window before an attack: both teams and the reward.</summary>
public sealed class AttackView : PrepareForBattleView, IAttackView
{
    public required LocalizedText provinceName { get; init; }
    public required IncomePanel[] incomePanels { get; init; }
    public required SceneObject lastProvinceInfo { get; init; }
    public required Label reward { get; init; }
    public required Label lackOfRoom { get; init; }

    public void FillWith(IProvinceInfo info)
    {
        provinceName.key = info.nameId;
        lastProvinceInfo.active = info.lastChapterProvince;
        // The order of the panels matters: index 0 takes the first income and index 1 the second,
        // so the array needs at least two entries.
        incomePanels[0].ShowOrHide(info.firstIncome);
        incomePanels[1].ShowOrHide(info.secondSecond);
    }

    public void ShowReward(IRewardInfo? reward, string lackOfRoom)
    {
        (this.lackOfRoom.text, this.lackOfRoom.sceneObject.active) = (lackOfRoom, lackOfRoom.Length > 0);
        // The label's parent is switched, so whatever surrounds the text disappears with it.
        // Without a reward the old text stays in the hidden label.
        this.reward.transform.parent!.sceneObject.active = reward is not null;
        if (reward is not null)
            this.reward.text = reward.GetRewardsTextList();
    }

    public void SetMercenaryPortrait(string heroId, IHeroResource avatar) => attackTeam.SetMercenaryPortrait(heroId, avatar);
}

public sealed class AttackViewLoader(ComponentLocator location, IGameServicesProvider servicesProvider)
    : ViewLoader<IAttackView>(location, servicesProvider, GameData.Warmode),
        IAttackViewLoader
{
    /// <summary>
    /// A view of another class passes through without ConnectCompany.
    /// </summary>
    protected override void Prepare(IAttackView view) => (view as PrepareForBattleView)?.ConnectCompany(servicesProvider);
}
