namespace Viruzurive.Player.Duels.Bonuses;

/// <summary>How far the player has brought each bonus. What he doesn't have yet has level 0.</summary>
public interface IDefendersBonusLevelProvider
{
    /// <summary>Raised with the bonus's id, its old level and its new one. It isn't raised when a new season lowers the levels.</summary>
    event Action<string, int, int>? OnLevelChanged;
    event Action<IDefendersBonusLevelProvider>? OnReleased;

    int GetBonusCurrentLevel(string bonusId);

    /// <returns>What the bonus improves at this level; null when there is no such bonus or level.</returns>
    IDefendersBonusLevelImprovements? GetBonusImprovementsFor(string bonusId, int level);

    /// <returns>The rank that the level needs; 0 when there is no such bonus or level.</returns>
    int GetBonusLevelUnlockRank(string bonusId, int level);
    bool HasMaxLevel(string bonusId);
}

public interface IDefendersBonusLevelUp
{
    void IncreaseBonusLevel(string bonusId);
}

public sealed class DefendersBonusLevelProvider : ObjectUnderProfiler, IDefendersBonusLevelProvider, IDefendersBonusLevelUp, IReleasable
{
    private readonly IDefendersBonusLevelsStorage storage;
    private readonly Dictionary<string, IDefendersBonusSettings> bonuses;

    public DefendersBonusLevelProvider(IDefendersBonusesConfig config, IDefendersBonusLevelsStorage storage)
    {
        this.storage = storage;
        bonuses = config.All().ToDictionary(static bonus => bonus.id, StringComparer.Ordinal);
        foreach (IDefendersBonusSettings bonus in bonuses.Values)
            if (bonus.GetLevelSettings(1).unlockPrice is null && storage.GetBonusLevel(bonus.id) < 1)
                storage.SetBonusLevel(bonus.id, 1);
    }

    public event Action<string, int, int>? OnLevelChanged;
    public event Action<IDefendersBonusLevelProvider>? OnReleased;

    public void Release() => OnReleased?.Invoke(this);

    public int GetBonusCurrentLevel(string bonusId) => storage.GetBonusLevel(bonusId);

    public IDefendersBonusLevelImprovements? GetBonusImprovementsFor(string bonusId, int level) => Find(bonusId, level);

    public int GetBonusLevelUnlockRank(string bonusId, int level) => Find(bonusId, level)?.unlockRank ?? 0;

    public bool HasMaxLevel(string bonusId) =>
        GetBonusCurrentLevel(bonusId) >= (bonuses.GetValueOrDefault(bonusId)?.upgradeLevelsTotal ?? 0);

    public void IncreaseBonusLevel(string bonusId)
    {
        int level = GetBonusCurrentLevel(bonusId);
        storage.SetBonusLevel(bonusId, level + 1);
        OnLevelChanged?.Invoke(bonusId, level, level + 1);
    }

    private IDefendersBonusLevelSettings? Find(string bonusId, int level) =>
        bonuses.TryGetValue(bonusId, out IDefendersBonusSettings? bonus) && level >= 1 && level <= bonus.upgradeLevelsTotal
            ? bonus.GetLevelSettings(level)
            : null;
}
