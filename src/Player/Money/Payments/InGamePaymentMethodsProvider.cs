/*
 * Keeps the ways to pay in one table by type: AddMethod fills it, and the selector looks up the
 * type that was chosen and gets null for one that nobody added.
 */
namespace Viruzurive.Player.Money.Payments;

public delegate void InGamePaymentPerformedDelegate(IPaymentTransactionResult result);

public interface IInGamePaymentMethod
{
    void DoPayment(IInGamePayment payment, InGamePaymentPerformedDelegate performedCallback);
}

public interface IInGamePaymentMethodsProvider
{
    /// <returns>The way to pay; none when it isn't available in this part of the game.</returns>
    IInGamePaymentMethod? GetPaymentMethod(InGamePaymentMethodType type);
}

public sealed class InGamePaymentMethodsProvider : ObjectUnderProfiler, IInGamePaymentMethodsProvider
{
    private readonly Dictionary<InGamePaymentMethodType, IInGamePaymentMethod> methods = [];

    /// <summary>
    /// Each type can be added once: a second call with the same type throws an ArgumentException
    /// and doesn't replace the first method.
    /// </summary>
    public void AddMethod(InGamePaymentMethodType type, IInGamePaymentMethod method) => methods.Add(type, method);

    public IInGamePaymentMethod? GetPaymentMethod(InGamePaymentMethodType type) => methods.GetValueOrDefault(type);
}
