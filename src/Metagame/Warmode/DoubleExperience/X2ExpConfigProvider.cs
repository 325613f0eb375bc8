/*
 * Reads the double experience settings once, at construction, and splits the price of skipping the
 * wait into a currency and an amount.
 */
using Viruzurive.Player.Money;
using Viruzurive.Player.Numbers;

namespace Viruzurive.Metagame.Warmode.DoubleExperience;

public interface IX2ExpConfigProvider
{
    string skipCurrencyName { get; }
    int skipCost { get; }
    X2ExpConfig config { get; }
}

public sealed class X2ExpConfigProvider : ObjectUnderProfiler, IX2ExpConfigProvider
{
    /// <exception cref="ContentException"/>
    public X2ExpConfigProvider(IGameConfig gameConfig)
    {
        config = X2ExpConfig.Read(gameConfig.x2ExpConfig);
        UniversalBill price = UniversalBill.Parse(config.price, "x2ExpConfig.price");
        // A single currency is kept, the first of the bill: "gold:20" becomes "gold" and 20. First
        // throws if the bill names none.
        skipCurrencyName = price.currenciesNames.First();
        skipCost = price.GetCurrencyAmount(skipCurrencyName);
    }

    public string skipCurrencyName { get; }
    public int skipCost { get; }
    public X2ExpConfig config { get; }
}
