using Viruzurive.PlayerView.MainScreen.AutoEvents;

namespace Viruzurive.Metagame.Tower;

/// <summary>Gives the reward of a climb that has ended.</summary>
public sealed class TowerRewardAutoEvent(IWidgetsStatusProvider widgetsStatusProvider, ITowerController controller)
    : MetagameAutoEvent(widgetsStatusProvider)
{
    protected override void RunEvent() => controller.TryGiveReward(OnEventShown);
}

/// <summary>Shows the tower's next floor after a won one.</summary>
public sealed class ReturnToTowerAutoEvent(IWidgetsStatusProvider widgetsStatusProvider, ITowerController controller)
    : MetagameAutoEvent(widgetsStatusProvider)
{
    protected override void RunEvent() => controller.ReturnToCityScreen(OnEventShown);
}
