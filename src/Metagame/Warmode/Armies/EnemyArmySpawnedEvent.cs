/*
 * Turns the pending army into the active one once game time reaches its arrival time, then
 * animates its arrival and raises OnEventFinished afterwards. When no army is due the event is
 * raised during Invoke itself, which is why EnemyArmySpawnAutoEvent subscribes first.
 */
using Viruzurive.Metagame.Warmode.Screen;
using Viruzurive.Player.Warmode;
using Viruzurive.PlayerView.MainScreen.AutoEvents;

namespace Viruzurive.Metagame.Warmode.Armies;

public interface IEnemyArmySpawnedEvent
{
    event Action OnEventFinished;
    void Invoke();
}

/// <summary>An army whose time has come arrives on the map.</summary>
public sealed class EnemyArmySpawnedEvent(
    IWarmodeStorage warmodeStorage,
    IEnemyArmiesAppearanceController appearanceController,
    IClock clock
) : ObjectUnderProfiler, IEnemyArmySpawnedEvent
{
    public event Action? OnEventFinished;

    public void Invoke()
    {
        // A time of zero or less counts as unset. The army is due at the exact second: for time
        // 500, game time 499 ends here and 500 goes on.
        if (
            warmodeStorage.GetPendingSpawnedArmy() is not { } army
            || warmodeStorage.GetPendingSpawnedArmyTime() is not (> 0 and var time)
            || clock.gameTime < time
        )
        {
            OnEventFinished?.Invoke();
            return;
        }
        // Both pending values are cleared together, so a later Invoke doesn't bring the same army
        // again.
        warmodeStorage.RemovePendingSpawnedArmy();
        warmodeStorage.SetPendingSpawnedArmyTime(-1);
        warmodeStorage.SetActiveArmy(army.destinationProvinceId, army.armyId);
        appearanceController.ShowEnemyArmyAnimationAt(army.destinationProvinceId, () => OnEventFinished?.Invoke());
    }
}

public sealed class EnemyArmySpawnAutoEvent(IWidgetsStatusProvider widgetsStatusProvider, IEnemyArmySpawnedEvent spawnedEvent)
    : MetagameAutoEvent(widgetsStatusProvider)
{
    protected override void RunEvent()
    {
        Listen(() => spawnedEvent.OnEventFinished += OnEventShown, () => spawnedEvent.OnEventFinished -= OnEventShown);
        spawnedEvent.Invoke();
    }
}
