using Viruzurive.Battle.Rules.Config;
using Viruzurive.Player.City;
using Viruzurive.Player.Money;
using Viruzurive.Player.Numbers;
using Viruzurive.Player.SpellBook;

namespace Viruzurive.PlayerView.SpellBook;

/// <summary>
/// The spell book: its spells, its owner, and the requirements for unlocking or upgrading a spell. Maps lead from buildings to their
/// levels, or from currencies to amounts. Those that list what is missing are empty when nothing is.
/// </summary>
public interface ISpellBookModel
{
    ISpellBookSpellModel[] SpellModels { get; }
    ISpellBookOwnerModel? OwnerModel { get; }

    ISpellBookModel InitWith(ISpellBookSpellModel[] spells);
    ISpellBookModel InitWith(ISpellBookOwnerModel owner);
    ISpellBookModel InitWith(ICurrencyRepository? currencyRepository);
    ISpellBookModel InitWith(ICityBuildingStructure? buildingStructure);
    ISpellBookModel InitWith(IGameConfig? gameConfig);

    void SpellClick(string spellId);
    int GetSpellUpgradeValue(string spellId, int level);
    int GetSpellLevel(string spellId);
    void SetSpellLevel(string spellId, int level);
    bool IsSpellAvailable(string spellId);
    bool IsSpellUpgradable(string spellId);
    ISpellBookSpellModel? GetSpellById(string spellId);
    bool IsAnySpellAvailable();

    OrderedDictionary<string, int> ParseRequirements(string requirements);
    OrderedDictionary<string, int> GetRequirements(string spellId, int level);

    /// <summary>Whether the other spells of the same element are far enough for this one's next level.</summary>
    bool IsSpellLevelsRequirementsMet(string spellId);
    OrderedDictionary<string, int> IsBuildingRequirements(string spellId);

    /// <returns>How much is missing of each currency.</returns>
    OrderedDictionary<string, int> IsCurrencyRequirementsMet(OrderedDictionary<string, int> requirements);
    OrderedDictionary<string, int> IsSpellbookRequirementsMet();

    /// <summary>How many spells could be unlocked or raised now.</summary>
    int GetSpellbookActivities();

    /// <summary>Whether the spell could be unlocked or upgraded now.</summary>
    bool CanGoOn(ISpellBookSpellModel spell);

    /// <summary>The locked spells that cost nothing.</summary>
    IEnumerable<string> GetFreeSpells();

    /// <summary>Pays for the spell's next level and upgrades the spell.</summary>
    /// <returns>Whether the player could pay.</returns>
    bool Raise(string spellId, OrderedDictionary<string, int> cost);
}

/// <summary>The rules of the spell book: which spells are unlocked, what each level requires, and whether the player has it.</summary>
public sealed class SpellBookModel(ISpellBookRepository repository, ISpellBookStorage storage)
    : ObjectUnderProfiler,
        ISpellBookModel,
        IReleasable
{
    private ICurrencyRepository? currencyRepository;
    private ICityBuildingStructure? buildingStructure;
    private OrderedDictionary<string, int> spellbookRequirements = [];

    public ISpellBookSpellModel[] SpellModels { get; private set; } = [];
    public ISpellBookOwnerModel? OwnerModel { get; private set; }

    public ISpellBookModel InitWith(ISpellBookSpellModel[] spells) => With(() => SpellModels = spells);

    public ISpellBookModel InitWith(ISpellBookOwnerModel owner) => With(() => OwnerModel = owner);

    public ISpellBookModel InitWith(ICurrencyRepository? currencyRepository) => With(() => this.currencyRepository = currencyRepository);

    public ISpellBookModel InitWith(ICityBuildingStructure? buildingStructure) => With(() => this.buildingStructure = buildingStructure);

    public ISpellBookModel InitWith(IGameConfig? gameConfig) =>
        With(() => spellbookRequirements = ParseRequirements(gameConfig?.spellbookRequirements ?? ""));

    public void SpellClick(string spellId) => OwnerModel?.SpellClick(spellId);

    public int GetSpellUpgradeValue(string spellId, int level) => repository.GetSpellUpgradeValue(spellId, level);

    public int GetSpellLevel(string spellId) => storage.GetSpellLevel(spellId);

    public void SetSpellLevel(string spellId, int level)
    {
        storage.SetSpellLevel(spellId, level);
        GetSpellById(spellId)?.ApplyLevel();
    }

    public bool IsSpellAvailable(string spellId) => storage.IsSpellAvailable(spellId);

    public bool IsSpellUpgradable(string spellId) => GetSpellLevel(spellId) < repository.GetMaximumLevel(spellId);

    public ISpellBookSpellModel? GetSpellById(string spellId) => Array.Find(SpellModels, spell => spell.id == spellId);

    public bool IsAnySpellAvailable() => Array.Exists(SpellModels, spell => spell.level > 0);

    public OrderedDictionary<string, int> ParseRequirements(string requirements) => Requirements.Parse(requirements);

    public OrderedDictionary<string, int> GetRequirements(string spellId, int level) =>
        ParseRequirements(repository.GetSpellUpgradeCost(spellId, level));

    /// <summary>Whether all other spells of the element have reached this one's level, or their own highest.</summary>
    public bool IsSpellLevelsRequirementsMet(string spellId) =>
        GetSpellById(spellId) is { } spell
        && Array.TrueForAll(SpellModels, other =>
            other.spellType != spell.spellType || other.level > 0 && other.level >= Math.Min(spell.level, other.GetMaximumLevel())
        );

    public OrderedDictionary<string, int> IsBuildingRequirements(string spellId) =>
        IsBuildingRequirementsMet(ParseRequirements(repository.GetSpellRequirements(spellId)));

    public OrderedDictionary<string, int> IsSpellbookRequirementsMet() => IsBuildingRequirementsMet(spellbookRequirements);

    /// <summary>The buildings that are still missing. In a battle, the city can't be checked, so no building counts as missing.</summary>
    public OrderedDictionary<string, int> IsBuildingRequirementsMet(OrderedDictionary<string, int> requirements)
    {
        OrderedDictionary<string, int> missing = [];
        foreach ((string name, int grade) in requirements)
        {
            if (name == Requirements.Free)
                return [];
            if (IsBuilding(name) && buildingStructure!.GetBuildingBy(name) is { } building && building.currentGradeLevel < grade)
                missing[name] = grade;
        }
        return missing;
    }

    public OrderedDictionary<string, int> IsCurrencyRequirementsMet(OrderedDictionary<string, int> requirements)
    {
        OrderedDictionary<string, int> missing = [];
        foreach ((string name, int asked) in requirements)
        {
            if (name == Requirements.Free)
                return [];
            if (IsBuilding(name))
                continue;
            int held = currencyRepository?.GetCurrencyAmount(name) ?? 0;
            if (held < asked)
                missing[name] = asked - held;
        }
        return missing;
    }

    public int GetSpellbookActivities() => IsSpellbookRequirementsMet().Count > 0 ? 0 : SpellModels.Count(CanGoOn);

    public bool CanGoOn(ISpellBookSpellModel spell)
    {
        if (spell.level < 1)
            return IsPayable(spell.id, 1);
        return spell.level < spell.GetMaximumLevel()
            && IsBuildingRequirements(spell.id).Count == 0
            && IsSpellLevelsRequirementsMet(spell.id)
            && IsPayable(spell.id, spell.level + 1);
    }

    public IEnumerable<string> GetFreeSpells() =>
        SpellModels
            .Where(spell => spell.level == 0 && GetRequirements(spell.id, 1).ContainsKey(Requirements.Free))
            .Select(spell => spell.id);

    public bool Raise(string spellId, OrderedDictionary<string, int> cost)
    {
        UniversalBill bill = new();
        foreach ((string currency, int amount) in cost)
            bill.AddCurrency(currency, amount);
        if (currencyRepository?.CanPayBill(bill) != true)
            return false;
        currencyRepository.PayBill(bill);
        SetSpellLevel(spellId, GetSpellLevel(spellId) + 1);
        return true;
    }

    public void Release()
    {
        foreach (ISpellBookSpellModel spell in SpellModels)
            spell.Release();
        SpellModels = [];
        OwnerModel?.Release();
        (OwnerModel, currencyRepository, buildingStructure) = (null, null, null);
    }

    private bool IsBuilding(string name) => buildingStructure?.buildingsNames.Contains(name) == true;

    private bool IsPayable(string spellId, int level) => IsCurrencyRequirementsMet(GetRequirements(spellId, level)).Count == 0;

    private SpellBookModel With(Action set)
    {
        set();
        return this;
    }
}
