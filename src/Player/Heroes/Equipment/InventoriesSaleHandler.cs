using System.Globalization;
using Viruzurive.Core.Device;
using Viruzurive.Core.Dialogs;
using Viruzurive.Player.Money;

namespace Viruzurive.Player.Heroes.Equipment;

public delegate void InventoriesExtraSaleMessageClosedDelegate();

/// <summary>Tells the player what he got for copies that nobody could use.</summary>
public interface IInventoriesSaleHandler
{
    /// <param name="closedCallback">Called when he has read it, or at once when nothing was sold since the last time.</param>
    void ShowInventoriesExtraSale(InventoriesExtraSaleMessageClosedDelegate? closedCallback);

    /// <summary>Whether a chest is about to open. What was sold from it is only told after the player has seen what was in it.</summary>
    bool waitsForChest { get; set; }
}

/// <summary>Pays for things that were sold. The money comes at once, the message in a quiet moment, for all sales since the last one.</summary>
public sealed class InventoriesSaleHandler : ListeningObject, IInventoriesSaleHandler
{
    // The message names only a few things, since it has to stay short.
    private const int MostNames = 3;

    private readonly ICurrencyRepository currencyRepository;
    private readonly IMessageDialog messageDialog;
    private readonly IInterpreter interpreter;
    private readonly HashSet<string> soldNames = new(StringComparer.Ordinal);
    private UniversalIncome? totalIncome;

    public InventoriesSaleHandler(
        IInventoryRepository inventoryRepository,
        ICurrencyRepository currencyRepository,
        IMessageDialog messageDialog,
        IInterpreter interpreter
    )
    {
        (this.currencyRepository, this.messageDialog, this.interpreter) = (currencyRepository, messageDialog, interpreter);
        Listen(() => inventoryRepository.OnInventorySold += InventorySold, () => inventoryRepository.OnInventorySold -= InventorySold);
    }

    public bool waitsForChest { get; set; }

    public void ShowInventoriesExtraSale(InventoriesExtraSaleMessageClosedDelegate? closedCallback)
    {
        if (waitsForChest || totalIncome is not { } income || closedCallback is null && messageDialog.isBusy)
        {
            closedCallback?.Invoke();
            return;
        }
        totalIncome = null;
        currencyRepository.NotifyCurrenciesAmountChanged();
        string amounts = string.Join(
            ", ",
            income.currenciesMix.Select(currency =>
                string.Create(
                    CultureInfo.InvariantCulture,
                    $"{income.GetCurrencyAmount(currency)} <sprite=\"currencies\" index={currencyRepository.GetCurrencyTextIcon(currency)}>"
                )
            )
        );
        string names =
            string.Join(", ", soldNames.Take(MostNames).Select(interpreter.Translate)) + (soldNames.Count > MostNames ? "…" : ".");
        soldNames.Clear();
        messageDialog.ShowNews(
            interpreter.Translate("default/ID_INVENTORY_SALE_INCOME").Replace("{0}", amounts).Replace("{1}", names),
            () => closedCallback?.Invoke()
        );
    }

    private void InventorySold(IInventory item, IIncome income)
    {
        soldNames.Add(item.nameId);
        currencyRepository.AddIncome(income, notify: false, playSound: true);
        totalIncome ??= new();
        foreach (string currency in income.currenciesMix)
            totalIncome.AddCurrency(currency, totalIncome.GetCurrencyAmount(currency) + income.GetCurrencyAmount(currency));
    }
}
