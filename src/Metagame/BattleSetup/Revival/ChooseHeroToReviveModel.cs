/*
 * Keeps the selected hero, the current price and the number of revivals. PayForRevive either uses
 * up the free revival or lets the buy controller take the money, and both ways end in TellRevived,
 * which reports to analytics and raises OnHeroRevived. The model brings nobody back itself; that
 * is left to whoever listens.
 */
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Money;
using Viruzurive.Player.Pictures;

namespace Viruzurive.Metagame.BattleSetup.Revival;

public interface IHeroToReviveInfo
{
    IHeroResource icon { get; }
    string heroId { get; }
}

public interface IRevivePriceInfo
{
    /// <summary>The price of the revival; 0 when it is free.</summary>
    int price { get; }
    int iconIndex { get; }
    string currency { get; }
}

public interface IChooseHeroToReviveModel
{
    /// <summary>Raised when the revival has been paid for.</summary>
    event Action? OnHeroRevived;
    string selectedHeroName { get; }
    IReadOnlyList<IHeroToReviveInfo> GetHeroesToRevive(IEnumerable<string> deadUnitsIds);
    IRevivePriceInfo GetPriceInfo();
    void SaveSelectedHero(string name);
    void PayForRevive();
}

/// <summary>
/// Sells revivals. Each hero who is brought back costs twice as much as the one before, until the battle is over. The first ever is free.
/// </summary>
public sealed class ChooseHeroToReviveModel(
    ITutorialStorage tutorialStorage,
    IHeroesRepository heroesRepository,
    ICurrencyRepository currencyRepository,
    IBattleBuyController buyController,
    IAnalyticsTracker analyticsTracker,
    IBill revivePrice
) : ObjectUnderProfiler, IChooseHeroToReviveModel
{
    /// <summary>The id under which the first, free revival is kept among the completed lessons.</summary>
    private const string FirstRevival = "Battle_Revive_Button";

    /// <summary>
    /// Replaced after each paid revival: a price of 50 becomes 100, then 200. The free revival
    /// leaves it as it is.
    /// </summary>
    private IBill revivePrice = revivePrice;
    /// <summary>
    /// Counts free and paid revivals alike and is used for analytics, not for the price.
    /// </summary>
    private int nextReviveNumberInBattle = 1;

    public event Action? OnHeroRevived;

    public string selectedHeroName { get; private set; } = "";

    private bool isFree => !tutorialStorage.ScenarioCompleted(FirstRevival);

    /// <summary>
    /// Ids for which the repository has no hero are dropped by OfType, so the result can be shorter
    /// than the input. The order is kept.
    /// </summary>
    public IReadOnlyList<IHeroToReviveInfo> GetHeroesToRevive(IEnumerable<string> deadUnitsIds) =>
        [
            .. deadUnitsIds
                .Select(heroesRepository.GetHeroBy)
                .OfType<IHero>()
                .Select(hero => new HeroToReviveInfo(hero.avatarResource, hero.id)),
        ];

    /// <summary>
    /// Shows the first currency of the bill, while payment and doubling cover all its currencies. A
    /// bill without currencies is shown with price 0, like a free revival.
    /// </summary>
    public IRevivePriceInfo GetPriceInfo() =>
        !isFree && revivePrice.currenciesNames.FirstOrDefault() is { } currency
            ? new RevivePriceInfo(revivePrice.GetCurrencyAmount(currency), currencyRepository.GetCurrencyTextIcon(currency), currency)
            : new RevivePriceInfo(0, 0, "");

    public void SaveSelectedHero(string name) => selectedHeroName = name;

    public void PayForRevive()
    {
        if (isFree)
        {
            // Saved before anyone is told, so a listener who asks for the price again already gets
            // the one to be paid.
            tutorialStorage.SetScenarioCompleted(FirstRevival);
            TellRevived();
            return;
        }
        buyController.Pay(revivePrice, accepted =>
        {
            // After a refusal the price and the count stay, and OnHeroRevived isn't raised, so the
            // window remains open for another try.
            if (!accepted)
                return;
            // A new bill is filled instead of changing the old one, because the first comes from
            // the game config.
            UniversalBill doubled = new();
            foreach (string currency in revivePrice.currenciesNames)
                doubled.AddCurrency(currency, 2 * revivePrice.GetCurrencyAmount(currency));
            revivePrice = doubled;
            TellRevived();
        });
    }

    private void TellRevived()
    {
        analyticsTracker.TrackEvent("Restore", new Dictionary<string, object> { ["reviveNumber"] = nextReviveNumberInBattle++ });
        OnHeroRevived?.Invoke();
    }

    private sealed record HeroToReviveInfo(IHeroResource icon, string heroId) : IHeroToReviveInfo;

    private sealed record RevivePriceInfo(int price, int iconIndex, string currency) : IRevivePriceInfo;
}
