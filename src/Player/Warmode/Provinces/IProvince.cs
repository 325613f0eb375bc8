using Viruzurive.Player.Money;

namespace Viruzurive.Player.Warmode.Provinces;

/// <summary>A region of the campaign map.</summary>
public interface IProvince
{
    int id { get; }

    /// <summary>The name by which the province's object on the map is found.</summary>
    string tag { get; }

    /// <summary>The key of the province's name.</summary>
    string name { get; }

    /// <summary>How much of each currency the province can hold, including the bonus of storage buildings.</summary>
    IIncome GetCurrenciesLimits();
    bool nativeUserProvince { get; }
    bool chapterExit { get; }

    /// <summary>Whether the province belongs to the player. A change of owner starts its income anew.</summary>
    bool belongToUser { get; set; }
    bool hasEnemyArmy { get; }

    /// <returns>None when nothing of the currency lies there.</returns>
    IIncome? GetResourceIncome(string currencyId);
    void RemoveResources(IIncome resources);

    /// <returns>The income that lies in the province now. Every call returns the same object with new amounts.</returns>
    IIncome GetIncome();
    int GetSecondsPerUnitIncome(string currencyId);
    string map { get; }
    IEnumerable<string> GetEnemyDefenders();
    string rewardConfig { get; }
    string lostBattleRewardConfig { get; }

    /// <summary>Seconds until the province is full.</summary>
    int GetTimeToRestoreResources();
    string scenarioSpeechConfig { get; }
    int randomSpeechChainsCount { get; }
    int randomSpeechChainLength { get; }
    IWarmodeTipContent? tip { get; }
}

public interface IWarmodeTipContent
{
    /// <summary>Heroes' ids with ";" between them.</summary>
    string possibleTeam { get; }
    bool improveVitality { get; }
    bool improveMight { get; }
    bool improveRegeneration { get; }
    bool improveIntelligence { get; }
    bool improveLuck { get; }
    bool improveDexterity { get; }
    bool improveArmor { get; }
    bool improveKindred { get; }
    string tacticsLocalizationId { get; }
}
