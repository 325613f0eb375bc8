using System.Text.Json;
using Viruzurive.Player.Duels.Bonuses;
using Viruzurive.Player.Duels.Ranks;
using Viruzurive.Player.Money;

namespace Viruzurive.Player.Duels.Seasons;

public interface IPvpSeasonPagesStorage
{
    string seasonPages { get; set; }
}

/// <summary>What one season has taken from the player and given to him.</summary>
/// <param name="hasBegun">
/// False for a season that was reached only through a wrong clock, and in which the player did nothing but take its reward.
/// </param>
/// <param name="glory">The glory points that the season took at its beginning. The points that were left are in "rest".</param>
/// <param name="levels">The levels that the season took from the bonuses of the player's gate, by the bonus's id.</param>
/// <param name="isRewarded">Whether the player was given the reward with which the season begins.</param>
/// <param name="rank">The player's last rank in the season. The best rank for which he was rewarded is in "best".</param>
public sealed record PvpSeasonPage(
    int no,
    bool hasBegun,
    int glory,
    int rest,
    Dictionary<string, int> levels,
    bool isRewarded,
    int rank,
    int best,
    bool wasPlayed
);

/// <summary>
/// Keeps a record of each season, so that a wrong date on the device does no lasting harm. When the date goes back, the player gets back
/// what later seasons took, and keeps what he has won.
/// </summary>
public sealed class PvpSeasonPages(
    IPvpSeasonPagesStorage storage,
    IPvpRankStorage rankStorage,
    IPvpRanksConfig ranksConfig,
    ICurrencyRepository currencyRepository,
    IDefendersBonusesConfig bonusesConfig,
    IDefendersBonusLevelsStorage bonusLevels
) : ObjectUnderProfiler
{
    private int glory => currencyRepository.GetCurrencyAmount(CurrencyIds.Glory);

    /// <summary>
    /// Writes the first record, for the season in which the player first meets duels. Earlier seasons take nothing from him.
    /// </summary>
    public void Open(int seasonNo)
    {
        if (storage.seasonPages.Length == 0)
            Write(
                new()
                {
                    [seasonNo] = new(
                        seasonNo,
                        hasBegun: true,
                        glory: 0,
                        rest: glory,
                        levels: [],
                        isRewarded: true,
                        rankStorage.currentRank,
                        rankStorage.maxSeasonAchievedRank,
                        wasPlayed: true
                    ),
                }
            );
    }

    /// <summary>Begins the next season, or goes on with it if it has begun before.</summary>
    /// <param name="isCurrent">Whether this is the current season. Seasons that the player has missed give no reward.</param>
    /// <param name="begin">
    /// Begins the season. The argument is the best rank for which the season has already rewarded the player; the largest number for none.
    /// </param>
    /// <returns>Whether the season has begun with this call; false if it had begun before.</returns>
    public bool TurnTo(int seasonNo, bool isCurrent, Action<int> begin)
    {
        SortedDictionary<int, PvpSeasonPage> pages = Read();
        Leave(pages, seasonNo - 1);
        PvpSeasonPage? page = pages.GetValueOrDefault(seasonNo);
        if (page is { hasBegun: true })
            pages[seasonNo] = TakeAgain(page);
        if (page is { hasBegun: true } || seasonNo < pages.Keys.FirstOrDefault(seasonNo))
        {
            Write(pages);
            return false;
        }
        int before = glory,
            rewarded = page?.best ?? int.MaxValue;
        Dictionary<string, int> levels = ReadLevels();
        begin(rewarded);
        foreach ((string id, int level) in ReadLevels())
            levels[id] -= level;
        levels = levels.Where(static taken => taken.Value > 0).ToDictionary();
        rankStorage.maxSeasonAchievedRank = Math.Min(rankStorage.maxSeasonAchievedRank, rewarded);
        bool isRewarded = isCurrent || page is not null;
        // A missed season that has taken nothing needs no record, since beginning it again does no harm.
        if (isRewarded || before != glory || levels.Count > 0)
            pages[seasonNo] = new(
                seasonNo,
                hasBegun: true,
                before - glory,
                glory,
                levels,
                isRewarded,
                rankStorage.currentRank,
                rankStorage.maxSeasonAchievedRank,
                wasPlayed: false
            );
        Write(pages);
        return true;
    }

    /// <summary>Goes back to an earlier season, because the device's date has.</summary>
    public void TurnBack(int fromSeasonNo, int seasonNo)
    {
        SortedDictionary<int, PvpSeasonPage> pages = Read();
        Leave(pages, fromSeasonNo);
        foreach (PvpSeasonPage later in pages.Values.Where(page => page.hasBegun && page.no > seasonNo).Reverse().ToArray())
        {
            PvpSeasonPage given = GiveBack(later);
            if (given.wasPlayed)
                pages[later.no] = given;
            else if (given.isRewarded)
                pages[later.no] = given with { hasBegun = false, glory = 0, levels = [] };
            else
                pages.Remove(later.no);
        }
        PvpSeasonPage? page = pages.GetValueOrDefault(seasonNo);
        Stand(page?.rank ?? rankStorage.currentRank);
        if (page is not null)
            rankStorage.maxSeasonAchievedRank = page.best;
        Write(pages);
    }

    private void Leave(SortedDictionary<int, PvpSeasonPage> pages, int seasonNo)
    {
        if (pages.GetValueOrDefault(seasonNo) is not { hasBegun: true } page)
            return;
        bool wasPlayed = page.wasPlayed || glory != page.rest || ReadLevels().Any(static level => level.Value > 1);
        pages[seasonNo] = page with { rank = rankStorage.currentRank, best = rankStorage.maxSeasonAchievedRank, wasPlayed = wasPlayed };
    }

    private PvpSeasonPage TakeAgain(PvpSeasonPage page)
    {
        int taken = Math.Min(page.glory, glory);
        AddGlory(-taken);
        Dictionary<string, int> levels = [];
        foreach ((string id, int level) in page.levels)
            levels[id] = -AddLevels(id, -level);
        Stand(page.rank);
        rankStorage.maxSeasonAchievedRank = page.best;
        return page with { glory = taken, levels = levels };
    }

    private PvpSeasonPage GiveBack(PvpSeasonPage page)
    {
        AddGlory(page.glory);
        Dictionary<string, int> levels = [];
        foreach ((string id, int level) in page.levels)
            levels[id] = AddLevels(id, level);
        return page with { levels = levels };
    }

    private void AddGlory(int points)
    {
        if (points != 0)
            currencyRepository.AddIncome(UniversalIncome.Of(CurrencyIds.Glory, points), notify: true, playSound: false);
    }

    /// <returns>
    /// The number of levels that were really added. It may be smaller than asked, since a bonus has a lowest and a highest level.
    /// </returns>
    private int AddLevels(string bonusId, int levels)
    {
        int now = bonusLevels.GetBonusLevel(bonusId),
            highest = bonusesConfig.All().FirstOrDefault(bonus => bonus.id == bonusId)?.upgradeLevelsTotal ?? now,
            next = Math.Clamp(now + levels, Math.Min(now, 1), Math.Max(now, highest));
        bonusLevels.SetBonusLevel(bonusId, next);
        return next - now;
    }

    private Dictionary<string, int> ReadLevels() =>
        bonusesConfig.All().ToDictionary(static bonus => bonus.id, bonus => bonusLevels.GetBonusLevel(bonus.id));

    /// <summary>
    /// Sets the player's rank, or the nearest one that his glory points allow. There is no congratulation, since he has had that rank
    /// before.
    /// </summary>
    private void Stand(int rank)
    {
        if (rank < 1)
            return;
        rank = Math.Min(rank, ranksConfig.minRank);
        while (rank < ranksConfig.minRank && ranksConfig.GetRankLostPoints(rank) >= glory)
            rank++;
        while (rank > 1 && glory >= ranksConfig.GetMinPointsForRank(rank - 1))
            rank--;
        rankStorage.currentRank = rank;
    }

    private SortedDictionary<int, PvpSeasonPage> Read()
    {
        SortedDictionary<int, PvpSeasonPage> pages = [];
        try
        {
            if (storage.seasonPages.Length > 0)
                foreach (PvpSeasonPage page in JsonSerializer.Deserialize<PvpSeasonPage[]>(storage.seasonPages) ?? [])
                    pages[page.no] = page;
        }
        catch (JsonException wrong)
        {
            Log.Warning($"PvpSeasonPages.Read ~ can't be read [{wrong.Message}]");
        }
        return pages;
    }

    private void Write(SortedDictionary<int, PvpSeasonPage> pages) => storage.seasonPages = JsonSerializer.Serialize(pages.Values);
}
