/*
 * Holds whether the gladiators' fights are open and whether a notification is due, and raises
 * events for both. The first is set from outside by UnlockAccess. The second compares the game
 * clock with two saved stamps, at construction and again as the time changes, and counts only once
 * the coliseum is active.
 */
namespace Viruzurive.Player.Arenas.Gladiators;

/// <summary>Opens the gladiators' fights when the arena has been built.</summary>
public sealed class GladiatorAccessUnlocker : ObjectUnderProfiler, IArenaModeAccessUnlocker
{
    public event Action? OnArenaUnlocked;

    public bool isUnlocked { get; private set; }

    public void UnlockAccess()
    {
        isUnlocked = true;
        // The flag is set first, so handlers already read true. A second call raises the event
        // again.
        OnArenaUnlocked?.Invoke();
    }
}

/// <summary>Shows a notification while the player can bet on gladiators.</summary>
public sealed class GladiatorNotificationRegulator : ListeningObject, IArenaModeNotificationRegulator
{
    private readonly IClock clock;
    private readonly IGladiatorStorage storage;
    private SecondHand hand;
    private bool isColliseumActivated,
        isGladiatorModeAvailable;

    public GladiatorNotificationRegulator(IClock clock, IGladiatorStorage storage, bool isColliseumActivated)
    {
        (this.clock, this.storage, this.isColliseumActivated) = (clock, storage, isColliseumActivated);
        isGladiatorModeAvailable = IsAvailableAt(clock.gameTime);
        Listen(() => clock.OnGameTimeChanged += Check, () => clock.OnGameTimeChanged -= Check);
    }

    public event Action? OnNotificationStatusUpdated;

    public bool IsSwitchedOn => isColliseumActivated && isGladiatorModeAvailable;

    public void Activate()
    {
        isColliseumActivated = true;
        OnNotificationStatusUpdated?.Invoke();
    }

    private void Check(int gameTime)
    {
        if (!hand.MovesTo(gameTime) || IsAvailableAt(gameTime) == isGladiatorModeAvailable)
            return;
        // The check above has found the two values different, so flipping is enough.
        isGladiatorModeAvailable = !isGladiatorModeAvailable;
        OnNotificationStatusUpdated?.Invoke();
    }

    /// <summary>
    /// Either stamp is enough: with 500 and 300, betting is possible from 300 on.
    /// </summary>
    private bool IsAvailableAt(int time) => time >= storage.GetCooldownStamp() || time >= storage.GetFreeCooldownStamp();
}
