/*
 * Two automatic events that begin in RunEvent and report their end through OnEventShown. One sets
 * the active armies moving and ends on OnArmyMoved, the other shows a notification and ends when
 * it is closed. ReleaseEvent takes back the subscription to the mover.
 */
using Viruzurive.Core.Windows;
using Viruzurive.Game.Metagame.AutoEvents;

namespace Viruzurive.Game.Metagame.Warmode.Armies;

public sealed class EnemyArmyChooseDestinationAutoEvent(IWidgetsStatusProvider widgetsStatusProvider, IArmiesMover armiesMover) : MetagameAutoEvent(widgetsStatusProvider)
{
    protected override void RunEvent()
    {
        // Subscribed before the move, or an army reported during the call itself would be missed.
        armiesMover.OnArmyMoved += OnEventShown;
        armiesMover.MoveActiveArmies();
    }

    protected override void ReleaseEvent() => armiesMover.OnArmyMoved -= OnEventShown;
}

/// <summary>Tells in the town that an army has appeared.</summary>
public interface IEnemyArmyAppearanceNotification
{
    void ShowArmyAppearedNotification(Action? closedCallback);
}

public sealed class ArmyAppearanceNotificationAutoEvent(IWidgetsStatusProvider widgetsStatusProvider, IEnemyArmyAppearanceNotification notification)
    : MetagameAutoEvent(widgetsStatusProvider)
{
    protected override void RunEvent() => notification.ShowArmyAppearedNotification(OnEventShown);

    /// <summary>
    /// Nothing to take back, since the callback went along with the call and no event was
    /// subscribed to.
    /// </summary>
    protected override void ReleaseEvent()
    {
    }
}
