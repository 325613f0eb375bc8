using Viruzurive.PlayerView.MainScreen.AutoEvents;

namespace Viruzurive.Metagame.Warmode.Armies;

public sealed class EnemyArmyChooseDestinationAutoEvent(IWidgetsStatusProvider widgetsStatusProvider, IArmiesMover armiesMover)
    : MetagameAutoEvent(widgetsStatusProvider)
{
    protected override void RunEvent()
    {
        Listen(() => armiesMover.OnArmyMoved += OnEventShown, () => armiesMover.OnArmyMoved -= OnEventShown);
        armiesMover.MoveActiveArmies();
    }
}

/// <summary>Tells in the town that an army has appeared on the map.</summary>
public interface IEnemyArmyAppearanceNotification
{
    /// <param name="closedCallback">Called when the player has read the message, or at once when there is none.</param>
    void ShowArmyAppearedNotification(Action? closedCallback);
}

public sealed class ArmyAppearanceNotificationAutoEvent(
    IWidgetsStatusProvider widgetsStatusProvider,
    IEnemyArmyAppearanceNotification notification
) : MetagameAutoEvent(widgetsStatusProvider)
{
    protected override void RunEvent() => notification.ShowArmyAppearedNotification(OnEventShown);
}
