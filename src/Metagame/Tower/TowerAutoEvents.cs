using Viruzurive.Core.Regimes;
using Viruzurive.PlayerView.MainScreen.AutoEvents;

namespace Viruzurive.Metagame.Tower;

/// <summary>
/// Gives the reward of a climb that the last battle has ended. If the player doesn't come from a battle, the reward waits until he opens
/// the tower.
/// </summary>
public sealed class TowerRewardAutoEvent(IWidgetsStatusProvider widgetsStatusProvider, ITowerController controller, Journey journey)
    : MetagameAutoEvent(widgetsStatusProvider)
{
    public override AutoEventKind kind => AutoEventKind.Due;

    protected override void RunEvent()
    {
        if (journey.from == GameRegime.Battle)
            controller.TryGiveReward(OnEventShown);
        else
            OnEventShown();
    }
}

/// <summary>Shows the tower's next floor to a player who comes from a won battle. Otherwise he continues the climb when he likes.</summary>
public sealed class ReturnToTowerAutoEvent(IWidgetsStatusProvider widgetsStatusProvider, ITowerController controller, Journey journey)
    : MetagameAutoEvent(widgetsStatusProvider)
{
    public override AutoEventKind kind => AutoEventKind.Due;

    protected override void RunEvent()
    {
        if (journey.from == GameRegime.Battle)
        {
            controller.ReturnToCityScreen(OnEventShown);
            return;
        }
        controller.StayInTown();
        OnEventShown();
    }
}
