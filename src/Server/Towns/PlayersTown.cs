using Viruzurive.Player.Duels;
using Viruzurive.Player.Duels.Ranks;
using Viruzurive.Player.Duels.Teams;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Money;
using Viruzurive.Server.Duels;

namespace Viruzurive.Server.Towns;

/// <summary>The player's town as the other towns see it. All of this is read from his profile.</summary>
/// <param name="heroesRepository">The repository of all heroes. It must include their skins.</param>
public sealed class PlayersTown(
    IHeroesRepository heroesRepository,
    PvpModeStorage storage,
    IPvpRanksConfig ranksConfig,
    ICurrencyRepository currencyRepository
)
{
    private const int TeamSize = 3;

    private readonly PvpRankInfo rankInfo = new(storage, ranksConfig);
    private readonly PvpDefendTeamParticipantsStorage gate = new(heroesRepository, storage);

    /// <summary>The average level of the player's three best heroes.</summary>
    public double level =>
        heroesRepository
            .unlockedUserHeroes.Where(static hero => hero.skinOfHero.Length == 0)
            .Select(static hero => (double)hero.currentLevel)
            .OrderDescending()
            .Take(TeamSize)
            .DefaultIfEmpty(1)
            .Average();

    public Standing standing => new(rankInfo.rankNo, currencyRepository.GetCurrencyAmount(CurrencyIds.Glory));
    public int season => storage.activeSeasonNo;
    public Duelist[] guards => [.. gate.selectedHeroes.Select(Duelist.Of)];
    public string bonusId => storage.defendersActiveBonusId;
    public int bonusLevel => bonusId.Length == 0 ? 0 : storage.GetBonusLevel(bonusId);
    public bool isModeUnlocked => storage.modeUnlocked;

    /// <summary>Whether other towns may attack: only once the player has learned to defend his gate and has chosen its guards.</summary>
    public bool isOpenForVisits => storage.readyForDefence && gate.selectedHeroes.Any();
}
