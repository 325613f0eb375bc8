/*
 * Writes down a player's currencies, waiting chests and equipment as one string, so that two
 * states can be compared as plain text.
 */
using Viruzurive.Game.Start.Windowless;
using Viruzurive.Player.Chests;
using Viruzurive.Player.Heroes.Equipment;
using Viruzurive.Player.Money;

namespace Viruzurive.Tests.Metagame;

internal static class Possessions
{
    /// <summary>Everything that a player owns and that rewards can bring.</summary>
    public static string Count(this WindowlessGame game)
    {
        ICurrencyRepository purse = game.Get<ICurrencyRepository>();
        ILootboxesRepository chests = game.Get<ILootboxesRepository>();
        IInventoryRepository wardrobe = game.Get<IInventoryRepository>();
        // Chests are sorted by id, so the order in which they came makes no difference, while two
        // of the same kind appear twice. Currencies and equipment keep their repository's order,
        // and amounts of 0 are listed too.
        IEnumerable<string> had = purse
            .GetSupportedCurrencies()
            .Select(id => $"{id} {purse.GetCurrencyAmount(id)}")
            .Concat(Enumerable.Range(0, chests.pendingLootboxesTotal).Select(index => chests.GetPendingLootboxAt(index).id).Order())
            .Concat(wardrobe.availableInventories.Select(id => $"{id} {wardrobe.GetInventory(id)!.quantity}"));
        return string.Join(", ", had);
    }
}
