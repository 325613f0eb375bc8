/*
 * Holds the fixed properties of each currency, in memory and keyed by id. AddNewCurrency fills it,
 * and the getters go through Find, which answers with a shared placeholder for an id that was
 * never added, so they don't throw for unknown ids. GetIdFor goes the other way, from name to id.
 * CurrencyRepository lists the ids when it is created, so the currencies have to be added before
 * that.
 */
using Viruzurive.Engine.Pictures;

namespace Viruzurive.Player.Money;

/// <summary>What there is to know of each currency, by its id.</summary>
public interface ICurrencyDictionary
{
    IEnumerable<string> GetGameCurrenciesIds();

    /// <returns>Empty when no currency has that name.</returns>
    string GetIdFor(string name);
    string GetNameFor(string id);
    string GetCurrencyDescription(string id);
    bool IsCurrencyInfinite(string id);
    CurrencyType GetCurrencyType(string id);
    Sprite? GetCurrencySprite(string id, IconPurpose purpose);
    int GetCurrencyTextIcon(string id);
    int GetCurrencyValue(string id);
    string GetCurrencyStorageBuildingName(string id);
}

public sealed class CurrencyDictionary : ObjectUnderProfiler, ICurrencyDictionary
{
    // An unknown currency counts as infinite, so that nobody can run out of it.
    private static readonly Currency unknown = new(
        "",
        "",
        infinite: true,
        0,
        CurrencyType.None,
        0,
        new Dictionary<IconPurpose, Sprite>(),
        ""
    );

    /// <summary>
    /// Keeps the order of adding, which is the order in which GetGameCurrenciesIds lists the ids
    /// and GetIdFor searches them. Ids are case-sensitive.
    /// </summary>
    private readonly OrderedDictionary<string, Currency> currencies = new(StringComparer.Ordinal);

    /// <summary>
    /// Throws when the id was added before. Names aren't checked here: of two currencies with one
    /// name, GetIdFor finds the one added first.
    /// </summary>
    public void AddNewCurrency(
        string id,
        string name,
        bool infinite,
        int value,
        CurrencyType type,
        IReadOnlyDictionary<IconPurpose, Sprite> sprites,
        int textIconIndex,
        string descriptionId,
        string storageBuildingName
    ) => currencies.Add(id, new(name, descriptionId, infinite, value, type, textIconIndex, sprites, storageBuildingName));

    public IEnumerable<string> GetGameCurrenciesIds() => currencies.Keys;

    public string GetIdFor(string name)
    {
        foreach ((string id, Currency currency) in currencies)
            if (currency.name == name)
                return id;
        return "";
    }

    public string GetNameFor(string id) => Find(id).name;

    public string GetCurrencyDescription(string id) => Find(id).descriptionId;

    public bool IsCurrencyInfinite(string id) => Find(id).infinite;

    public CurrencyType GetCurrencyType(string id) => Find(id).type;

    /// <summary>
    /// Null when the currency has no picture for this purpose; there is no fallback to
    /// IconPurpose.Default.
    /// </summary>
    public Sprite? GetCurrencySprite(string id, IconPurpose purpose) => Find(id).sprites.GetValueOrDefault(purpose);

    public int GetCurrencyTextIcon(string id) => Find(id).textIconIndex;

    public int GetCurrencyValue(string id) => Find(id).value;

    public string GetCurrencyStorageBuildingName(string id) => Find(id).storageBuildingName;

    private Currency Find(string id) => currencies.GetValueOrDefault(id, unknown);

    /// <summary>
    /// The parameters stand in another order than those of AddNewCurrency. name and descriptionId
    /// are both strings and neighbours, so swapping them would still compile.
    /// </summary>
    private sealed record Currency(
        string name,
        string descriptionId,
        bool infinite,
        int value,
        CurrencyType type,
        int textIconIndex,
        IReadOnlyDictionary<IconPurpose, Sprite> sprites,
        string storageBuildingName
    );
}
