/*
 * Keeps in memory the marks of payments that have begun: a set of ids for coins packs and a flag
 * for each of three other purchases. No mark ends by itself, so whoever sets one has to clear it
 * when the payment is over.
 */
namespace Viruzurive.Player.Shop;

/// <summary>Which payments are under way. A restart forgets them.</summary>
public interface IPaymentsStorage
{
    void AddCoinsPackPayment(string packId);
    bool IsCoinsPackPaymentRunning(string packId);
    void RemoveCoinsPackPayment(string packId);
    bool isTowerStartPaymentRunning { get; set; }
    bool isPremiumSubscriptionPaymentRunning { get; set; }
    bool isGuildPassPaymentRunning { get; set; }
}

public sealed class PaymentsStorage : ObjectUnderProfiler, IPaymentsStorage
{
    /// <summary>
    /// Being a set, it holds an id once however often it is added, and one removal ends the mark.
    /// Removing an absent id does nothing.
    /// </summary>
    private readonly HashSet<string> coinsPackPaymentRunning = new(StringComparer.Ordinal);

    public bool isTowerStartPaymentRunning { get; set; }
    public bool isPremiumSubscriptionPaymentRunning { get; set; }
    public bool isGuildPassPaymentRunning { get; set; }

    public void AddCoinsPackPayment(string packId) => coinsPackPaymentRunning.Add(packId);

    public bool IsCoinsPackPaymentRunning(string packId) => coinsPackPaymentRunning.Contains(packId);

    public void RemoveCoinsPackPayment(string packId) => coinsPackPaymentRunning.Remove(packId);
}
