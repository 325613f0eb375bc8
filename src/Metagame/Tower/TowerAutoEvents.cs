using Viruzurive.PlayerView.MainScreen.AutoEvents;

namespace Viruzurive.Metagame.Tower;

/// <summary>A climb has ended: the player gets what he won.</summary>
public sealed class TowerRewardAutoEvent(IWidgetsStatusProvider widgetsStatusProvider, ITowerController controller)
    : MetagameAutoEvent(widgetsStatusProvider)
{
    public override AutoEventKind kind => AutoEventKind.Due;

    protected override void RunEvent() => controller.TryGiveReward(OnEventShown);
}

/// <summary>A floor was won: the next one waits.</summary>
public sealed class ReturnToTowerAutoEvent(IWidgetsStatusProvider widgetsStatusProvider, ITowerController controller)
    : MetagameAutoEvent(widgetsStatusProvider)
{
    public override AutoEventKind kind => AutoEventKind.Due;

    protected override void RunEvent() => controller.ReturnToCityScreen(OnEventShown);
}
