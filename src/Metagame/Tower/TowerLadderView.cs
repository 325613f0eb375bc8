using System.Globalization;
using Viruzurive.Core.Pictures;
using Viruzurive.Metagame.BattleSetup.Preparation;

namespace Viruzurive.Metagame.Tower;

public interface ITowerLadderView : IPrepareForBattleView
{
    void SetLevelNo(int number);
    void SetRewardsInfo(IRewardInfo info);
}

public interface ITowerLadderViewLoader : IPrepareForBattleViewLoader<ITowerLadderView>;

public sealed class TowerLadderView : PrepareForBattleView, ITowerLadderView, ITowerRecordsView
{
    public event Action? OnShowTopPlayers;

    public required LocalizedText levelNo { get; init; }
    public required TowerFloors floors { get; init; }
    public required RewardView rewards { get; init; }
    public required SceneObject recordsMarker { get; init; }

    public void SetLevelNo(int number)
    {
        levelNo.SetParameter("NUMBER", number.ToString(CultureInfo.InvariantCulture));
        floors.ShowAround(number);
    }

    public void SetRewardsInfo(IRewardInfo info) => rewards.reward = info;
    public void RecordsButtonClicked() => OnShowTopPlayers?.Invoke();
    public void ShowRecordsMarker(bool show) => recordsMarker.active = show;
}

/// <summary>The next floor between those below and above it.</summary>
public sealed class TowerFloors : Component
{
    public const int Shown = 5;

    private const float FarAlpha = .5f;

    /// <summary>From the highest down; the next one stands in the middle.</summary>
    public required TowerFloor[] floors { get; init; }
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

public sealed record TowerFloor(Image Shield, Label Number, SceneObject Won);

public sealed class TowerLadderViewLoader(ComponentLocator location, IGameServicesProvider servicesProvider)
    : ViewLoader<ITowerLadderView>(location, servicesProvider, GameData.CityBuilder), ITowerLadderViewLoader
{
    protected override void Prepare(ITowerLadderView view)
    {
        if (view is not TowerLadderView window) return;
        window.floors.total = servicesProvider.Require<IConfigsRepository>().GetConfig<ITowerConfig>("")!.levelsTotal;
        window.ConnectRecords(servicesProvider);
    }
}
