/*
 * Computes what a campaign province holds at the moment of asking, instead of keeping amounts.
 * Storage has one accumulation start per currency, and the income counter turns the time since
 * then into units, up to a limit. Taking resources or changing the owner moves that start. The
 * constructor copies the settings at one index of the configuration, while ownership, the active
 * army and past conquest are read from storage at each call. Amounts are written into one shared
 * ProvinceIncome, so an income that was handed out changes with the next query.
 */
using Viruzurive.Player.Money;

namespace Viruzurive.Player.Warmode.Provinces;

/// <summary>A province of the campaign. It saves nothing itself, but combines the configuration, the profile and the clock.</summary>
public sealed class Province : ObjectUnderProfiler, IProvince
{
    private readonly Resource[] resources;
    private readonly string[] defenders;
    private readonly IWarmodeStorage storage;
    private readonly IEnemyArmiesConfig armiesConfig;
    private readonly IClock clock;
    private readonly IProvinceIncomeCounter incomeCounter;
    private readonly ProvinceIncome income;
    /// <summary>
    /// Limits as configured, filled once in the constructor. Amounts have to be compared with the
    /// result of GetCurrenciesLimits, where the storage capacity is taken into account, and not
    /// with this field.
    /// </summary>
    private readonly UniversalIncome incomeLimits = new();

    /// <param name="index">Its place in the configuration.</param>
    public Province(
        IProvincesConfig config,
        int index,
        IWarmodeStorage storage,
        IEnemyArmiesConfig armiesConfig,
        IClock clock,
        IProvinceIncomeCounter incomeCounter
    )
    {
        (this.storage, this.armiesConfig, this.clock, this.incomeCounter) = (storage, armiesConfig, clock, incomeCounter);
        id = config.GetProvinceIdAt(index);
        tag = config.GetProvinceTagAt(index);
        // The prefix must stay the same as in ProvincesConfigLoader.ListTextKeys, which lists the
        // name's key in this form.
        name = "provinces/" + config.GetProvinceNameAt(index);
        nativeUserProvince = config.NativeUserProvinceAt(index);
        chapterExit = config.ChapterExitAt(index);
        map = config.GetProvinceMapAt(index);
        defenders = [.. config.GetProvinceDefendersAt(index)];
        rewardConfig = config.GetReward(index);
        lostBattleRewardConfig = config.GetLostBattleReward(index);
        scenarioSpeechConfig = config.GetScenarioSpeechAt(index);
        randomSpeechChainsCount = config.GetSpeechChainsAt(index);
        randomSpeechChainLength = config.GetSpeechLengthAt(index);
        // The shared income and the limits below are built from this array, so it has to be filled
        // before them.
        resources =
        [
            .. config
                .GetProvinceCurrencies(index)
                .Select(currency => new Resource(
                    currency,
                    config.GetProvinceCurrencyLimit(index, currency),
                    config.GetSecondsPerUnitIncome(index, currency)
                )),
        ];
        income = new(resources.Select(resource => resource.currencyId));
        foreach (Resource resource in resources)
            incomeLimits.AddCurrency(resource.currencyId, resource.limit);
        WarmodeTipContent content = new(config, index);
        // A province without tip settings gets the configuration's defaults, so its content is
        // empty and the tip becomes null.
        tip = content.empty ? null : content;
        // Other provinces get their start in the belongToUser setter, when they change hands. A
        // native one is the player's from the beginning, so a missing start, 0 or less, is set
        // here. A stored start is kept, or each load would drop what has piled up.
        if (!nativeUserProvince)
            return;
        // The income starts when the province is first loaded.
        foreach (Resource resource in resources)
            if (storage.GetIncomeAccumulationStart(id, resource.currencyId) <= 0)
                StartAccumulation(resource);
    }

    public int id { get; }
    public string tag { get; }
    public string name { get; }
    public bool nativeUserProvince { get; }
    public bool chapterExit { get; }
    public string map { get; }
    public string rewardConfig { get; }
    public string lostBattleRewardConfig { get; }
    public string scenarioSpeechConfig { get; }
    public int randomSpeechChainsCount { get; }
    public int randomSpeechChainLength { get; }
    public IWarmodeTipContent? tip { get; }

    public bool belongToUser
    {
        get => nativeUserProvince || storage.GetProvinceBelongToUser(id);
        set
        {
            if (value == belongToUser)
                return;
            // Written first, because the getter in the next condition reads the flag back from
            // storage.
            storage.SetProvinceBelongToUser(id, value);
            if (belongToUser)
                storage.SetProvinceWasConquestByUser(id);
            // A change of owner restarts all currencies from the present game time, so nothing
            // that piled up earlier carries over.
            foreach (Resource resource in resources)
                StartAccumulation(resource);
        }
    }

    public bool hasEnemyArmy => storage.GetActiveArmy() is { } army && army.destinationProvinceId == id;

    public IIncome GetCurrenciesLimits() => incomeCounter.GetProvinceStoreLimits(incomeLimits);

    /// <summary>
    /// Refreshes the shared object and returns that same object. Whoever compares amounts over time
    /// must copy them, as ProvincesIncomeChangeHandler does.
    /// </summary>
    public IIncome GetIncome()
    {
        foreach (Resource resource in resources)
            income.SetCurrencyAmount(resource.currencyId, GetResourceAmount(resource));
        return income;
    }

    /// <summary>
    /// Refreshes just this currency and returns its own entry of the shared income. Null means that
    /// the province doesn't yield the currency or has no whole unit ready; ProvincesHarvest leaves
    /// such currencies out.
    /// </summary>
    public IIncome? GetResourceIncome(string currencyId) =>
        Find(currencyId) is { } resource && GetResourceAmount(resource) is > 0 and var amount
            ? income.SetCurrencyAmount(currencyId, amount)
            : null;

    public int GetSecondsPerUnitIncome(string currencyId) =>
        Find(currencyId) is { } resource ? incomeCounter.GetSecondsPerUnit(currencyId, resource.secondsPerUnit) : 0;

    /// <summary>
    /// Takes units away by moving the accumulation start. At 60 seconds per unit and without
    /// acceleration, 10 units less 7 leave 3, so the new start lies 180 seconds before now. Time
    /// spent on an unfinished unit or beyond the limit no longer counts. Currencies that the
    /// province doesn't have are passed over.
    /// </summary>
    public void RemoveResources(IIncome removed)
    {
        foreach (string currency in removed.currenciesMix)
        {
            if (Find(currency) is not { } resource)
                continue;
            // The amount is counted anew, so units finished since the income was last asked for
            // stay in the province.
            int left = GetResourceAmount(resource) - removed.GetCurrencyAmount(currency);
            storage.SetIncomeAccumulationStart(id, currency, incomeCounter.GetAccumulationStart(currency, left, resource.secondsPerUnit));
            income.SetCurrencyAmount(currency, left);
        }
    }

    /// <summary>
    /// Currencies fill side by side, so the longest wait counts: 60 missing units at 60 seconds
    /// give 3600, 5 at 300 give 1500, and the result is 3600. The time already gone into the next
    /// unit isn't subtracted. The appended 0 gives Max a value when there are no resources.
    /// </summary>
    public int GetTimeToRestoreResources()
    {
        if (!belongToUser)
            return 0;
        IIncome limits = GetCurrenciesLimits();
        return resources
            .Select(resource =>
                GetSecondsPerUnitIncome(resource.currencyId) * (limits.GetCurrencyAmount(resource.currencyId) - GetResourceAmount(resource))
            )
            .Append(0)
            .Max();
    }

    /// <summary>
    /// An army heading here comes before any garrison. After a first conquest the defenders come
    /// from storage, or there are none. The setter of belongToUser doesn't clear the conquest flag
    /// on a loss, so a lost province doesn't go back to its configured defenders.
    /// </summary>
    public IEnumerable<string> GetEnemyDefenders()
    {
        if (hasEnemyArmy)
            return armiesConfig.GetHeroes(storage.GetActiveArmy()!.armyId);
        return storage.GetProvinceWasConquestByUser(id) ? storage.GetProvinceEnemyDefenders(id) ?? [] : defenders;
    }

    private Resource? Find(string currencyId) => Array.Find(resources, resource => resource.currencyId == currencyId);

    /// <summary>
    /// Passes the configured speed and limit, because the counter applies acceleration and capacity
    /// itself; adjusted values would be adjusted twice.
    /// </summary>
    private int GetResourceAmount(Resource resource)
    {
        if (!belongToUser)
            return 0;
        return incomeCounter.GetIncome(
            resource.currencyId,
            storage.GetIncomeAccumulationStart(id, resource.currencyId),
            resource.secondsPerUnit,
            resource.limit
        );
    }

    private void StartAccumulation(Resource resource) => storage.SetIncomeAccumulationStart(id, resource.currencyId, clock.gameTime);

    private sealed record Resource(string currencyId, int limit, int secondsPerUnit);

    /// <summary>One object for all queries: the map asks each province every second.</summary>
    private sealed class ProvinceIncome(IEnumerable<string> currenciesIds) : IIncome
    {
        private readonly ResourceIncome[] incomes = [.. currenciesIds.Select(id => new ResourceIncome(id))];

        public IEnumerable<string> currenciesMix => incomes.Select(resource => resource.id);

        public int GetCurrencyAmount(string currency) => Find(currency)?.incomeAmount ?? 0;

        /// <summary>
        /// Overwrites the entry and returns it, so that GetResourceIncome can hand out a single
        /// currency. An unknown currency changes nothing and gives null.
        /// </summary>
        public IIncome? SetCurrencyAmount(string currency, int amount)
        {
            ResourceIncome? resource = Find(currency);
            resource?.incomeAmount = amount;
            return resource;
        }

        private ResourceIncome? Find(string currency) => Array.Find(incomes, resource => resource.id == currency);
    }

    private sealed class ResourceIncome(string id) : IIncome
    {
        /// <summary>
        /// An array of one, so that currenciesMix can return it without building a list at each
        /// call.
        /// </summary>
        private readonly string[] currencyId = [id];

        public string id => currencyId[0];
        public int incomeAmount { get; set; }
        public IEnumerable<string> currenciesMix => currencyId;

        public int GetCurrencyAmount(string currency) => currency == id ? incomeAmount : 0;
    }

    private sealed class WarmodeTipContent(IProvincesConfig config, int index) : IWarmodeTipContent
    {
        public string possibleTeam { get; } = config.GetTipPossibleTeam(index);
        public bool improveVitality { get; } = config.GetTipImproveVitality(index);
        public bool improveMight { get; } = config.GetTipImproveMight(index);
        public bool improveRegeneration { get; } = config.GetTipImproveRegeneration(index);
        public bool improveIntelligence { get; } = config.GetTipImproveIntelligence(index);
        public bool improveLuck { get; } = config.GetTipImproveLuck(index);
        public bool improveDexterity { get; } = config.GetTipImproveDexterity(index);
        public bool improveArmor { get; } = config.GetTipImproveArmor(index);
        public bool improveKindred { get; } = config.GetTipImproveKindred(index);
        public string tacticsLocalizationId { get; } = config.GetTipTactics(index);

        /// <summary>
        /// Decides whether the province has a tip at all. A new kind of tip must be added here too,
        /// or a province with only that one would show none.
        /// </summary>
        public bool empty =>
            tacticsLocalizationId.Length == 0
            && possibleTeam.Length == 0
            && !(
                improveVitality
                || improveMight
                || improveRegeneration
                || improveIntelligence
                || improveLuck
                || improveDexterity
                || improveArmor
                || improveKindred
            );
    }
}
