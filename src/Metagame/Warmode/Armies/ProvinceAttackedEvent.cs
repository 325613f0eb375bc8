/*
 * Plays the attack on the province marked in storage and raises OnEventFinished when the display
 * ends, or at once when there is no mark. The mark is only read here; ArmyRaid.Finish is what sets
 * it back to -1.
 */
using Viruzurive.Metagame.Warmode.Screen;
using Viruzurive.Player.Warmode;
using Viruzurive.PlayerView.MainScreen.AutoEvents;

namespace Viruzurive.Metagame.Warmode.Armies;

public interface IProvinceAttackedEvent
{
    event Action OnEventFinished;
    void Invoke();
}

/// <summary>The province that an army has reached is taken from the player.</summary>
public sealed class ProvinceAttackedEvent(IWarmodeStorage storage, IEnemyArmyAttackController enemiesArmyAttackController)
    : ObjectUnderProfiler,
        IProvinceAttackedEvent
{
    public event Action? OnEventFinished;

    public void Invoke()
    {
        // Province 0 is a real one, so only a negative value means that no attack is waiting.
        if (storage.GetProvinceUnderAttack() is >= 0 and var province)
            enemiesArmyAttackController.ShowArmyAttack(province, () => OnEventFinished?.Invoke());
        else
            OnEventFinished?.Invoke();
    }
}

public sealed class ProvinceAttackedAutoEvent(IWidgetsStatusProvider widgetsStatusProvider, IProvinceAttackedEvent attackedEvent)
    : MetagameAutoEvent(widgetsStatusProvider)
{
    protected override void RunEvent()
    {
        // Invoke may raise the event before it returns; a subscription made after it would miss
        // the end.
        Listen(() => attackedEvent.OnEventFinished += OnEventShown, () => attackedEvent.OnEventFinished -= OnEventShown);
        attackedEvent.Invoke();
    }
}
