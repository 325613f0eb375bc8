namespace Viruzurive.Player.Shop;

public sealed class PaymentsStorage : ObjectUnderProfiler, IPaymentsStorage
{
    private readonly HashSet<string> coinsPackPaymentRunning = new(StringComparer.Ordinal);

    public bool isTowerStartPaymentRunning { get; set; }
    public bool isPremiumSubscriptionPaymentRunning { get; set; }
    public bool isGuildPassPaymentRunning { get; set; }

    public void AddCoinsPackPayment(string packId) => coinsPackPaymentRunning.Add(packId);

    public bool IsCoinsPackPaymentRunning(string packId) => coinsPackPaymentRunning.Contains(packId);

    public void RemoveCoinsPackPayment(string packId) => coinsPackPaymentRunning.Remove(packId);
}
