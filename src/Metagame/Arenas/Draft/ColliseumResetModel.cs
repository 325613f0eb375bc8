using Viruzurive.Metagame.BattleSetup.Revival;
using Viruzurive.Player.Money;

namespace Viruzurive.Metagame.Arenas.Draft;

/// <summary>Three of which the player takes one. For a price he sees three others, and each time it is higher. What lies there stays until he has chosen.</summary>
public abstract class ColliseumResetModel : ListeningObject
{
    protected const int OfferSize = 3;

    private readonly ICurrencyRepository currencyRepository;
    private readonly IBattleBuyController buyController;
    private readonly IAnalyticsTracker analyticsTracker;

    protected ColliseumResetModel(
        DraftRun run,
        ICurrencyRepository currencyRepository,
        IBattleBuyController buyController,
        IAnalyticsTracker analyticsTracker
    )
    {
        (this.run, this.currencyRepository, this.buyController, this.analyticsTracker) = (
            run,
            currencyRepository,
            buyController,
            analyticsTracker
        );
        Listen(
            () => currencyRepository.OnCurrencyAmountChanged += TellAmount,
            () => currencyRepository.OnCurrencyAmountChanged -= TellAmount
        );
    }

    /// <summary>Others lie there now.</summary>
    public event Action? OnReseted;
    public event Action<string, int, int>? OnCurrencyAmountChanged;

    public static readonly string[] supportedCurrencies = ["res1", "res2"];

    /// <summary>The ids of what lies there.</summary>
    public IReadOnlyList<string> offer => stored ??= Draw(null);
    public IBill resetPrice => GetResetPrice(resetNumber);

    /// <summary>There is something that doesn't lie there yet.</summary>
    public bool canReset => HasOthersThan(offer);

    protected DraftRun run { get; }

    /// <summary>How often the player has asked for others. Prices end with the last one.</summary>
    protected abstract int resetNumber { get; set; }
    protected abstract int resetPricesTotal { get; }
    protected abstract string resetEventName { get; }
    protected abstract IReadOnlyList<string>? stored { get; set; }

    public int GetCurrencyAmount(string currencyId) => currencyRepository.GetCurrencyAmount(currencyId);

    public (string currency, int price, int iconIndex) GetResetPriceInfo()
    {
        string currency = resetPrice.currenciesNames.First();
        return (currency, resetPrice.GetCurrencyAmount(currency), currencyRepository.GetCurrencyTextIcon(currency));
    }

    /// <summary>Paid and drawn in one frame. Whoever can't pay reads that, and nothing changes.</summary>
    public void TryReset()
    {
        if (!canReset)
            return;
        buyController.Pay(resetPrice, accepted =>
        {
            if (!accepted)
                return;
            analyticsTracker.TrackEvent(
                resetEventName,
                new Dictionary<string, object> { ["eventId"] = run.eventId, ["resetNumber"] = resetNumber }
            );
            resetNumber = Math.Min(resetNumber + 1, resetPricesTotal - 1);
            stored = Draw(offer);
            OnReseted?.Invoke();
        });
    }

    protected abstract IBill GetResetPrice(int resetNumber);
    protected abstract IReadOnlyList<string> Draw(IEnumerable<string>? except);
    protected abstract bool HasOthersThan(IEnumerable<string> ids);

    private void TellAmount(string currencyId, int oldAmount, int newAmount, bool playSound) =>
        OnCurrencyAmountChanged?.Invoke(currencyId, oldAmount, newAmount);
}
