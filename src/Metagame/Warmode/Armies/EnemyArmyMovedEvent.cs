/*
 * Carries the active army to its stored destination: the profile is rewritten first, then the map
 * animation runs with input locked, and OnEventFinished is raised when it ends.
 * EnemyArmyMoveAutoEvent subscribes before it calls Invoke, because with nothing to move the event
 * is raised inside that call.
 */
using Viruzurive.Metagame.Warmode.Screen;
using Viruzurive.Player.Warmode;
using Viruzurive.Player.Warmode.Provinces;
using Viruzurive.PlayerView.MainScreen.AutoEvents;

namespace Viruzurive.Metagame.Warmode.Armies;

public interface IEnemyArmyMovedEvent
{
    event Action OnEventFinished;
    void Invoke();
}

/// <summary>
/// Moves the army to the province that it has chosen. The player's province is lost at once in the profile, but shown as lost only in the
/// attack that follows.
/// </summary>
public sealed class EnemyArmyMovedEvent(
    IWarmodeStorage warmodeStorage,
    IEnemyArmyMoveController moveController,
    IProvincesProvider provincesProvider,
    IInputBlocker inputBlocker
) : ObjectUnderProfiler, IEnemyArmyMovedEvent
{
    public event Action? OnEventFinished;

    public void Invoke()
    {
        // Province 0 is a valid destination; a negative number means that none has been chosen.
        if (warmodeStorage.GetActiveArmy() is not { } army || warmodeStorage.GetActiveArmyDestination() is not (>= 0 and var destination))
        {
            OnEventFinished?.Invoke();
            return;
        }
        // Cleared before the animation, so that another Invoke doesn't repeat the same move.
        warmodeStorage.SetActiveArmyDestination(-1);
        warmodeStorage.SetActiveArmy(destination, army.armyId);
        if (provincesProvider.GetProvinceBy(destination) is { belongToUser: true } province)
        {
            // This mark outlasts the change of owner below, and ProvinceAttackedEvent finds the
            // province by it.
            warmodeStorage.SetProvinceUnderAttack(destination);
            province.belongToUser = false;
        }
        inputBlocker.LockInput();
        // The army's own destinationProvinceId is where it stood until now, so it serves as the
        // start.
        moveController.MoveArmy(army.destinationProvinceId, destination, MoveFinished);
    }

    private void MoveFinished()
    {
        // Releases the lock taken in Invoke before the listeners are told, so they start with
        // input open.
        inputBlocker.UnlockInput();
        OnEventFinished?.Invoke();
    }
}

public sealed class EnemyArmyMoveAutoEvent(IWidgetsStatusProvider widgetsStatusProvider, IEnemyArmyMovedEvent movedEvent)
    : MetagameAutoEvent(widgetsStatusProvider)
{
    protected override void RunEvent()
    {
        Listen(() => movedEvent.OnEventFinished += OnEventShown, () => movedEvent.OnEventFinished -= OnEventShown);
        movedEvent.Invoke();
    }
}
