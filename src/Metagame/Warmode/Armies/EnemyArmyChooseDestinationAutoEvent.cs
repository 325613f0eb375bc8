using Viruzurive.PlayerView.MainScreen.AutoEvents;

namespace Viruzurive.Metagame.Warmode.Armies;

public sealed class EnemyArmyChooseDestinationAutoEvent(IWidgetsStatusProvider widgetsStatusProvider, IArmiesMover armiesMover) : MetagameAutoEvent(widgetsStatusProvider)
{
    public override AutoEventKind kind => AutoEventKind.Due;

    protected override void RunEvent()
    {
        Listen(() => armiesMover.OnArmyMoved += OnEventShown, () => armiesMover.OnArmyMoved -= OnEventShown);
        armiesMover.MoveActiveArmies();
    }
}

/// <summary>Tells in the town that an army has appeared.</summary>
public interface IEnemyArmyAppearanceNotification
{
    void ShowArmyAppearedNotification(Action? closedCallback);
}

public sealed class ArmyAppearanceNotificationAutoEvent(IWidgetsStatusProvider widgetsStatusProvider, IEnemyArmyAppearanceNotification notification)
    : MetagameAutoEvent(widgetsStatusProvider)
{
    public override AutoEventKind kind => AutoEventKind.CanWait;

    protected override void RunEvent() => notification.ShowArmyAppearedNotification(OnEventShown);
}
