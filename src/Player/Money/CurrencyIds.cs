namespace Viruzurive.Player.Money;

/// <summary>
/// The currencies' ids, as the profile keeps them. Prices and rewards mostly write the names that the currencies' own list gives them, such
/// as "gold"; whoever asks for a currency may use either.
/// </summary>
public static class CurrencyIds
{
    public const string Silver = "res1";
    public const string Gold = "res2";

    /// <summary>The glory points that players win in duels. They decide their rank.</summary>
    public const string Glory = "res3";
    public const string Wood = "res4";
    public const string Ore = "res5";
    public const string Sulfur = "res6";
    public const string Mercury = "res7";
    public const string Orichalcum = "res8";
    public const string Primo = "res9";

    /// <summary>What houses are made of, in the order in which players see it.</summary>
    public static readonly string[] Materials = [Wood, Ore, Sulfur, Mercury, Orichalcum, Primo];

    /// <summary>The name of each currency's picture, for what is built before a configuration is read.</summary>
    public static readonly OrderedDictionary<string, string> Icons = new()
    {
        [Silver] = "silver",
        [Gold] = "gold",
        [Glory] = "glory",
        [Wood] = "wood",
        [Ore] = "ore",
        [Sulfur] = "sulfur",
        [Mercury] = "mercury",
        [Orichalcum] = "orichalcum",
        [Primo] = "primo",
    };

    /// <returns>The id of a currency that is given by its name or its id; for one that nobody knows what was given.</returns>
    public static string IdOf(this ICurrencyRepository purse, string currency) =>
        purse.GetCurrencyId(currency) is { Length: > 0 } id ? id : currency;
}
