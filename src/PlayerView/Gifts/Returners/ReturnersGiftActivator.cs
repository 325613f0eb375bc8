using Viruzurive.Player.Gifts;

namespace Viruzurive.PlayerView.Gifts.Returners;

public interface IReturnersGiftActivator
{
    /// <summary>Records that the player is here now.</summary>
    void ResetTimer();
}

/// <summary>
/// Records every ten minutes that the player is here. After a longer absence, it makes the best gift for that time ready.
/// </summary>
public sealed class ReturnersGiftActivator : ListeningObject, IReturnersGiftActivator
{
    private const int SESSION_TIMER_UPDATE_PERIOD_SEC = 600;

    private readonly IReturnersGiftsConfig config;
    private readonly IReturnersGiftsStorage storage;
    private readonly IClock clock;

    // A copy of the stored time, since the clock's event comes every frame.
    private int lastSessionEndTime;

    public ReturnersGiftActivator(IReturnersGiftsConfig config, IReturnersGiftsStorage storage, IClock clock)
    {
        (this.config, this.storage, this.clock) = (config, storage, clock);
        lastSessionEndTime = storage.lastSessionEndTime;
        Listen(() => clock.OnGameTimeChanged += Check, () => clock.OnGameTimeChanged -= Check);
    }

    public void ResetTimer()
    {
        if (lastSessionEndTime > 0)
            TryActivateGift(clock.gameTime - lastSessionEndTime);
        storage.lastSessionEndTime = lastSessionEndTime = clock.gameTime;
    }

    private void Check(int gameTime)
    {
        if (gameTime - lastSessionEndTime >= SESSION_TIMER_UPDATE_PERIOD_SEC)
            ResetTimer();
    }

    private void TryActivateGift(int absence)
    {
        if (storage.activeGiftId.Length > 0)
            return;
        IReturnersGiftParams? best = null;
        for (int i = 0; i < config.gitsTotal; i++)
        {
            IReturnersGiftParams gift = config.GetGiftSettingsAt(i);
            if (gift.returnTime <= absence && (best is null || gift.returnTime > best.returnTime) && !storage.IsGiftLocked(gift.id))
                best = gift;
        }
        if (best is null)
            return;
        storage.LockGift(best.id);
        storage.activeGiftId = best.id;
    }
}
