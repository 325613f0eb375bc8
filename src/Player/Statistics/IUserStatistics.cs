namespace Viruzurive.Player.Statistics;

/// <summary>All counters over the player's whole life. A change is told after every write, also of an equal value.</summary>
public interface IUserStatistics
    : IElementsStatistics,
        IProvincesStatistics,
        ISpellsStatistics,
        IBattleStatistics,
        IHeroesStatistics,
        ICurrenciesStatistics,
        ILootboxStatistics,
        ITowerStatistics,
        IDailyBonusStatistics,
        ISpellBookStatistics;
