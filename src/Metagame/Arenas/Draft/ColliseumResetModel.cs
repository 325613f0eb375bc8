using Viruzurive.Metagame.BattleSetup.Revival;
using Viruzurive.Player.Money;

namespace Viruzurive.Metagame.Arenas.Draft;

/// <summary>What it costs to see three other cards.</summary>
public sealed record ColliseumResetInfo(string currency, int price, int iconIndex);

/// <summary>
/// An offer of three cards, of which the player takes one. He can pay to see three others, at a higher price each time. The offer stays the
/// same until he has chosen.
/// </summary>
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
        this.run = run;
        this.currencyRepository = currencyRepository;
        this.buyController = buyController;
        this.analyticsTracker = analyticsTracker;
        Listen(
            () => currencyRepository.OnCurrencyAmountChanged += TellAmount,
            () => currencyRepository.OnCurrencyAmountChanged -= TellAmount
        );
    }

    /// <summary>Raised when the offer has been replaced.</summary>
    public event Action? OnReseted;
    public event Action<string, int, int>? OnCurrencyAmountChanged;

    public static readonly string[] supportedCurrencies = [CurrencyIds.Silver, CurrencyIds.Gold];

    /// <summary>The ids of the three cards on offer. If the event no longer has one of them, others are drawn.</summary>
    public IReadOnlyList<string> offer => stored is { } kept && kept.All(CanBeOffered) ? kept : stored = Draw(null);
    public IBill resetPrice => CountNextResetPrice();

    /// <summary>Whether there is anything else that could be offered.</summary>
    public bool canReset => HasOthersThan(offer);

    protected DraftRun run { get; }

    /// <summary>How often the player has replaced the offer. Prices rise with it up to the last one, which then stays.</summary>
    protected abstract int resetNumber { get; set; }
    protected abstract int resetPricesTotal { get; }
    protected abstract string resetEventName { get; }
    protected abstract IReadOnlyList<string>? stored { get; set; }

    public int GetCurrencyAmount(string currencyId) => currencyRepository.GetCurrencyAmount(currencyId);

    public ColliseumResetInfo GetResetPriceInfo()
    {
        string currency = resetPrice.currenciesNames.First();
        return new(currency, resetPrice.GetCurrencyAmount(currency), currencyRepository.GetCurrencyTextIcon(currency));
    }

    /// <summary>Replaces the offer for the price, within one frame. A player who can't pay is told so, and nothing changes.</summary>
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

    protected abstract IBill CountNextResetPrice();
    protected abstract IReadOnlyList<string> Draw(IEnumerable<string>? except);
    protected abstract bool CanBeOffered(string id);
    protected abstract bool HasOthersThan(IEnumerable<string> ids);

    private void TellAmount(string currencyId, int oldAmount, int newAmount, bool playSound) =>
        OnCurrencyAmountChanged?.Invoke(currencyId, oldAmount, newAmount);
}
