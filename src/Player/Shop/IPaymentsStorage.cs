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
