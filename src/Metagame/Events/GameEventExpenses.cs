/*
 * Lets the player pay towards a game event, either with objects gathered for it or with a
 * currency. In both classes Perform compares the stock with the price of one payment, shows a
 * message and stops when it is too small, and otherwise takes the price and raises
 * OnAmountChanged, then OnGameEventEntitySpent. Each class is its own amount info too, which is
 * why objectsAvailableAmount returns the object itself. Gathering is switched on and off and
 * cleared through the objects repository; for currencies these calls do nothing.
 */
using System.Globalization;
using Viruzurive.Engine.Pictures;
using Viruzurive.Player.Events;
using Viruzurive.Player.Money;

namespace Viruzurive.Metagame.Events;

public delegate void GameEventEntitySpentDelegate(int amount);

public delegate void GameEventObjectsAmountChanged();

public interface IGameEventEntitiesSpentEventsHandler
{
    event GameEventEntitySpentDelegate OnGameEventEntitySpent;
}

/// <summary>The payments by which a player brings an event on.</summary>
public interface IGameEventExpenses : IGameEventEntitiesSpentEventsHandler
{
    IGameEventObjectAmountInfo objectsAvailableAmount { get; }

    /// <summary>Makes one payment, or shows a sentence that says what is missing.</summary>
    void Perform();
    void ActivateObjectsGathering(string eventId);

    /// <summary>Removes the collected objects when the event begins again.</summary>
    void ClearGatheredObjects(string eventId);
    void DeactivateObjectsGathering();
}

/// <summary>How many of an event's objects or resources the player has.</summary>
public interface IGameEventObjectAmountInfo
{
    event GameEventObjectsAmountChanged OnAmountChanged;

    Sprite? objectIcon { get; }
    int objectsAmount { get; }
    string tooltip { get; }

    /// <summary>The icon of the object or resource in a line of text.</summary>
    string textIcon { get; }
}

/// <summary>Payments with things that are found in won battles as long as the event runs.</summary>
public sealed class GameEventObjectsExpenses(
    IGameEventsObjectsRepository objectsRepository,
    string objectId,
    int objectsAmount,
    IMessageDialog messageDialog
) : ObjectUnderProfiler, IGameEventExpenses, IGameEventObjectAmountInfo
{
    public event GameEventEntitySpentDelegate? OnGameEventEntitySpent;
    /// <summary>
    /// Raised by Perform after a payment, and by nothing else in this class.
    /// </summary>
    public event GameEventObjectsAmountChanged? OnAmountChanged;

    public IGameEventObjectAmountInfo objectsAvailableAmount => this;
    public Sprite? objectIcon => objectsRepository.GetObjectsIcon(objectId, IconPurpose.GameEvents);
    public string tooltip => $"{objectsRepository.GetObjectName(objectId)}<br><br>{objectsRepository.GetObjectDescription(objectId)}";
    public string textIcon =>
        string.Create(CultureInfo.InvariantCulture, $"<sprite=\"geo\" index={objectsRepository.GetObjectTextIcon(objectId)}>");
    /// <summary>
    /// Implemented explicitly so that the plain name objectsAmount in Perform still means the
    /// constructor's parameter, the price of one payment. This property is the stock.
    /// </summary>
    int IGameEventObjectAmountInfo.objectsAmount => objectsRepository.GetObjectsAmount(objectId);

    public void Perform()
    {
        // With a price of 5, a stock of 4 ends in the message, with nothing taken and no event
        // raised; a stock of 5 is enough and leaves 0.
        if (objectsRepository.GetObjectsAmount(objectId) < objectsAmount)
        {
            messageDialog.ShowMessageId("game_events/ID_NO_GAME_EVENT_OBJECTS_MESSAGE", closedCallback: null);
            return;
        }
        // The stock is reduced before the events are raised, so a listener that reads the amount
        // again gets it from the repository after the payment.
        objectsRepository.AddObjectsAmount(objectId, -objectsAmount);
        OnAmountChanged?.Invoke();
        // Passes on the price of this one payment, not the stock that is left.
        OnGameEventEntitySpent?.Invoke(objectsAmount);
    }

    public void ActivateObjectsGathering(string eventId) => objectsRepository.ActivateObjectsGathering(objectId, eventId);

    public void ClearGatheredObjects(string eventId) => objectsRepository.ClearObjects(objectId, eventId);

    public void DeactivateObjectsGathering() => objectsRepository.DeactivateObjectsGathering(objectId);
}

/// <param name="resource">The currency's name.</param>
public sealed class GameEventResourcesExpenses(
    ICurrencyRepository currencyRepository,
    string resource,
    int resourcesAmount,
    IMessageDialog messageDialog
) : ObjectUnderProfiler, IGameEventExpenses, IGameEventObjectAmountInfo
{
    public event GameEventEntitySpentDelegate? OnGameEventEntitySpent;
    public event GameEventObjectsAmountChanged? OnAmountChanged;

    public IGameEventObjectAmountInfo objectsAvailableAmount => this;
    public Sprite? objectIcon => currencyRepository.GetCurrencySprite(resource, IconPurpose.GameEvents);
    public string tooltip => currencyRepository.GetCurrencyDescription(resource);
    public string textIcon =>
        string.Create(CultureInfo.InvariantCulture, $"<sprite=\"currencies\" index={currencyRepository.GetCurrencyTextIcon(resource)}>");
    public int objectsAmount => currencyRepository.GetCurrencyAmount(resource);

    public void Perform()
    {
        // The same bill is tested and then paid, so the check and the payment can't differ in
        // currency or amount.
        UniversalBill bill = UniversalBill.Of(resource, resourcesAmount);
        if (!currencyRepository.CanPayBill(bill))
        {
            messageDialog.ShowMessageId("default/ID_NO_RESOURCES_MESSAGE", closedCallback: null);
            return;
        }
        currencyRepository.PayBill(bill);
        OnAmountChanged?.Invoke();
        OnGameEventEntitySpent?.Invoke(resourcesAmount);
    }

    /// <summary>
    /// This method and the two below are empty because the class pays from the player's currency
    /// and keeps no stock for a single event.
    /// </summary>
    public void ActivateObjectsGathering(string eventId) { }

    public void ClearGatheredObjects(string eventId) { }

    public void DeactivateObjectsGathering() { }
}
