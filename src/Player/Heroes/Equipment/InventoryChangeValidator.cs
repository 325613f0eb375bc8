/*
 * Lets a change of equipment go ahead only while the hero's current health equals his maximum;
 * otherwise it shows a message, if a dialog was supplied, and drops the request.
 */
using Viruzurive.Core.Dialogs;
using Viruzurive.Player.Heroes.Health;

namespace Viruzurive.Player.Heroes.Equipment;

public delegate void InventoryChangeValidationCompletedDelegate();

public interface IInventoryChangeValidator
{
    /// <param name="completedCallback">Only called when the hero may change his equipment.</param>
    void ValidateConditions(string heroId, InventoryChangeValidationCompletedDelegate completedCallback);
}

/// <summary>Prevents wounded heroes from changing their equipment.</summary>
public sealed class InventoryChangeValidator(IHeroesHealthProvider healthProvider, IMessageDialog? messageDialog)
    : ObjectUnderProfiler,
        IInventoryChangeValidator
{
    public void ValidateConditions(string heroId, InventoryChangeValidationCompletedDelegate completedCallback)
    {
        // The callback runs inside this call. A refused caller gets no signal of its own, so it
        // must not wait for an answer.
        if (healthProvider.GetHeroHealth(heroId) == healthProvider.GetHeroMaxHealth(heroId))
            completedCallback();
        else
            messageDialog?.ShowMessageId("default/ID_CANNOT_CHANGE_INVENTORY_AT_DAMAGED_HERO", null);
    }
}
