using Viruzurive.Core.Regimes;
using Viruzurive.PlayerView.MainScreen.AutoEvents;

namespace Viruzurive.Metagame.Tower;

/// <summary>
/// A climb has ended in the fight from which the player comes: he gets what he won. Any other prize waits at the tower's door.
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

/// <summary>A floor was won: the next one waits. Another day the player climbs on when he likes.</summary>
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
