using System.Text.Json;

namespace Viruzurive.Player.Pass;

/// <summary>How far the player has come in a season, and which stages' rewards he has had.</summary>
/// <param name="table">The table of rewards.</param>
public sealed record BattlePassPage(int no, int victims, int stage, int[] ordinary, int[] guild, int table);

/// <summary>
/// Keeps a record of each season, so that a wrong date on the device does no lasting harm. When the date is right again the season
/// continues, and rewards paid at its end count as taken.
/// </summary>
public interface IBattlePassPages
{
    /// <param name="fromSeasonNo">The season that has ended; 0 when there was none before.</param>
    void Turn(int fromSeasonNo, int seasonNo);
}

public sealed class BattlePassPages(BattlePassRemoteStorage storage, IBattlePassIdProvider idProvider)
    : ObjectUnderProfiler,
        IBattlePassPages
{
    private const int FirstStage = 1;

    public void Turn(int fromSeasonNo, int seasonNo)
    {
        List<BattlePassPage> pages = Read();
        pages.RemoveAll(page => page.no == fromSeasonNo);
        if (fromSeasonNo > 0 && Describe(fromSeasonNo) is { } left)
            pages.Add(left);
        storage.seasonPages = JsonSerializer.Serialize(pages);

        Clear();
        if (pages.Find(page => page.no == seasonNo) is { } known)
        {
            (storage.battlePassVictimsTotal, storage.currentBattlePassId) = (known.victims, known.table);
            storage.SetReadyStage(known.stage);
            Array.ForEach(known.ordinary, storage.SetOrdinaryRewardAchieved);
            Array.ForEach(known.guild, storage.SetGuildRewardAchieved);
            return;
        }
        idProvider.ChooseFor(seasonNo);
        if (seasonNo >= fromSeasonNo)
            return;
        // A season before the first recorded one is over, so the rewards that everybody gets at its start count as given.
        storage.SetOrdinaryRewardAchieved(FirstStage);
        storage.SetGuildRewardAchieved(FirstStage);
    }

    /// <returns>None for a season in which nothing has been done: it can begin anew.</returns>
    private BattlePassPage? Describe(int seasonNo)
    {
        int[] stages = [.. Enumerable.Range(FirstStage, Math.Max(FirstStage, storage.GetReadyStage()))],
            ordinary = Array.FindAll(stages, storage.OrdinaryRewardAchieved),
            guild = Array.FindAll(stages, storage.GuildRewardAchieved);
        bool isFresh = storage.battlePassVictimsTotal == 0 && storage.GetReadyStage() <= FirstStage && ordinary.Length + guild.Length == 0;
        return isFresh
            ? null
            : new(seasonNo, storage.battlePassVictimsTotal, storage.GetReadyStage(), ordinary, guild, storage.currentBattlePassId);
    }

    private void Clear()
    {
        storage.battlePassVictimsTotal = 0;
        storage.SetReadyStage(FirstStage);
        storage.SetGuildRewardAchieved(0);
        storage.SetOrdinaryRewardAchieved(0);
    }

    private List<BattlePassPage> Read()
    {
        try
        {
            return storage.seasonPages.Length > 0 ? JsonSerializer.Deserialize<List<BattlePassPage>>(storage.seasonPages) ?? [] : [];
        }
        catch (JsonException wrong)
        {
            Log.Warning($"BattlePassPages.Read ~ can't be read [{wrong.Message}]");
            return [];
        }
    }
}
