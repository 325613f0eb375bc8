namespace Viruzurive.Player.Money;

public interface IEconomicsStorage
{
    void SetGlobalResourceLimitLevel(string currencyId, int level);
    int GetGlobalResourceLimitLevel(string currencyId);
    void SetProvincesResourceLimitLevel(string currencyId, int level);
    int GetProvincesResourceLimitLevel(string currencyId);
    void SetResourceAccelerationLevel(string currencyId, int level);
    int GetResourceAccelerationLevel(string currencyId);

    /// <param name="gameTime">Seconds of the game clock.</param>
    void SetResourceAccelerationLevelUnlockTime(string currencyId, int level, int gameTime);

    /// <returns>The game's time at which the level was unlocked; -1 when it is still locked.</returns>
    int GetResourceAccelerationLevelUnlockTime(string currencyId, int level);
}
