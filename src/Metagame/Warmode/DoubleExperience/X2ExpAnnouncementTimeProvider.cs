/*
 * Keeps the endless change between a wait of config.delay and an active phase of config.duration.
 * All follows from the current phase and its start time, which Change writes to the storage as
 * well, so that the constructor can resume them. On a new second GameTimeChanged first lets
 * UpdateMode catch up and then reports the time left. The trigger at the end tells when the city
 * level is high enough for the feature.
 */
using Viruzurive.Player.City;
using Viruzurive.Player.Numbers;
using Viruzurive.Player.Shop;
using Viruzurive.Player.Warmode;

namespace Viruzurive.Metagame.Warmode.DoubleExperience;

public sealed class X2ExpAnnouncementTimeProvider : ListeningObject, IX2ExpAnnouncementTimeProvider
{
    private readonly IShopStorage shopStorage;
    private readonly X2ExpConfig config;
    private readonly IClock clock;
    private readonly IX2ExpAnnouncementUnlockTrigger unlockTrigger;
    private int modeStartTs;
    private bool modeAvailable;
    private SecondHand secondHand;

    public event Action<bool, int>? OnChanged;
    public event Action? OnModeChanged;

    public X2ExpAnnouncementTimeProvider(
        IShopStorage shopStorage,
        X2ExpConfig config,
        IClock clock,
        IX2ExpAnnouncementUnlockTrigger unlockTrigger
    )
    {
        (this.shopStorage, this.config, this.clock, this.unlockTrigger) = (shopStorage, config, clock, unlockTrigger);
        (modeStartTs, modeAvailable) = (shopStorage.x2ExpStatTime, shopStorage.x2ExpAvailable);
        Listen(() => clock.OnGameTimeChanged += GameTimeChanged, () => clock.OnGameTimeChanged -= GameTimeChanged);
    }

    private int modeLength => modeAvailable ? config.duration : config.delay;

    public bool isAvailable => modeAvailable && clock.synchronizedWithExternalClock;

    /// <summary>
    /// The clamp covers a clock that stands before the start or past the end: with a start of 1000
    /// and a length of 600, 1400 leaves 200 and 1700 leaves 0.
    /// </summary>
    public int GetTimeLeft() => Math.Clamp(modeStartTs + modeLength - clock.gameTime, 0, modeLength);

    public int CalcAvailableNotificationTimeInterval()
    {
        UpdateMode(clock.gameTime);
        // Seconds until the next active phase begins. During a wait that is the time left; during
        // an active phase the following wait is added, so 40 left and a delay of 300 give 340.
        // Zero means that there is nothing to announce.
        return modeStartTs == 0 || !unlockTrigger.raised ? 0 : GetTimeLeft() + (modeAvailable ? config.delay : 0);
    }

    public void SetMode(bool available) => Change(available, clock.gameTime);

    private void GameTimeChanged(int now)
    {
        if (!secondHand.MovesTo(now))
            return;
        UpdateMode(now);
        OnChanged?.Invoke(isAvailable, GetTimeLeft());
    }

    private void UpdateMode(int now)
    {
        int period = config.delay + config.duration,
            elapsed = now - modeStartTs;
        // Whole cycles end in the phase they began in, so they are cut off. With delay 100,
        // duration 50 and a wait begun at 1000, a clock of 1430 gives 430 % 150 = 130 and a start
        // of 1300. The check for a period of at least 1 prevents a division by zero.
        if (elapsed > period && period >= 1)
        {
            elapsed %= period;
            modeStartTs = shopStorage.x2ExpStatTime = now - elapsed;
        }
        // The next phase starts where the last one ended, not now, so no time is lost: in that
        // example the active phase starts at 1430 - 130 + 100 = 1400 and has 20 seconds left.
        if (elapsed > modeLength)
            Change(!modeAvailable, now - elapsed + modeLength);
    }

    private void Change(bool available, int startTime)
    {
        (modeAvailable, modeStartTs) = (available, startTime);
        (shopStorage.x2ExpAvailable, shopStorage.x2ExpStatTime) = (available, startTime);
        OnModeChanged?.Invoke();
    }
}

public interface IX2ExpAnnouncementUnlockTrigger
{
    event Action OnRaised;

    bool raised { get; }
}

public sealed class X2ExpAnnouncementUnlockTrigger : ListeningObject, IX2ExpAnnouncementUnlockTrigger
{
    private readonly ICityLevelProvider cityLevelProvider;
    private readonly int desiredLevel;

    public event Action? OnRaised;

    public X2ExpAnnouncementUnlockTrigger(ICityLevelProvider cityLevelProvider, int desiredLevel)
    {
        (this.cityLevelProvider, this.desiredLevel) = (cityLevelProvider, desiredLevel);
        Listen(() => cityLevelProvider.OnCityLevelChanged += Check, () => cityLevelProvider.OnCityLevelChanged -= Check);
    }

    public bool raised => cityLevelProvider.currentCityLevel >= desiredLevel;

    private void Check(int cityLevel)
    {
        if (cityLevel < desiredLevel)
            return;
        // One event is enough, so it stops listening before telling others. Later level changes
        // raise nothing; raised still answers from the current level.
        StopListening();
        OnRaised?.Invoke();
    }
}
