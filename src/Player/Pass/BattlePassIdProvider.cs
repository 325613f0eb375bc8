namespace Viruzurive.Player.Pass;

/// <summary>Tells which table of rewards is in use.</summary>
public interface IBattlePassIdProvider
{
    /// <summary>The id of the table in use; -1 for none. It stays the same for the whole season, even if new tables are added.</summary>
    int currentBattlePassId { get; }
    void ChooseFor(int seasonNo);

    /// <summary>Chooses the season's own table if it has come since the season began.</summary>
    void TakeUpTableOf(int seasonNo);
}

public sealed class BattlePassIdProvider(IBattlePassSeasonsConfig config, IBattlePassIdStorage storage)
    : ObjectUnderProfiler,
        IBattlePassIdProvider
{
    public int currentBattlePassId => storage.currentBattlePassId;

    /// <summary>Chooses the table with the season's number. If there is none, the tables with lower numbers take turns.</summary>
    public void ChooseFor(int seasonNo)
    {
        IReadOnlyList<int> tables = config.availableSeasons;
        if (tables.Count == 0)
            return;
        int last = -1;
        for (int i = 0; i < tables.Count; i++)
            if (tables[i] <= seasonNo && (last < 0 || tables[i] > tables[last]))
                last = i;
        storage.currentBattlePassId = last < 0 ? tables[0] : tables[(last + seasonNo - tables[last]) % (last + 1)];
    }

    public void TakeUpTableOf(int seasonNo)
    {
        if (config.availableSeasons.Contains(seasonNo))
            storage.currentBattlePassId = seasonNo;
    }
}
